/*
 * Lists the questions and answers of a course publicly and lets its managers add and delete them.
 */
import { needRole } from '../kernel/members'
import { refuse } from '../kernel/refusal'
import { service } from '../kernel/router'
import { courseFaqs } from '../seed/courseFaqs'
import { courses } from '../seed/courses'

service('classroom-service', {
  'GET /public/v1/course/:id/faq': ({ world }, { id }) => {
    // Makes an unknown course a refusal rather than an empty list.
    courses(world).need(id, 'Course not found')
    return courseFaqs(world).where(({ courseID }) => courseID === id)
  },
  'POST /v1/course/:id/faq': (call, { id }) => {
    needRole(call, 'course', id, 'ADMIN', 'OWNER')
    // Empty text is refused just like a missing field.
    const question = call.note('question') || refuse(400, 'question is required')
    const answer = call.note('answer') || refuse(400, 'answer is required')
    return courseFaqs(call.world).add({ id: call.world.newId(), courseID: id, question, answer })
  },
  'DELETE /v1/course/:id/:faq': (call, { id, faq }) => {
    needRole(call, 'course', id, 'ADMIN')
    // The role was checked for the course in the address, so an entry of another course must not
    // be deleted through it.
    if (courseFaqs(call.world).need(faq, 'Not found').courseID !== id) refuse(404, 'Not found')
    courseFaqs(call.world).delete(faq)
    return { message: 'Deleted successfully' }
  },
})
