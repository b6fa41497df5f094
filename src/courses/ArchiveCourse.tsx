/*
 * Draws the sheet in which a course is archived and sends the chosen end of access to the service.
 * The details form hands over the day, the sheet closes, and the action then makes the request and
 * publishes the result.
 */
import { archiveCourseApi } from '@/api/archives'
import { ArchiveDetails } from '@/classroom'
import { observables } from '@/core/hubs/observables'
import { useInstitution, useWords } from '@/core/user/me'
import type { CourseRecord } from '@/records/course'
import { useAction } from '@/ui/data/useAction'
import { Sheet } from '@/ui/Sheet'

interface Props {
  course: CourseRecord
  visible: boolean
  onClose(): void
}

/** Asks when the students' access ends, and archives the course. */
export function ArchiveCourse({ course, visible, onClose }: Props) {
  const words = useWords()
  const also = useInstitution().features?.enableCollegeHierarchy ? ', courses' : ''
  // The time may be null, and is passed on to the request as it is.
  const archiving = useAction((archiveTime: string | null) => archiveCourseApi(course.id, { archiveTime }), {
    cover: true,
    // Subscribers get the whole course marked with `delete: true`, so lists can drop it without
    // loading again.
    saved: () => observables.triggerCourseObservable({ delete: true, course }),
  })
  return (
    <Sheet visible={visible} title={`Archive ${words.course}`} onClose={onClose}>
      <ArchiveDetails
        warningMessage={`All classrooms${also} and students under this ${words.course_small} will be archived.`}
        messageIfDate="Access of all students will be revoked on"
        description="To extend the student’s access, please "
        onArchiveBtnPressed={(lastDay) => {
          onClose()
          archiving.start(lastDay)
        }}
      />
    </Sheet>
  )
}
