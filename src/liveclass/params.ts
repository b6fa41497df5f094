import type { Id } from '@/records/common'
import type { LiveClassReportRecord } from '@/records/liveClass'

export type LiveClassRoutes = {
  LiveClassReport: { organizationId: Id; navigationFrom?: string }
  /** `participants` names everybody once, and `duration` is a text. */
  ClassReportSingle: {
    item: LiveClassReportRecord
    participants: NonNullable<LiveClassReportRecord['participants']>
    duration: string
  }
}
