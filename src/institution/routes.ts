/*
 * Ties the route names of the institution's pages to their screens, with InstitutionRoutes typing
 * the params. Each `load` wraps a dynamic import, so a screen's module is asked for when `load` is
 * called and not when this table is read. Where `identity` is given, it boils the params down to a
 * string.
 */
import { defineRoutes } from '@/ui/navigation/routes'
import type { InstitutionRoutes } from './params'

export const institutionRoutes = defineRoutes<InstitutionRoutes>({
  ManageTeam: {
    // The modules export their screens by name, so `then` picks the component out of the module.
    load: () => import('./team/ManageTeam').then((m) => m.ManageTeam),
    // `orgInfo` counts by its id alone; its other fields leave the string unchanged. The inner
    // array keeps two cases apart: with no params set the string is [null,null,null,null], while
    // an `orgInfo` that has no id yet gives [null,null,null,[null]], because JSON writes undefined
    // inside an array as null.
    identity: ({ id, isCourse, fromCourseDraft, orgInfo }) =>
      JSON.stringify([id, isCourse, fromCourseDraft, orgInfo && [orgInfo.id]]),
  },
  Organizations: { load: () => import('./organizations/Organizations').then((m) => m.Organizations) },
  CreateOrganization: {
    load: () => import('./organizations/CreateOrganization').then((m) => m.CreateOrganization),
    header: 'hidden',
    // Without an `organizationId` this is the text 'undefined', so all pages for a new
    // organisation share one identity, apart from those of existing ones.
    identity: ({ organizationId }) => String(organizationId),
  },
  OrganizationInfo: {
    load: () => import('./organizations/OrganizationInfo').then((m) => m.OrganizationInfo),
    header: 'hidden',
    // String makes 7 and '7' the same organisation.
    identity: ({ organizationId }) => String(organizationId),
  },
  OrganizationCourses: {
    load: () => import('./organizations/OrganizationCourses').then((m) => m.OrganizationCourses),
  },
  OrgManageTeam: { load: () => import('./organizations/OrgManageTeam').then((m) => m.OrgManageTeam) },
  OrganizationPayments: {
    load: () => import('./organizations/OrganizationPayments').then((m) => m.OrganizationPayments),
  },
  StudentPayments: {
    load: () => import('./paymentsReport/StudentPayments').then((m) => m.StudentPayments),
  },
  TutorRegister: { load: () => import('./tutors/TutorRegister').then((m) => m.TutorRegister) },
  TutorDetails: { load: () => import('./tutors/TutorDetails').then((m) => m.TutorDetails) },
  NoticeBoard: { load: () => import('./notices/NoticeBoard').then((m) => m.NoticeBoard) },
  CreateAnnouncement: {
    load: () => import('./notices/CreateAnnouncement').then((m) => m.CreateAnnouncement),
  },
  Complaints: { load: () => import('./complaints/Complaints').then((m) => m.Complaints) },
  ComplaintSingleView: {
    load: () => import('./complaints/ComplaintSingleView').then((m) => m.ComplaintSingleView),
  },
  RegisterComplaint: {
    load: () => import('./complaints/RegisterComplaint').then((m) => m.RegisterComplaint),
  },
  ComplaintReply: { load: () => import('./complaints/ComplaintReply').then((m) => m.ComplaintReply) },
  ApiLoaderQuestionBank: {
    load: () => import('./ApiLoaderQuestionBank').then((m) => m.ApiLoaderQuestionBank),
  },
  ManageStudents: { load: () => import('./students/ManageStudents').then((m) => m.ManageStudents) },
  StudentDetails: { load: () => import('./students/StudentDetails').then((m) => m.StudentDetails) },
  AddStudentForm: { load: () => import('./admission/AddStudentForm').then((m) => m.AddStudentForm) },
})
