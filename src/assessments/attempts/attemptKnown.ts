import { pair } from '@/core/hubs/hub'
import type { Id } from '@/records/common'

/** The service has an attempt that this device knows nothing of: what shows the assessment loads again. */
export const { getAttemptKnownObservable, triggerAttemptKnownObservable } = pair<Id>()(
  'getAttemptKnownObservable',
  'triggerAttemptKnownObservable',
)
