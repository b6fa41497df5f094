import { getClassroomByIDApi } from '@/api/classrooms'
import { notifyLiveClassroomStop } from '@/api/liveClass'
import { sameId } from '@/core/common/ids'
import { showFailure } from '@/core/common/toast'
import { somethingWrong } from '@/core/services/failure'
import { errand } from '@/core/services/outbox'
import type { Id } from '@/records/common'

interface ClassEnd {
  /** The classroom's. */
  id: Id
  /** Unknown where the answer to the start was lost. */
  broadcastID?: Id
  time: number
}

/** Later than this, another class may run in the same classroom. */
const fresh = 30_000
const notStarted = 'This channel is not started a broadcasting yet'

/** The end of a live class for everybody: without it students sit in a class that nobody teaches. */
export const classEnds = errand<ClassEnd>('classEnd', {
  async send({ id, broadcastID, time }) {
    if (Date.now() - time > fresh) {
      const now = await getClassroomByIDApi(id)
      if (!now.broadcasting || !sameId(now.broadcastID, broadcastID)) return
    }
    await notifyLiveClassroomStop(id)
  },
  refused({ message }) {
    if (message !== notStarted) showFailure(somethingWrong)
  },
})
