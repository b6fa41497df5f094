/*
 * Shows the reviews of a tutor page by page, with the way to each author and, for staff, a
 * deletion. The list owns the rows; a row asks the server to delete its review and then tells the
 * list to drop it, so nothing has to be loaded again.
 */
import { deleteTutorReviewApi, getTutorReviewsApi } from '@/api/tutorReviews'
import { sameId } from '@/core/common/ids'
import { useInstitution, useMe } from '@/core/user/me'
import { mayInInstitution } from '@/core/user/rights'
import type { TutorReviewRecord } from '@/records/tutorReview'
import { useAction } from '@/ui/data/useAction'
import { pageSize, usePagedList } from '@/ui/data/usePagedList'
import { colors } from '@/ui/design'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { ReviewCard } from '@/ui/ReviewCard'
import { Screen } from '@/ui/Screen'

/** What students say about a tutor. */
export function TutorReviews({ route }: ScreenProps<'TutorReviews'>) {
  const moves = useMoves()
  const { userId, isMyprofile } = route.params
  // `isMyprofile` is in the key because it is also sent with the request: the two views may not
  // share their pages.
  const list = usePagedList<TutorReviewRecord>({
    key: ['tutorReviews', userId, isMyprofile],
    load: (index, size) => getTutorReviewsApi(userId, index, size, isMyprofile),
    size: pageSize(10, 30),
  })
  // Takes the row out by id, not by position, as pages may have been added while the deletion was
  // under way.
  const forget = ({ id }: TutorReviewRecord) =>
    list.change((rows) => rows.filter((row) => !sameId(row.id, id)), true)
  return (
    <Screen title="Reviews" ground={colors.ground}>
      <PagedFlatList
        list={list}
        threshold={1}
        gap={1}
        empty="No Reviews"
        row={(review) => (
          <ReviewItem
            review={review}
            onDeleteReview={() => forget(review)}
            // The profile that led here needs no second opening.
            openAuthor={
              review.author && !sameId(review.author.id, userId)
                ? () => moves.push('UserProfilePublicView', { user: review.author!.id })
                : undefined
            }
          />
        )}
      />
    </Screen>
  )
}

interface ItemProps {
  review: TutorReviewRecord
  onDeleteReview(): void
  /**
   * Left out when the author is unknown or is the very person whose profile led here.
   */
  openAuthor?(): void
}

function ReviewItem({ review, onDeleteReview, openAuthor }: ItemProps) {
  const isStaff = mayInInstitution(useMe(), 'run')
  const { features } = useInstitution()
  // An institution can switch off the way to profiles, but that does not bind its staff.
  const hasProfiles = isStaff || !features?.disableProfileNavigation
  // The row leaves the list only after the server has deleted the review, so a failed deletion
  // keeps it in place.
  const deletion = useAction(() => deleteTutorReviewApi(review.id), {
    said: 'Review Deleted!',
    saved: onDeleteReview,
  })
  return (
    <ReviewCard
      review={review}
      onOpenAuthor={hasProfiles ? openAuthor : undefined}
      deletion={isStaff ? deletion : undefined}
    />
  )
}
