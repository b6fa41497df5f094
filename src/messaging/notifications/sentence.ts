/*
 * Turns a leave notification into an English sentence, kept as a list of strings and names so that
 * the names can be drawn and tapped separately. `sentenceOf` first prepares the date, the time and
 * the classroom from the record's data, then picks the wording by type. The pieces carry no blanks
 * at their ends, because whoever prints them puts one between each two.
 */
import { format } from 'date-fns/format'
import { NotificationStatusType, NotificationType } from '@/core/common/enums'
import { getTimeV1, serverTime } from '@/core/common/times'
import type { Id } from '@/records/common'
import type { LeaveRecord, NotificationRecord } from '@/records/work'

/** A name that leads to a profile or a classroom. */
export interface Name {
  name: string
  /** What follows it without a blank. */
  ending?: string
  user?: Id
  /**
   * `openName` looks at the classroom first, so a name with both ids would lead to the classroom.
   */
  classroom?: Id
}
export type Piece = string | Name

/**
 * A missing date gives an empty string, so the sentence can still be built.
 */
function day(text: string | undefined): string {
  const date = serverTime(text)
  return date ? format(date, 'dd MMMM yyyy') : ''
}

/** What a notification says, in pieces that blanks join; undefined for kinds that this version doesn't know. */
export function sentenceOf({ type, data = {} }: NotificationRecord): Piece[] | undefined {
  const { leaveDate, start, hod } = data
  const on = day(leaveDate)
  // The day comes from `leaveDate` and the hour from `start`: '2026-03-05T00:00:00.000' and
  // '14:30:00' make '2026-03-05T14:30:00', which is shown as 02:30 PM.
  const at = getTimeV1(`${leaveDate?.split('T')[0]}T${start}`)
  // One key picks both fields: 'tutor' reads `tutorName` for the text and `tutor` for the id.
  // `satisfies` makes the compiler check that the joined key exists in the record.
  const person = (who: 'leaveAnnouncedTutor' | 'substitute' | 'tutor', ending?: string): Name => ({
    name: data[`${who}Name` satisfies keyof LeaveRecord] ?? '',
    user: data[who],
    ending,
  })
  const classroom: Name = { name: data.classroomName ?? '', classroom: data.classroomID }
  switch (type) {
    case NotificationType.TO_LEAVE_SUBSTITUTE_TUTOR:
      return [
        person('leaveAnnouncedTutor'),
        `will be on leave on ${on} and you are requested to become substitute for their session in`,
        classroom,
        `at ${at} on the same day. Are you ready to take this session?`,
      ]
    case NotificationType.TO_LEAVE_ANNOUNCED_TUTOR:
      // Any status other than accepted reads as rejected, a missing one too. With `hod` set, the
      // sentence names the tutor instead of saying "your".
      return [
        person('substitute'),
        data.status === NotificationStatusType.ACCEPTED ? 'accepted' : 'rejected',
        hod ? person('tutor', "'s") : 'your',
        `request to become a substitute for ${hod ? 'their' : 'your'} session in`,
        classroom,
        `on ${on} at ${at}`,
      ]
    case NotificationType.LEAVE_ANNOUNCE_DATA_TO_HOD_AND_STUDENTS:
      return [
        person('leaveAnnouncedTutor'),
        `will be on leave on ${on} and their session in`,
        classroom,
        `at ${at} will be suspended.`,
      ]
    case NotificationType.LEAVE_SUBSTITUTE_APPROVED_DATA_TO_STUDENTS:
      return [
        person('substitute'),
        'will be a substitute for',
        person('tutor', "'s"),
        'session in',
        classroom,
        `on ${on} at ${at}`,
      ]
    case NotificationType.LEAVE_CANCEL_DATA_TO_MEMBERS:
      return [
        person('tutor'),
        `has cancelled the leave announced on ${on} and their session at ${at} be held on time.`,
      ]
    default:
      return undefined
  }
}
