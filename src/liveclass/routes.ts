import { defineRoutes, notBuilt } from '@/ui/navigation/routes'
import type { LiveClassRoutes } from './params'

export const liveclassRoutes = defineRoutes<LiveClassRoutes>({
  LiveClassReport: notBuilt,
  ClassReportSingle: notBuilt,
})
