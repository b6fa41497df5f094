/*
 * Carries a saved review from the rating form to the tutor list.
 */
import { pair } from '@/core/hubs/hub'
import type { Id } from '@/records/common'

export const TutorRatingPageObservables = pair<{ tutorId: Id; stars: number; message: string }>()(
  'getTutorReviewObservables',
  'triggerTutorReviewObservables',
)
