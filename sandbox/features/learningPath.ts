/*
 * Opens the videos and assessments of a course's learning path to its followers and records how
 * far a video was watched. The requests pass through `studied`, which checks the role, finds
 * course and module through `findIn` and then asks whether the item is free or the module is
 * owned. Videos are then picked by `filmIn`.
 */
import type { Call } from '../kernel/call'
import { needRole } from '../kernel/members'
import { refuse } from '../kernel/refusal'
import { service } from '../kernel/router'
import { courseAssessments } from '../seed/assessments'
import { courses, type Course } from '../seed/courses'
import type { LearningPathItem } from '../seed/learningPaths'
import { certify } from '../shared/completion'
import { tellStudent } from '../shared/courseStudents'
import { findModule, ownsModule, watch } from '../shared/learningPath'

interface Place {
  course: number
  module: number
}

function findIn(call: Call, { course: id, module: of }: Place): [Course, LearningPathItem] {
  const course = courses(call.world).need(id, 'Course not found')
  // A course without a learning path ends in the same 404 as an unknown module.
  const module = course.learningPath && findModule(course.learningPath, of)
  return module ? [course, module] : refuse(404, 'Learningpath not found')
}

/** What a student may open: what is free, and all of the modules that were bought. */
function studied(call: Call, place: Place & { id: number }): [Course, LearningPathItem] {
  needRole(call, 'course', place.course, 'FOLLOWER')
  const found = findIn(call, place)
  // Being free belongs to one item, so a free video does not open the rest of its module. Owning
  // the module opens all of it.
  const isFree = found[1].contents?.some(({ id, free }) => free && id === place.id)
  const isOpen = isFree || ownsModule(call.world, found[0], call.user.id, place.module)
  return isOpen ? found : refuse(402, 'Payment required')
}

/**
 * An item without a file or one that is unpublished counts as not found, even for a student who
 * owns the module.
 */
const filmIn = ({ contents = [] }: LearningPathItem, id: number) =>
  contents.find((one) => one.id === id && one.file && !one.unPublished) ?? refuse(404, 'Video not found')

service('classroom-service', {
  'GET /v1/course/:course/lp/:module/video-url/:id': (call, place) =>
    filmIn(studied(call, place)[1], place.id).file,
  'GET /v1/course/:course/lp/:module/assessment/:id/questions': (call, place) => {
    studied(call, place)
    return courseAssessments(call.world).need(place.id, 'Assessment not found').questions
  },
  'PUT /v1/course/:course/lp/:module/:id/duration': (call, place) => {
    const { id } = place
    const [course, module] = studied(call, place)
    const seconds = Number(call.query.get('duration'))
    const { duration = 0 } = filmIn(module, id)
    // The negated test also catches NaN, which `seconds < 0` would let through. For a video of 300
    // seconds, 300 passes and 301 is refused; one without a duration accepts 0 alone.
    if (!(seconds >= 0) || seconds > duration) refuse(400, 'Wrong duration')
    // Recorded first, so that `tellStudent` and `certify` run with the new time in place.
    watch(call.world, id, call.user.id, seconds)
    tellStudent(call.world, course, call.user.id)
    certify(call, course)
    return { message: 'Watch duration updated' }
  },
})
