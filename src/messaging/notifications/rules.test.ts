/*
 * Pins down the wording of each kind of notification and where a tap on a name leads. The first
 * table runs `sentenceOf` on one shared leave record with small changes, the second runs
 * `openName` with mocked moves.
 */
import { setAuth, setEnterprise } from '@/core/user/session'
import type { LeaveRecord } from '@/records/work'
import type { Moves } from '@/ui/navigation/useMoves'
import { openName } from './openName'
import { sentenceOf } from './sentence'

/**
 * Each case spreads its own fields over this record. The ids differ from one another, so a
 * sentence that names the wrong person or classroom fails.
 */
const data: LeaveRecord = {
  leaveDate: '2026-03-05T00:00:00.000',
  start: '14:30:00',
  leaveAnnouncedTutor: 1,
  leaveAnnouncedTutorName: 'Ann',
  substitute: 2,
  substituteName: 'Sam',
  tutor: 3,
  tutorName: 'Tom',
  classroomID: 9,
  classroomName: 'Physics',
}

// Names that lead somewhere stand with what they lead to.
test.each([
  [
    0,
    {},
    '[Ann 1] will be on leave on 05 March 2026 and you are requested to become substitute for their session in [Physics 9] at 02:30 PM on the same day. Are you ready to take this session?',
  ],
  [
    1,
    { status: 0 },
    '[Sam 2] accepted your request to become a substitute for your session in [Physics 9] on 05 March 2026 at 02:30 PM',
  ],
  [
    1,
    { hod: true },
    "[Sam 2] rejected [Tom 3]'s request to become a substitute for their session in [Physics 9] on 05 March 2026 at 02:30 PM",
  ],
  [
    2,
    {},
    '[Ann 1] will be on leave on 05 March 2026 and their session in [Physics 9] at 02:30 PM will be suspended.',
  ],
  [3, {}, "[Sam 2] will be a substitute for [Tom 3]'s session in [Physics 9] on 05 March 2026 at 02:30 PM"],
  [
    4,
    {},
    '[Tom 3] has cancelled the leave announced on 05 March 2026 and their session at 02:30 PM be held on time.',
  ],
  [5, {}, undefined],
])('type %i with %j', (type, more, expected) => {
  // Names are written with the id they lead to, and their ending follows the bracket: Tom with id
  // 3 and the ending 's becomes `[Tom 3]'s`. An unknown type stays undefined through both `?.`.
  const said = sentenceOf({ id: 1, type, data: { ...data, ...more } })?.map((piece) =>
    typeof piece === 'string'
      ? piece
      : `[${piece.name} ${piece.user ?? piece.classroom}]${piece.ending ?? ''}`,
  )
  expect(said?.join(' ')).toBe(expected)
})

test.each([
  [{ user: '7' }, true, 'UserProfile', undefined],
  [{ user: 8 }, false, 'UserProfilePublicView', { user: 8 }],
  [{ user: 8 }, true, undefined, undefined],
  [{ classroom: 9 }, true, 'Classroom', { classroom: 9 }],
])('a tap on %j, profiles closed: %p, opens %s', (place, disableProfileNavigation, name, params) => {
  // The user has the number 7 while the first case taps the string '7', so ids must match across
  // both types. That case also shows that one's own profile opens even when profiles are closed.
  setAuth({ id: 7 })
  setEnterprise({ features: { disableProfileNavigation } })
  const open = jest.fn()
  openName({ goTo: open, push: open } as unknown as Moves, { name: 'Ann', ...place })?.()
  // One mock stands for both moves, so only the arguments are compared. A case without a route
  // name expects no call at all.
  expect(open.mock.calls).toEqual(name ? [params ? [name, params] : [name]] : [])
})
