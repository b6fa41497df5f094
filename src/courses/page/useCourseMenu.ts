/*
 * Puts together the menu entries of a course from the reader's role, the institution's features
 * and the course itself. Entries that don't apply stay in the array as false, so whoever draws the
 * menu has to skip them.
 */
import { getProgramById } from '@/api/departments'
import { readRecord } from '@/core/kept/cache'
import { copyToClipboard } from '@/core/common/clipboard'
import { CourseRole } from '@/core/common/enums'
import { certificateEntry } from '@/courses/certificateEntry'
import { useInstitution, useWords } from '@/core/user/me'
import type { Id } from '@/records/common'
import type { CourseRecord } from '@/records/course'
import { useAction } from '@/ui/data/useAction'
import type { MenuEntry } from '@/ui/Menu'
import { useMoves } from '@/ui/navigation/useMoves'

/** The pages behind the three dots of a course, as far as its reader may see them. */
export function useCourseMenu(course: CourseRecord): (MenuEntry | false)[] {
  const moves = useMoves()
  const words = useWords()
  const { features } = useInstitution()
  const { id, role, programID } = course
  // The program page is opened only once the program's record has been read, with the id from that
  // record.
  const program = useAction((of: Id) => readRecord('program', of, getProgramById), {
    cover: true,
    opens: (found) => moves.goTo('ProgramSingleView', { programId: found.id }),
  })
  return [
    {
      text: 'Info',
      icon: 'information-circle-outline',
      onPress: () => moves.push('CourseInfo', { course: id }),
    },
    role !== CourseRole.SUBSCRIBER && {
      text: `Copy ${words.course} Code`,
      icon: 'copy-outline',
      // The code that people enter to join is the plain id of the course, the same one that the
      // invitation text names.
      onPress: () => void copyToClipboard(String(id)),
    },
    certificateEntry(course, moves),
    !!features?.enableCollegeHierarchy &&
      programID !== undefined &&
      (role === CourseRole.ADMIN || role === CourseRole.ANALYST) && {
        text: 'Go to Program',
        icon: 'school-outline',
        // The check for undefined above also narrows the type, which is what allows programID to
        // be passed as an Id.
        onPress: () => program.start(programID),
      },
  ]
}
