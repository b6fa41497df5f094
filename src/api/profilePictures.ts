import { userService } from '@/core/services/address'
import { http } from '@/core/services/http'
import { httpClient } from '@/core/services/httpClient'
import { formDataHeader } from '@/core/services/send'
import { auth } from '@/core/user/session'
import type { FileRefRecord } from '@/records/common'

/** The form has one file, "profilePic". */
export const updateProfilePicApi = (form: FormData) =>
  http.post<FileRefRecord>(userService`/v1/users/${auth.id}/profile-pic`, form, formDataHeader)

export const removeProfilePhotoApi = () => http.delete(userService`/v1/users/${auth.id}/profile-pic`)

/** The form has one file, "coverPhoto". */
export const updateCoverphotoApi = (form: FormData) =>
  http.post<FileRefRecord>(userService`/v1/users/${auth.id}/cover-photo`, form, formDataHeader)

export const removeCoverPhotoApi = () => http.delete(userService`/v1/users/${auth.id}/cover-photo`)

export const uploadCoverVideoApi = (form: FormData) =>
  httpClient.post(userService`/v1/users/${auth.id}/cover-video`, form, formDataHeader)
