/*
 * Connects a course record to its tile, with the opening move, the pin button, and the author and
 * rating below the name. As `memo` compares by reference, a changed course must come as a new
 * object.
 */
import { memo } from 'react'
import { useInstitution } from '@/core/user/me'
import type { CourseRecord } from '@/records/course'
import { Rating } from '@/ui/Rating'
import { useMoves } from '@/ui/navigation/useMoves'
import { getCourseAuthor } from './author'
import { AuthorLine } from './AuthorLine'
import { CourseTile } from './CourseTile'
import { openCourse } from './open'
import { PinButton } from './PinButton'
import { useCoursePin } from './usePin'

/** A course of one's own. In a long list only those redraw that an event concerns. */
export const CourseItem = memo(function CourseItem({ course }: { course: CourseRecord }) {
  const moves = useMoves()
  // The author's line appears only if the institution has a `university` value; `!!` keeps an
  // empty string from being rendered outside a `Text`.
  const { university } = useInstitution()
  const pin = useCoursePin(course)
  return (
    <CourseTile
      course={course}
      onPress={() => openCourse(moves, course)}
      corner={<PinButton name={course.name} pinned={course.pin} busy={pin.busy} onPress={pin.start} />}
    >
      {!!university && <AuthorLine author={getCourseAuthor(course)} />}
      <Rating rating={course.stars} ratedUsers={course.ratedUsers} />
    </CourseTile>
  )
})
