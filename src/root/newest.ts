import { getLiveClassroomData } from '@/core/live/liveClassroomData'
import { whenOld } from '@/platform/arriving'
import { startNewest } from '@/platform/store/otherWindows'
import { confirm } from '@/ui/ask'
import { navigationRef } from '@/ui/navigation/moves'

let isAsking = false

/** What the next start would end. */
function underWay() {
  const pages = navigationRef.getRootState()?.routes ?? []
  // It goes out at the next start, however far its student has come.
  if (pages.some(({ name }) => name === 'ParticipateAssessment'))
    return 'Please submit your assessment first.'
  return getLiveClassroomData() && 'You will have to join the live class again.'
}

async function offerNewest() {
  if (isAsking) return
  isAsking = true
  const yes = await confirm({
    title: 'New Version',
    text: 'The app has been updated. Send or save what you have written, and reload the page to go on.',
    more: underWay(),
    icon: 'refresh',
    yes: 'Reload',
    no: 'Later',
  })
  isAsking = false
  if (yes) startNewest()
}

/** A tab that is older than the newest version lacks whatever it hasn't fetched yet. */
export const followVersions = () => whenOld(() => void offerNewest())
