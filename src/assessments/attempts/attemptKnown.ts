import { pair } from '@/core/hubs/hub'
import type { Id } from '@/records/common'

/** The service knows better how the student stands than this device: what shows the assessment loads again. */
export const { getAttemptKnownObservable, triggerAttemptKnownObservable } = pair<Id>()(
  'getAttemptKnownObservable',
  'triggerAttemptKnownObservable',
)
