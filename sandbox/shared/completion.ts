/*
 * Grants a course certificate once the user's learning path is finished, at most one per user and
 * course. Progress is read through viewCourse, so it has to be stored before certify is called.
 */
import type { Call } from '../kernel/call'
import { certificates } from '../seed/certificates'
import type { Course } from '../seed/courses'
import { tellCourse, viewCourse } from './course'
import type { ViewedItem } from './learningPath'
import { nameOf } from './people'

/**
 * A module needs all its items, so an empty one counts as finished. Type 2 needs a result, type 3
 * always passes, and the rest need the full duration: 119 of 120 is not enough.
 */
const isFinished = ({ contents, type, result, duration, watchDuration }: ViewedItem): boolean =>
  contents ? contents.every(isFinished) : type === 2 ? !!result : type === 3 || watchDuration === duration

/** Whoever has come to the end gets the certificate. */
export function certify({ world, user }: Call, course: Course) {
  const path = viewCourse(world, course, user).learningPath
  const known = certificates(world).find((one) => one.courseID === course.id && one.student === user.id)
  if (!course.enableCertificate || known || !path || !isFinished(path)) return
  certificates(world).add({
    id: world.newId(),
    courseID: course.id,
    student: user.id,
    name: nameOf(world, user.id),
    courseName: course.name,
    createdAt: world.time(),
    status: 1,
  })
  tellCourse(world, course, [user.id])
}
