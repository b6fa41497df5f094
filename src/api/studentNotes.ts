/*
 * Lists, adds and deletes the notes about a student, all under addresses that end with the
 * organization as a query.
 */
import { query, userService } from '@/core/services/address'
import { http } from '@/core/services/http'
import type { Id } from '@/records/common'
import type { NoteRecord } from '@/records/profile'
import { enterpriseId, userOrganization } from './queries'

/**
 * A function, so that the organization is looked up for each request and not once at loading.
 */
const ofOrganization = () => query({ organizationID: userOrganization() })

/** `mine` asks for the notes about the signed-in student. */
export const getStudentNotesApi = (studentId: Id, index: number, size: number, mine: boolean) =>
  http.page<NoteRecord>(
    mine
      ? userService`/v1/profile/about/notes/${index}/${size}${ofOrganization()}`
      : userService`/v1/enterprise/student/${studentId}/about/notes/${index}/${size}${ofOrganization()}`,
  )

export const addNoteApi = (studentId: Id, note: { message: string; title: string; privacy: number }) =>
  http.make<NoteRecord>(
    userService`/v1/enterprise/${enterpriseId()}/student/${studentId}/about/notes${ofOrganization()}`,
    note,
  )

/**
 * The note's id is enough here: the path has neither the student's id nor the enterprise's.
 */
export const deleteNoteApi = (noteId: Id) =>
  http.delete(userService`/v1/enterprise/student/about/notes/${noteId}${ofOrganization()}`)
