/*
 * Shows one review as a card, with its deletion and the way to its author's profile where the
 * reader may use them. A deletion is announced through `pageObservable`, and the reader's own
 * words are then cleared from the course record.
 */
import { deleteCourseReviewApi } from '@/api/reviews'
import { mayInCourse, opensProfiles } from '@/core/user/rights'
import { tellCourse } from '@/courses/tellCourse'
import { sameId } from '@/core/common/ids'
import { auth } from '@/core/user/session'
import type { CourseRecord } from '@/records/course'
import type { CourseReviewRecord } from '@/records/coursePage'
import { useAction } from '@/ui/data/useAction'
import { useMoves } from '@/ui/navigation/useMoves'
import { ReviewCard } from '@/ui/ReviewCard'
import { pageObservable } from './pageObservable'

/** One review; its author and the administrators can delete it. */
export function ReviewItem({ review, course }: { review: CourseReviewRecord; course: CourseRecord }) {
  const { id, author = {} } = review
  const moves = useMoves()
  // A review without an author id is nobody's own, whatever `auth.id` holds.
  const isOwn = author.id !== undefined && sameId(author.id, auth.id ?? '')
  const deletion = useAction(() => deleteCourseReviewApi(id), {
    said: 'Review deleted',
    saved() {
      pageObservable.triggerMessageObservable({
        delete: true,
        message: { courseId: course.id, message: review },
      })
      // Only the words go; `myRating` stays. When an administrator deletes another person's
      // review, the own one is left alone.
      if (isOwn) tellCourse(course, { myReview: '' })
    },
  })
  // Checking for undefined here is what lets `author.id!` hold below.
  const hasProfile = author.id !== undefined && opensProfiles(course.role)
  return (
    <ReviewCard
      review={{ ...review, author }}
      onOpenAuthor={hasProfile ? () => moves.push('UserProfilePublicView', { user: author.id! }) : undefined}
      deletion={mayInCourse(course.role, 'administer') || isOwn ? deletion : undefined}
    />
  )
}
