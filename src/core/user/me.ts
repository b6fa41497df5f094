import { getLanguage } from '@/core/common/words'
import { getEnterprise, user, useSession } from './session'

// What a component reads of its session: it redraws when the configuration or the user's record arrives anew.

/** The signed-in user. */
export const useMe = () => useSession(() => user)

export const useInstitution = () => useSession(getEnterprise)

/** What the institution calls its classrooms and courses. */
export const useWords = () => useSession(getLanguage)
