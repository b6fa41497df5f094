/*
 * Registers the two report pages; each module is imported when its `load` is called, not at the
 * start.
 */
import { defineRoutes } from '@/ui/navigation/routes'
import type { LiveClassRoutes } from './params'

export const liveclassRoutes = defineRoutes<LiveClassRoutes>({
  LiveClassReport: { load: () => import('./reports/LiveClassReport').then((m) => m.LiveClassReport) },
  ClassReportSingle: { load: () => import('./reports/ClassReportSingle').then((m) => m.ClassReportSingle) },
})
