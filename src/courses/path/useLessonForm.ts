import { useEffect, useRef } from 'react'
import { getDraftedCourseByIdApi } from '@/api/courseDrafts'
import { getCourseById } from '@/api/courses'
import { showToast } from '@/core/common/toast'
import { isRefusal } from '@/core/services/failure'
import type { CoursesRoutes } from '@/courses/params'
import { itemIn } from '@/learningPath/editing'
import type { CourseRecord } from '@/records/course'
import { required } from '@/ui/form/patterns'
import { useRecordForm } from '@/ui/form/useRecordForm'
import { useMoves } from '@/ui/navigation/useMoves'
import { noWorkHeld } from '@/ui/navigation/useLeaveGuard'

interface Lesson {
  name: string
  description: string
  free: boolean
}

const checks = [{ test: (values: Lesson) => required(values, { name: 'Enter video title' }) }]

/** What is said about a lesson. One that gets its film now begins with what is known of that. */
export function useLessonForm(
  { courseId, videoID, isFromContentsPage, isForEdit }: CoursesRoutes['AddLearningPathYoutubeVideo'],
  film: { name?: string; description?: string },
) {
  const moves = useMoves()
  const lessonIn = (course?: CourseRecord) => course?.learningPath && itemIn(course.learningPath, videoID)
  /** What a colleague deletes meanwhile can still be read. */
  const known = useRef<Partial<Lesson>>(film)
  const form = useRecordForm(
    isForEdit ? ['course', courseId] : null,
    () => (isFromContentsPage ? getCourseById : getDraftedCourseByIdApi)(courseId),
    {
      read(course) {
        known.current = lessonIn(course) ?? known.current
        const { name = '', description = '', free } = known.current
        return { name, description, free: !!free }
      },
      checks,
      // The editor beneath shares the load, and has to hear of it.
      final: isRefusal,
    },
  )
  const lesson = lessonIn(form.record)
  const isGone = !!form.record && !lesson
  useEffect(() => {
    if (!isGone) return
    showToast('Video not found')
    // What was typed can still be read.
    void noWorkHeld().then(() => moves.close())
  }, [isGone, moves])
  return { ...form, lesson }
}
