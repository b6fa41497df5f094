import { ClassroomRole, CourseRole } from '@/core/common/enums'
import { getLanguage } from '@/core/common/words'

interface Audience {
  /** The code that the service knows it by. */
  code: number
  label(): string
  /** The role of its members in the course or classroom. */
  role?: string
}

const fixed = (text: string) => () => text
const ofCourse = (who: string) => () => `${getLanguage().course} ${who}`
const ofClassroom = (who: string) => () => `${getLanguage().classroom} ${who}`

/** Whom a notice can be for, by its scope, in the order in which a form offers them. */
export const audiences = {
  enterprise: [
    { code: 0, label: fixed('Institution Admins') },
    { code: 1, label: fixed('Institution Analysts') },
    { code: 3, label: fixed('All Tutors') },
    { code: 2, label: fixed('All Students') },
  ],
  course: [
    { code: 4, label: ofCourse('Admins'), role: CourseRole.ADMIN },
    { code: 7, label: ofCourse('Managers'), role: CourseRole.COURSE_MANAGER },
    { code: 5, label: ofCourse('Analysts'), role: CourseRole.ANALYST },
    { code: 6, label: fixed('Students'), role: CourseRole.SUBSCRIBER },
  ],
  classroom: [
    { code: 8, label: ofClassroom('Admins'), role: ClassroomRole.ADMIN },
    { code: 9, label: ofClassroom('Analysts'), role: ClassroomRole.ANALYST },
    { code: 11, label: fixed('Tutors'), role: ClassroomRole.TUTOR },
    { code: 10, label: fixed('Students'), role: ClassroomRole.SUBSCRIBER },
  ],
} satisfies Record<string, Audience[]>

const all: Audience[] = Object.values(audiences).flat()
const find = (code: number) => all.find((audience) => audience.code === code)

export const audienceLabel = (code: number): string => find(code)?.label() ?? ''
export const memberRoles = (codes: readonly number[]): string[] =>
  codes.flatMap((code) => find(code)?.role ?? [])

/** Ticks an audience or unticks it; one always stays. */
export function toggled(codes: readonly number[], code: number): readonly number[] {
  if (!codes.includes(code)) return [...codes, code]
  return codes.length > 1 ? codes.filter((one) => one !== code) : codes
}
