import { CourseRole } from '@/core/common/enums'
import { useWords } from '@/core/user/me'
import type { CourseRecord } from '@/records/course'
import { Button } from '@/ui/Button'
import { useMoves } from '@/ui/navigation/useMoves'

interface Props {
  course: CourseRecord
  /** On the page where a student plays a recorded course, which reminds of rating it. */
  isRecordedCourse?: boolean
}

/** Leads a student to the own review; nobody else has one. */
export function RateButton({ course, isRecordedCourse = false }: Props) {
  const words = useWords()
  const moves = useMoves()
  if (course.role !== CourseRole.SUBSCRIBER) return null
  return (
    <Button
      small
      kind="outline"
      title={course.myReview ? 'Change Review' : `Rate ${words.course}`}
      onPress={() => moves.goTo('AddCourseReview', { courseId: course.id, isRecordedCourse })}
    />
  )
}
