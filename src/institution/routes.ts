import { defineRoutes, notBuilt } from '@/ui/navigation/routes'
import type { InstitutionRoutes } from './params'

export const institutionRoutes = defineRoutes<InstitutionRoutes>({
  ManageTeam: notBuilt,
  Organizations: notBuilt,
  CreateOrganization: notBuilt,
  OrganizationInfo: notBuilt,
  OrganizationCourses: notBuilt,
  OrgManageTeam: notBuilt,
  OrganizationPayments: notBuilt,
  StudentPayments: notBuilt,
  TutorRegister: notBuilt,
  TutorDetails: notBuilt,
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
  ApiLoaderQuestionBank: notBuilt,
  Institution: notBuilt,
  Departments: notBuilt,
  DepartmentSingleView: notBuilt,
  Programs: notBuilt,
  ProgramSingleView: notBuilt,
  ClgClassroom: notBuilt,
  CreateClgClassroom: notBuilt,
  CreateClassroomSelectStudents: notBuilt,
  AddClgCourse: notBuilt,
  AddStudentsClgClassroom: notBuilt,
  ManageStudents: notBuilt,
  StudentDetails: notBuilt,
  AddStudentForm: notBuilt,
})
