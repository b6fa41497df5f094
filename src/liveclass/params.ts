import type { Id } from '@/records/common'

type Loose = Record<string, unknown>

export type LiveClassRoutes = {
  LiveClassReport: { organizationId: Id; navigationFrom?: string }
  ClassReportSingle: { item: Loose; participants: Loose; duration: number }
}
