/*
 * Registers the pages of the profile area under their route names. Each entry holds a function
 * that imports the page's module when called, so naming a route here does not load its page. Some
 * entries also hide the header or derive an identity from the route's parameters. The names are
 * the ones that other pages pass when they navigate, and the ProfileRoutes type ties them to their
 * parameters.
 */
import { defineRoutes } from '@/ui/navigation/routes'
import type { ProfileRoutes } from './params'

/**
 * The modules export their pages by name, so each load picks the component from the module.
 * Renaming a component means changing its entry here too.
 */
export const profileRoutes = defineRoutes<ProfileRoutes>({
  UserProfile: {
    load: () => import('./own/UserProfilePage').then((m) => m.UserProfilePage),
    header: 'hidden',
  },
  UserProfilePublicView: {
    load: () => import('./public/UserProfilePublicView').then((m) => m.UserProfilePublicView),
    header: 'hidden',
    // Turned into text because an identity is a string here; the same user gives the same
    // identity.
    identity: ({ user }) => String(user),
  },
  AboutForMyProfile: { load: () => import('./own/About').then((m) => m.About) },
  AddPhone: { load: () => import('./own/AddPhone').then((m) => m.AddPhone) },
  AddEmail: { load: () => import('./own/AddEmail').then((m) => m.AddEmail) },
  AddAddress: { load: () => import('./own/AddAddress').then((m) => m.AddAddress) },
  Education: { load: () => import('./editors/Education').then((m) => m.Education) },
  AddEducation: { load: () => import('./editors/AddEducation').then((m) => m.AddEducation) },
  CreateCollege: { load: () => import('./editors/CreateCollege').then((m) => m.CreateCollege) },
  Work: { load: () => import('./editors/Work').then((m) => m.Work) },
  AddWork: { load: () => import('./editors/AddWork').then((m) => m.AddWork) },
  AutoComplete: { load: () => import('./editors/AutoComplete').then((m) => m.AutoComplete) },
  ContactDetails: { load: () => import('./public/ContactDetails').then((m) => m.ContactDetails) },
  EducationForPublicView: {
    load: () => import('./public/EducationForPublicView').then((m) => m.EducationForPublicView),
  },
  WorkForPublicView: {
    load: () => import('./public/WorkForPublicView').then((m) => m.WorkForPublicView),
  },
  Certifications: { load: () => import('./results/Certifications').then((m) => m.Certifications) },
  ExamResults: { load: () => import('./results/ExamResults').then((m) => m.ExamResults) },
  TermExam: { load: () => import('./results/TermExam').then((m) => m.TermExam) },
  TermExamSingleView: {
    load: () => import('./results/TermExamSingleView').then((m) => m.TermExamSingleView),
  },
  ClassroomSingleView: {
    load: () => import('./results/ClassroomSingleView').then((m) => m.ClassroomSingleView),
    // The same classroom can be opened for different students, so both ids count. The space keeps
    // them apart: classroom 1 with user 23 gives 1 23, while classroom 12 with user 3 gives 12 3;
    // joined without it, both would read 123.
    identity: ({ classroom, userId }) => `${classroom.id} ${userId}`,
  },
  AcademicHealthCourses: {
    load: () => import('./academic/AcademicHealthCourses').then((m) => m.AcademicHealthCourses),
  },
  AcademicHealth: { load: () => import('./academic/AcademicHealth').then((m) => m.AcademicHealth) },
  Notes: { load: () => import('./student/Notes').then((m) => m.Notes) },
  ParentDetails: { load: () => import('./student/ParentDetails').then((m) => m.ParentDetails) },
  TutorReviews: { load: () => import('./public/TutorReviews').then((m) => m.TutorReviews) },
})
