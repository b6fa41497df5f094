import { ClassroomRole } from '@/core/enums'

type Role = string | undefined

const { ADMIN, TUTOR, ANALYST } = ClassroomRole

/** Everybody of the institution in a classroom: those who see its students. */
export const isStaff = (role: Role) => role === ADMIN || role === TUTOR || role === ANALYST
/** Those who hold its classes. */
export const isTeaching = (role: Role) => role === ADMIN || role === TUTOR
