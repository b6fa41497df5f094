/*
 * Maps the screen names of the college area to functions that import a screen's module when
 * called, so reading this table does not import the screens themselves. Each loader then takes one
 * named export out of its module.
 */
import { defineRoutes } from '@/ui/navigation/routes'
import type { CollegeRoutes } from './params'

export const collegeRoutes = defineRoutes<CollegeRoutes>({
  Institution: { load: () => import('./Institution').then((m) => m.Institution), title: 'My Institution' },
  Departments: { load: () => import('./departments/Departments').then((m) => m.Departments) },
  DepartmentSingleView: {
    load: () => import('./departments/DepartmentSingleView').then((m) => m.DepartmentSingleView),
    header: 'hidden',
    // String() gives the same key whether the id is held as a number or as text: 12 and "12" both
    // become "12".
    identity: ({ departmentId }) => String(departmentId),
  },
  Programs: { load: () => import('./departments/DepartmentPrograms').then((m) => m.Programs) },
  ProgramSingleView: {
    load: () => import('./programs/ProgramSingleView').then((m) => m.ProgramSingleView),
    header: 'hidden',
    identity: ({ programId }) => String(programId),
  },
  ClgClassroom: {
    load: () => import('./sections/ClgClassroom').then((m) => m.ClgClassroom),
    header: 'hidden',
    // The parameter is a whole section record, so only its id counts: a copy with an older name
    // still gives the same identity.
    identity: ({ clgClassroom }) => String(clgClassroom.id),
  },
  CreateClgClassroom: {
    load: () => import('./sections/CreateClgClassroom').then((m) => m.CreateClgClassroom),
  },
  CreateClassroomSelectStudents: {
    load: () => import('./sections/SelectStudents').then((m) => m.CreateClassroomSelectStudents),
  },
  AddClgCourse: {
    load: () => import('./sections/AddClgCourse').then((m) => m.AddClgCourse),
    title: 'Add Courses',
  },
  AddStudentsClgClassroom: {
    load: () => import('./sections/AddStudentsClgClassroom').then((m) => m.AddStudentsClgClassroom),
  },
})
