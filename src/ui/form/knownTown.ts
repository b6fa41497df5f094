import { createTownApi } from '@/api/contactDetails'
import type { Id } from '@/records/common'
import type { Place } from './PlaceFields'

/** What has been made by its name, so that another try doesn't make the same town again. */
const made = new Map<string, Id>()

/** The id of a place's town; a name that was typed is made a town first. */
export async function knownTown({ countryID, stateID, town, townID }: Place): Promise<Id> {
  if (townID) return townID
  const name = JSON.stringify([countryID, stateID, town])
  const id = made.get(name) ?? (await createTownApi({ country: countryID, state: stateID, town })).id
  made.set(name, id)
  return id
}
