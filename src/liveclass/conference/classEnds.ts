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

/** Later than this it is another try, and another class may run in the same classroom by then. */
const atOnce = 3000
/** A class whose number nobody has heard can't be told from another one. */
const unnumbered = 30_000
const notStarted = 'This channel is not started a broadcasting yet'

/** The end of a live class for everybody: without it students sit in a class that nobody teaches. */
export const classEnds = errand<ClassEnd>('classEnd', {
  async send({ id, broadcastID, time }) {
    if (Date.now() - time > (broadcastID ? atOnce : unnumbered)) {
      const now = await getClassroomByIDApi(id)
      if (!now.broadcasting || !sameId(now.broadcastID, broadcastID)) return
    }
    await notifyLiveClassroomStop(id)
  },
  refused({ status, message }) {
    // Without a status it was dropped.
    if (status && message !== notStarted) showFailure(somethingWrong)
  },
})
