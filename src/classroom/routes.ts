/*
 * Ties the route names of ClassroomRoutes to their screens. The imports sit inside functions, so a
 * screen's module is loaded when its `load` is called, not when this table is read. The modules
 * have named exports, hence the `then` that picks one out. The bundler resolves the paths ahead of
 * time, so they have to stay literal strings.
 */
import { defineRoutes } from '@/ui/navigation/routes'
import type { ClassroomRoutes } from './params'

export const classroomRoutes = defineRoutes<ClassroomRoutes>({
  Classroom: {
    load: () => import('./Classroom').then((m) => m.Classroom),
    header: 'hidden',
    // As text, the ids 7 and '7' give the same identity, while another classroom gives a different
    // one.
    identity: ({ classroom }) => String(classroom),
  },
  ClassroomInfo: {
    load: () => import('./info/ClassroomInfo').then((m) => m.ClassroomInfo),
    header: 'hidden',
    identity: ({ classroom }) => String(classroom),
  },
  ManageTutor: { load: () => import('./tutors/ManageTutor').then((m) => m.ManageTutor) },
  AddCourseStudents: { load: () => import('./students/AddCourseStudents').then((m) => m.AddCourseStudents) },
  AddStudents: { load: () => import('./students/AddStudents').then((m) => m.AddStudents) },
  AddTutors: { load: () => import('./tutors/AddTutors').then((m) => m.AddTutors) },
  AddTutorClgCourse: { load: () => import('./tutors/AddTutorClgCourse').then((m) => m.AddTutorClgCourse) },
  AddTutorReviewRating: {
    load: () => import('./ratings/AddTutorReviewRating').then((m) => m.AddTutorReviewRating),
  },
  RateAndReviewTutor: {
    load: () => import('./ratings/RateAndReviewTutor').then((m) => m.RateAndReviewTutor),
    header: 'hidden',
  },
  StudentPartcipation: {
    load: () => import('./participation/StudentPartcipation').then((m) => m.StudentPartcipation),
  },
  ParticipationSingleView: {
    load: () => import('./participation/ParticipationSingleView').then((m) => m.ParticipationSingleView),
  },
})
