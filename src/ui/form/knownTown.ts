import { createTownApi, searchTownApi } from '@/api/contactDetails'
import { maker } from '@/core/services/maker'
import type { Id } from '@/records/common'
import type { Place } from './PlaceFields'

/** What has been made by its name, so that another try doesn't make the same town again. */
const made = new Map<string, Id>()
const once = maker()

/** The id of a place's town; a name that was typed is made a town first. */
export async function knownTown({ countryID, stateID, town, townID }: Place): Promise<Id> {
  if (townID) return townID
  const name = JSON.stringify([countryID, stateID, town])
  const add = () =>
    once(createTownApi({ country: countryID, state: stateID, town }), {
      list: () => searchTownApi(town, stateID),
      find: (found) => found.find((one) => one.name === town),
    })
  const id = made.get(name) ?? (await add()).id
  made.set(name, id)
  return id
}
