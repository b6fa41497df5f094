/*
 * Builds a menu entry for subscribers of a course that has certificates enabled and gives false
 * for other roles or courses, so whoever builds the menu has to cope with false.
 */
import { CourseRole } from '@/core/common/enums'
import { user } from '@/core/user/session'
import type { CourseRecord } from '@/records/course'
import type { MenuEntry } from '@/ui/Menu'
import type { Moves } from '@/ui/navigation/useMoves'

/** Opens a student's own certificate, in courses that give one. */
export const certificateEntry = (
  { id, name = '', role, enableCertificate }: CourseRecord,
  moves: Moves,
): MenuEntry | false =>
  role === CourseRole.SUBSCRIBER &&
  !!enableCertificate && {
    text: 'Certificate',
    icon: 'ribbon-outline',
    // The session's user is read when the entry is pressed, not when the menu is built.
    onPress: () =>
      moves.goTo('Certificate', { subscriber: user, courseId: id, courseName: name, courseRole: role }),
  }
