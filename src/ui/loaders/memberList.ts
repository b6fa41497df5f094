import { makeLoaderUnit } from './makeLoaderUnit'

/** For lists of members, of a search for students and of substitute tutors. */
export const { apiLoaderObservables, ApiLoader } = makeLoaderUnit()
