import type { DepartmentRecord, ProgramRecord } from '@/records/college'
import type { Id } from '@/records/common'
import { held, pair } from '@/core/hub'

/** Changes of departments and programs, and the one that a row is just opening: publish null on leaving. */
export const departmentObservable = {
  ...pair<boolean>()('getLoaderObservable', 'triggerLoaderObservable'),
  ...held<{ department: DepartmentRecord; delete?: boolean } | null>(null)(
    'getDepartmentObservable',
    'triggerDepartmentObservable',
  ),
  ...held<{ departmentID?: Id; program: ProgramRecord; delete?: boolean } | null>(null)(
    'getProgramObservable',
    'triggerProgramObservable',
  ),
}
