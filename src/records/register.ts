import type { Id } from './common'

interface Named {
  id: Id
  name?: string
}

/** `id` is the register number, `userID` the student. */
export interface StudentRegisterRecord {
  id: Id
  userID: Id
  firstName?: string
  lastName?: string
  phone?: string
  email?: string
  courses?: (Named & { classrooms?: Named[] })[]
}

/** `id` is the register number. */
export interface TutorRegisterRecord {
  id: Id
  firstName?: string
  lastName?: string
  phone?: string
  email?: string
  classrooms?: Named[]
}
