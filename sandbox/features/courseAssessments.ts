/*
 * Lets course staff create and change the assessments of a learning path, edit their questions and
 * move questions in and out as sheets. Draft and published addresses share the same handlers, so a
 * change to one handler affects both. Work on an existing assessment goes through a lookup that
 * checks the role first and then the course, and edits are made directly on the stored record. Two
 * further routes list published recorded courses and the assessments of a course.
 */
import type { Call } from '../kernel/call'
import { members, needRole } from '../kernel/members'
import { refuse } from '../kernel/refusal'
import { service } from '../kernel/router'
import { courseAssessments, type CourseAssessment } from '../seed/assessments'
import { courses, recorded } from '../seed/courses'
import { tellCourseStaff } from '../shared/course'
import { viewCourseAssessment as view } from '../shared/courseAssessment'
import { exportQuestions, importQuestions, questionFrom } from '../shared/questions'

const write = (call: Call, course: number) =>
  needRole(call, 'course', course, 'ADMIN', 'BROADCASTER', 'COURSE_MANAGER')

/**
 * The role is checked for the course in the address, so the assessment must belong to that same
 * course; otherwise it counts as not found.
 */
function find(call: Call, course: number, id: number): CourseAssessment {
  write(call, course)
  const assessment = courseAssessments(call.world).need(id, 'Assessment not found')
  return assessment.courseID === course ? assessment : refuse(404, 'Assessment not found')
}

/**
 * Text is converted first, so "30" passes as 30. Zero, negative numbers, fractions and text that
 * is no number are refused.
 */
const seconds = (call: Call) => {
  const duration = Number(call.field('duration'))
  return Number.isInteger(duration) && duration > 0 ? duration : refuse(400, 'Wrong duration')
}

type Module = { course: number; module: number }
type Item = Module & { id: number }

/**
 * The role check comes before the sheet is read. The address names no assessment, so the result
 * goes back to the caller without being attached to one here.
 */
const importSheet = (call: Call, { course }: { course: number }) => {
  write(call, course)
  return importQuestions(call)
}

function create(call: Call, { course, module }: Module) {
  write(call, course)
  // An assessment added to a course that is already published starts with unPublished set. For a
  // draft course the spread adds nothing, so the key is absent rather than false. A wrong duration
  // is refused while this object is built, before anything is stored.
  const assessment: CourseAssessment = {
    id: call.world.newId(),
    courseID: course,
    moduleID: module,
    title: call.text('title'),
    time: call.world.time(),
    duration: seconds(call),
    mandatoryToAttend: call.field('mandatoryToAttend') === true,
    questions: [],
    ...(!courses(call.world).need(course, 'Course not found').draft && { unPublished: true }),
  }
  courseAssessments(call.world).add(assessment)
  tellCourseStaff(call.world, courses(call.world).need(course, 'Course not found'))
  return view(assessment)
}

function change(call: Call, { course, id }: Item) {
  const assessment = find(call, course, id)
  // The duration is validated before the first assignment, so a refusal leaves both fields
  // unchanged. The title is not touched by this route.
  assessment.duration = seconds(call)
  assessment.mandatoryToAttend = call.field('mandatoryToAttend') === true
  tellCourseStaff(call.world, courses(call.world).need(course, 'Course not found'))
  return view(assessment)
}

function addQuestion(call: Call, { course, id }: Item) {
  const { questions } = find(call, course, id)
  const question = questionFrom(call)
  // questions is the array of the stored assessment, so the push is what saves the question.
  questions.push(question)
  return question
}

function changeQuestion(call: Call, { course, id }: Item) {
  const { questions } = find(call, course, id)
  // The question is named in the query, not in the path. A missing questionID turns into 0 and is
  // then searched for like any other number.
  const wanted = Number(call.query.get('questionID'))
  const at = questions.findIndex(({ questionID }) => questionID === wanted)
  if (at < 0) refuse(404, 'Question not found')
  // The old question is handed to questionFrom along with the call, and the result takes the same
  // index, so the order of the questions stays.
  return (questions[at] = questionFrom(call, questions[at]))
}

/**
 * Goes through find, so exporting needs the same roles as editing.
 */
const download = (call: Call, { course, id }: { course: number; id: number }) =>
  exportQuestions(find(call, course, id).questions)

service('classroom-service', {
  // The learning path of a published course has addresses of its own.
  'POST /v1/course/:course/lp/assessment/import': importSheet,
  'POST /v1/course/:course/published/lp/assessment/import': importSheet,
  'POST /v2/course/:course/lp/:module/assessment': create,
  'POST /v2/course/:course/published/lp/:module/assessment': create,
  'PUT /v1/course/:course/lp/:module/assessment/:id': change,
  'PUT /v1/course/:course/published/lp/:module/assessment/:id': change,
  'POST /v1/course/:course/lp/:module/assessment/:id/question': addQuestion,
  'POST /v1/course/:course/published/lp/:module/assessment/:id/question': addQuestion,
  'PUT /v1/course/:course/lp/:module/assessment/:id/question': changeQuestion,
  'PUT /v1/course/:course/published/lp/:module/assessment/:id/question': changeQuestion,
  'GET /v1/course/:course/lp/assessment/:id/excel': download,
  'GET /v1/course/:course/published/lp/assessment/:id/excel': download,

  'GET /v2/enterprise/{enterprise}/published/course/recorded/all': ({ world }) =>
    courses(world)
      .where(({ courseType, draft }) => courseType === recorded && !draft)
      .map(({ id, name }) => ({
        id,
        name,
        subscribers: members(world)
          .in('course', id)
          .filter(({ role }) => role === 'FOLLOWER').length,
      })),
  'GET /v2/enterprise/published/course/:id/assessments': ({ world, user }, { id }) => {
    // The account role USER alone is not enough: such a caller needs a role other than FOLLOWER in
    // some course. Other account roles pass without a look at memberships.
    if (
      user.role === 'USER' &&
      !members(world)
        .of('course', user.id)
        .some(({ role }) => role !== 'FOLLOWER')
    )
      refuse(403, 'Access denied')
    return courseAssessments(world)
      .where(({ courseID }) => courseID === id)
      .map(view)
  },
})
