import type { DepartmentRecord, ProgramRecord } from '@/records/college'
import type { Id } from '@/records/common'
import { pair } from './hub'

/** Changes of departments and programs. */
export const departmentObservable = {
  ...pair<boolean>()('getLoaderObservable', 'triggerLoaderObservable'),
  ...pair<{ department: DepartmentRecord; delete?: boolean }>()(
    'getDepartmentObservable',
    'triggerDepartmentObservable',
  ),
  ...pair<{ departmentID?: Id; program: ProgramRecord; delete?: boolean }>()(
    'getProgramObservable',
    'triggerProgramObservable',
  ),
}
