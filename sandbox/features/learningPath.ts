import type { Call } from '../kernel/call'
import { needRole } from '../kernel/members'
import { refuse } from '../kernel/refusal'
import { service } from '../kernel/router'
import { courseAssessments } from '../seed/assessments'
import { certificates } from '../seed/certificates'
import { courses, type Course } from '../seed/courses'
import type { LearningPathItem } from '../seed/learningPaths'
import { tellCourse, viewCourse } from '../shared/course'
import { tellStudent } from '../shared/courseStudents'
import { findModule, ownsModule, watch, type ViewedItem } from '../shared/learningPath'
import { nameOf } from '../shared/people'

interface Place {
  course: number
  module: number
}

function findIn(call: Call, { course: id, module: of }: Place): [Course, LearningPathItem] {
  const course = courses(call.world).need(id, 'Course not found')
  const module = course.learningPath && findModule(course.learningPath, of)
  return module ? [course, module] : refuse(404, 'Learningpath not found')
}

/** What a student may open: only in modules that were bought. */
function studied(call: Call, place: Place): [Course, LearningPathItem] {
  needRole(call, 'course', place.course, 'FOLLOWER')
  const found = findIn(call, place)
  return ownsModule(call.world, found[0], call.user.id, place.module)
    ? found
    : refuse(402, 'Payment required')
}

const filmIn = ({ contents = [] }: LearningPathItem, id: number) =>
  contents.find((one) => one.id === id && one.file && !one.unPublished) ?? refuse(404, 'Video not found')

const isFinished = ({ contents, type, result, duration, watchDuration }: ViewedItem): boolean =>
  contents ? contents.every(isFinished) : type === 2 ? !!result : type === 3 || watchDuration === duration

/** Whoever has come to the end gets the certificate. */
function certify({ world, user }: Call, course: Course) {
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

service('classroom-service', {
  'GET /v1/course/:course/lp/:module/video-url/:id': (call, { id, ...place }) =>
    filmIn(studied(call, place)[1], id).file,
  'GET /v1/course/:course/lp/:module/assessment/:id/questions': (call, { id, ...place }) => {
    studied(call, place)
    return courseAssessments(call.world).need(id, 'Assessment not found').questions
  },
  'PUT /v1/course/:course/lp/:module/:id/duration': (call, { id, ...place }) => {
    const [course, module] = studied(call, place)
    const seconds = Number(call.query.get('duration'))
    const { duration = 0 } = filmIn(module, id)
    if (!(seconds >= 0) || seconds > duration) refuse(400, 'Wrong duration')
    watch(call.world, id, call.user.id, seconds)
    tellStudent(call.world, course, call.user.id)
    certify(call, course)
    return { message: 'Watch duration updated' }
  },
})
