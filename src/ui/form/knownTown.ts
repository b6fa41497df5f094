import { createTownApi } from '@/api/contactDetails'
import type { Id } from '@/records/common'
import type { Place } from './PlaceFields'

/**
 * The id of a place's town; a name that was typed is made a town first. Keep the answer in the form: another try must
 * not make the town again.
 */
export const knownTown = async ({ countryID, stateID, town, townID }: Place): Promise<Id> =>
  townID || (await createTownApi({ country: countryID, state: stateID, town })).id
