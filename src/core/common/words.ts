/*
 * Supplies the words for classrooms and courses. Each of the three tables spreads the one before
 * it and replaces some entries, and getLanguage picks one on every call.
 */
import { manifest } from '@/core/user/manifest'
import { getEnterprise } from '@/core/user/session'

const words = {
  classroom: 'Classroom',
  classroom_small: 'classroom',
  course: 'Course',
  course_small: 'course',
  courses: 'Courses',
  courses_small: 'courses',
  course_full_capital: 'COURSE',
  clg_classroom: 'Classroom',
  clg_classroom_small: 'classroom',
  clg_classrooms: 'Classrooms',
  clg_classrooms_small: 'classrooms',
}
export type Words = Readonly<typeof words>

/**
 * The words move up one level: what was a classroom reads "Course", and a course reads "Batch". A
 * key therefore names the role, not the word shown.
 */
const collegeWords: Words = {
  ...words,
  classroom: 'Course',
  classroom_small: 'course',
  course: 'Batch',
  course_small: 'batch',
  courses: 'Batches',
  courses_small: 'batches',
  course_full_capital: 'BATCH',
}

const editionWords: Words = {
  ...collegeWords,
  clg_classroom: 'Section',
  clg_classroom_small: 'section',
  clg_classrooms: 'Sections',
  clg_classrooms_small: 'sections',
}

/** What this institution calls its classrooms and courses. */
export function getLanguage(): Words {
  // The edition comes first, so the institution's setting has no effect there.
  if (manifest.appName === 'Veltrane') return editionWords
  return getEnterprise().features?.enableCollegeHierarchy ? collegeWords : words
}
