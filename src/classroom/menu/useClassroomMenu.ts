/*
 * Builds the entries of a classroom's menu in the order in which they are shown. Info is there for
 * everyone; the others depend on the reader's role, the institution or a course above, and stand
 * as false where they don't apply.
 */
import { useWords } from '@/core/user/me'
import { mayInClassroom } from '@/core/user/rights'
import { copyToClipboard } from '@/core/common/clipboard'
import type { ClassroomRecord } from '@/records/classroom'
import type { MenuEntry } from '@/ui/Menu'
import { useMoves } from '@/ui/navigation/useMoves'
import { useClassroomPages } from './useClassroomPages'
import { useGoToCourse } from './useGoToCourse'

/** The pages behind the three dots of a classroom, as far as its reader may see them. */
export function useClassroomMenu(classroom: ClassroomRecord, fromPage?: string): (MenuEntry | false)[] {
  const moves = useMoves()
  const words = useWords()
  // The page it was opened from goes along so that the way up can close this page instead of
  // opening the section a second time.
  const up = useGoToCourse(classroom, fromPage)
  const pages = useClassroomPages(classroom)
  const { id, role } = classroom
  return [
    {
      text: 'Info',
      icon: 'information-circle-outline',
      onPress: () => moves.push('ClassroomInfo', { classroom: id }),
    },
    mayInClassroom(role, 'look') && {
      text: `Copy ${words.classroom} Code`,
      icon: 'copy-outline',
      onPress: () => void copyToClipboard(String(id)),
    },
    pages.attendance('Attendance'),
    ...pages.teaching,
    mayInClassroom(role, 'run') && pages.tutors('Tutors'),
    up ?? false,
  ]
}
