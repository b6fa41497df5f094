/*
 * Issues certificates for students of a course, lists and deletes them, and prints them as PDF.
 * Issuing and deleting need a teaching role in the course, while students can list and print their
 * own. A new certificate starts with status 0, and printing is refused as long as that holds.
 */
import { members, needRole } from '../kernel/members'
import { refuse } from '../kernel/refusal'
import { pdfReport } from '../kernel/report'
import { service } from '../kernel/router'
import { certificates, type Certificate } from '../seed/certificates'

/**
 * Leaves out the student's name and the grade, which appear only in the PDF.
 */
const view = ({ id, createdAt, status, courseID, courseName }: Certificate) => ({
  id,
  createdAt,
  status,
  course: { id: courseID, name: courseName },
})

service('classroom-service', {
  'GET /v1/enterprise/course/:id/student/:student/certificate': (call, { id, student }) => {
    const { role } = needRole(call, 'course', id)
    // Other roles in the course may list any student's certificates.
    if (role === 'FOLLOWER' && student !== call.user.id) refuse(403, 'Access denied')
    return certificates(call.world)
      .where((one) => one.courseID === id && one.student === student)
      .toSorted((a, b) => b.createdAt.localeCompare(a.createdAt))
      .map(view)
  },
  'POST /v1/course/:id/certificate/student/:student': (call, { id, student }) => {
    needRole(call, 'course', id, 'ADMIN', 'BROADCASTER')
    // The receiver must be a student of this very course; a staff member is answered as not found.
    if (members(call.world).get('course', id, student)?.role !== 'FOLLOWER') refuse(404, 'Student not found')
    // Names are stored as typed, so the print does not follow later changes to the person or
    // course. `trim` removes the space left by a blank last name.
    const certificate: Certificate = {
      id: call.world.newId(),
      courseID: id,
      student,
      name: `${call.text('studentFirstName')} ${call.note('studentLastName')}`.trim(),
      courseName: call.text('courseName'),
      grade: call.note('grade') || undefined,
      createdAt: call.world.time(),
      status: 0,
    }
    return view(certificates(call.world).add(certificate))
  },
  'DELETE /v1/course/certificate/:id': (call, { id }) => {
    // Read first, because only the certificate tells which course the role must be checked in.
    const { courseID } = certificates(call.world).need(id, 'Certificate not found')
    needRole(call, 'course', courseID, 'ADMIN', 'BROADCASTER')
    certificates(call.world).delete(id)
    return { message: 'Certificate deleted successfully' }
  },
  'GET /v1/enterprise/{enterprise}/certificate/:id/pdf': (call, { id }) => {
    const { courseID, student, status, name, courseName, grade } = certificates(call.world).need(
      id,
      'Certificate not found',
    )
    // Owners skip the role check, so they can print without a look at their membership.
    if (student !== call.user.id) needRole(call, 'course', courseID)
    // Applies to staff as well as to the owner.
    if (!status) refuse(403, 'The certificate is under review')
    return pdfReport('Certificate', [
      `This certifies that ${name} has completed ${courseName}.`,
      ...(grade ? [`Grade: ${grade}`] : []),
      `No. ${id}`,
    ])
  },
})
