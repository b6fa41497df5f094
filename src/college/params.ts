/*
 * Declares what each college screen must be given when it is opened, so that a wrong or forgotten
 * parameter fails at type checking.
 */
import type { ClgClassroomRecord, DepartmentRecord, ProgramRecord } from '@/records/college'
import type { Id } from '@/records/common'
import type { PersonRecord } from '@/records/people'

export type CollegeRoutes = {
  Institution: { navigationFrom?: string } | undefined
  Departments: { navigationFrom?: string } | undefined
  /**
   * The id is what the page loads by; the record is optional and only fills the page until that
   * load answers.
   */
  DepartmentSingleView: { departmentId: Id; department?: DepartmentRecord }
  Programs: { departmentId: Id }
  ProgramSingleView: { programId: Id; program?: ProgramRecord }
  ClgClassroom: { clgClassroom: ClgClassroomRecord; batchId?: Id }
  CreateClgClassroom: { batchId: Id; collegeClassroomID?: Id }
  CreateClassroomSelectStudents: { batchId: Id; chosen: readonly PersonRecord[]; ask: string }
  AddClgCourse: { clgClassroom: ClgClassroomRecord }
  AddStudentsClgClassroom: { collegeClassroomID: Id }
}
