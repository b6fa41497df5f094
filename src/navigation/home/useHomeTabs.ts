import { getClgClassroosApi, loadMyProgramsApi } from '@/api/classrooms'
import { getDraftsCountAPI } from '@/api/courseDrafts'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { useInstitution, useWords } from '@/core/user/me'
import { user, useSession } from '@/core/user/session'
import { mayInInstitution } from '@/core/user/rights'
import { useLoad } from '@/ui/data/useLoad'
import { homeTabs } from './homeTabs'

/** The tabs that this user has; one that depends on a count comes when the count does. */
export function useHomeTabs() {
  const words = useWords()
  const role = useSession(() => user.role)
  const enterprise = useInstitution()
  const counts = !!enterprise.features?.enableCollegeHierarchy && !mayInInstitution({ role }, 'seeHierarchy')
  const drafts = useLoad(['draftsCount'], getDraftsCountAPI)
  // The first draft brings its tab; the tab stays while the user is deleting the last one in it.
  useObservable(observables.getDraftedCourseObservable, ({ delete: gone }) => {
    if (!gone && !drafts.data?.length) drafts.reload()
  })
  const programs = useLoad(['programsCount'], () => loadMyProgramsApi().then((all) => all?.length), {
    when: counts,
  })
  const clgClassrooms = useLoad(['clgClassroomsCount'], () => getClgClassroosApi(0, 1), { when: counts })
  return homeTabs(
    enterprise,
    role,
    {
      drafts: drafts.data?.length ?? 0,
      programs: programs.data ?? 0,
      clgClassrooms: clgClassrooms.data?.length ?? 0,
    },
    words,
  )
}
