/*
 * Sends the attendance of one class and turns the service's refusals into messages for the user. A
 * call of mark first checks the day, then either sends at once or, for some tutors, asks the
 * service about a class with the same start and sends after consent. A send that lost its answer
 * is remembered, so that repeating it doesn't end in a false refusal.
 */
import { useRef } from 'react'
import {
  addLiveClassAttendanceApi,
  addLiveClassAttendanceOfPreviousDaysApi,
  onCheckWhetherAttendanceExistOfSameTimeApi,
} from '@/api/attendance'
import { dayText } from '@/core/common/times'
import { showFailure } from '@/core/common/toast'
import { asFailure, isOffline, somethingWrong } from '@/core/services/failure'
import { useInstitution } from '@/core/user/me'
import type { MarkAttendanceRecord } from '@/records/attendance'
import type { ClassroomRecord } from '@/records/classroom'
import { useAsk } from '@/ui/ask'
import { useAction } from '@/ui/data/useAction'
import { asksAboutSameTime, mayEnterEarlierDays } from './rights'

/**
 * Compared word for word with the service's message, so it must change along with it.
 */
const sameStart = "You can't add multiple live class data with same start time"
const notEnabled = 'Feature Not Enabled. Please contact your software provider'
/**
 * Null leaves the message out, because undo opens a dialog for that refusal instead.
 */
const refusals: Record<string, string | null> = {
  [sameStart]: null,
  'Adding attendance of previous days is not enabled': notEnabled,
}

/** Sends the attendance of a class; whoever may have sent it before is asked first. */
export function useMarkAttendance({ id, role }: ClassroomRecord, done: () => void) {
  const ask = useAsk()
  const { features } = useInstitution()
  /** What was sent and got no answer: when the service has a class that begins then, it is this one. */
  const unanswered = useRef('')
  // Example: a class at 09:00 is saved but the answer gets lost. Sent again unchanged, it is
  // refused for its start, which now proves that it arrived, so the error is swallowed and the
  // action ends well.
  const sending = useAction(
    async (attendance: MarkAttendanceRecord, day: string) => {
      // Day and record together identify the attempt; after any change to the notes or students
      // the refusal counts again.
      const sent = JSON.stringify([day, attendance])
      try {
        await (mayEnterEarlierDays(role, features)
          ? addLiveClassAttendanceOfPreviousDaysApi(id, attendance, day)
          : addLiveClassAttendanceApi(id, attendance))
      } catch (error) {
        const isThere = unanswered.current === sent && asFailure(error).message === sameStart
        if (isOffline(error)) unanswered.current = sent
        if (!isThere) throw error
      }
    },
    {
      done,
      // Asks for own keys only, so that a message such as "toString" doesn't find an inherited
      // member.
      failed: ({ message = '' }) => (Object.hasOwn(refusals, message) ? refusals[message] : somethingWrong),
      undo: ({ message }) => {
        if (message !== sameStart) return
        void ask({
          title: 'Error',
          text: 'You have already marked attendance with same start time!',
          yes: 'OK',
        })
      },
    },
  )
  // Asks only; the attendance is sent from done, once the reply is known.
  const checking = useAction(
    ({ start }: MarkAttendanceRecord, day: string) =>
      onCheckWhetherAttendanceExistOfSameTimeApi(id, { start: `${day}T${start}` }),
    {
      // A reply without status counts as no such class and goes straight on; otherwise the user's
      // answer decides.
      done: async (reply, attendance, day) => {
        const isKnown = !!reply?.status
        const goesOn =
          !isKnown ||
          (await ask({
            title: 'Alert',
            text: 'You have already marked attendance with the same start time. Are you sure you want to continue?',
            yes: 'Continue',
            no: 'Cancel',
          }))
        if (goesOn) sending.start(attendance, day)
      },
      failed: ({ status }) => (status === 401 ? null : 'Something went wrong. Try again later'),
    },
  )
  // Both actions take the same arguments, so mark needn't know whether a question comes first.
  const start = asksAboutSameTime(role, features) ? checking.start : sending.start
  return {
    busy: sending.busy || checking.busy,
    // Today is worked out at the press, not when the form was opened. Any other day, later ones
    // too, needs the right to earlier days.
    mark(attendance: MarkAttendanceRecord, day: string) {
      // The service would take a class of the day on which the form was opened for one of today.
      if (day !== dayText(new Date()) && !mayEnterEarlierDays(role, features)) showFailure(notEnabled)
      else start(attendance, day)
    },
  }
}
