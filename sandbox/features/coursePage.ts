/*
 * Changes the public face of a course: its picture, cover photo, brochure, syllabus and video,
 * along with enrolment and archiving. Routes fetch the course and check the caller's role in one
 * step, then write fields through a helper that also tells the course. Similar routes are built by
 * small factories that take the field name and return the handler. Archiving tells students and
 * staff separately.
 */
import type { Call } from '../kernel/call'
import { fileRef } from '../kernel/chat'
import { keep } from '../kernel/files'
import { members, needRole } from '../kernel/members'
import { service } from '../kernel/router'
import { courses, type Course, type CourseFile } from '../seed/courses'
import { accessEnd } from '../shared/archive'
import { tellCourse } from '../shared/course'

/**
 * Without listed roles, ADMIN and OWNER are let in. The course is looked up first, so an unknown
 * id is reported as not found before any role is considered.
 */
function managed(call: Call, id: number, ...roles: string[]): Course {
  const course = courses(call.world).need(id, 'Course not found')
  needRole(call, 'course', id, ...(roles.length ? roles : ['ADMIN', 'OWNER']))
  return course
}

function changed({ world }: Call, course: Course, fields: Partial<Course>) {
  // A field passed as undefined is overwritten too, which is how the removal routes clear a file.
  Object.assign(course, fields)
  tellCourse(world, course)
}

type Kind = 'brochure' | 'syllabus' | 'video'

/**
 * kind is the course field to fill, part the name of the upload in the form, and types the start
 * of the accepted media type.
 */
const upload =
  (kind: Kind, part: string, types: string) =>
  (call: Call, { id }: { id: number }): CourseFile => {
    // Comes before the file is read, so a refused caller leaves nothing stored.
    const course = managed(call, id, 'ADMIN')
    const sent = call.file(part, types)
    // The new id in front keeps files of the same name apart: id 7 and "plan.pdf" give
    // "7-plan.pdf". The thumbnail is optional.
    const file = {
      ...fileRef(call.world, sent, call.files.get('thumbnail')),
      fileID: `${call.world.newId()}-${sent.name}`,
    }
    changed(call, course, { [kind]: file })
    return file
  }

/**
 * Clears the reference on the course; the stored file itself is not touched here.
 */
const remove =
  (kind: Kind, message: string) =>
  (call: Call, { id }: { id: number }) => {
    changed(call, managed(call, id, 'ADMIN'), { [kind]: undefined })
    return { message }
  }

const enrolment =
  (stopEnrolling: boolean) =>
  (call: Call, { id }: { id: number }) => {
    changed(call, managed(call, id), { stopEnrolling })
    return { message: 'Updated successfully' }
  }

service('classroom-service', {
  'POST /v1/course/:id/icon': (call, { id }) => {
    // The role is settled before keep stores the picture.
    const course = managed(call, id)
    changed(call, course, { picture: keep(call.world, call.file('courseBanner', 'image/')) })
    return { message: 'Updated successfully' }
  },
  'DELETE /v1/course/:id/icon': (call, { id }) => {
    changed(call, managed(call, id), { picture: undefined })
    return { message: 'Removed successfully' }
  },
  'POST /v1/course/:id/coverphoto': (call, { id }) => {
    const course = managed(call, id)
    // The name of this part ends in a blank.
    const coverPhoto = fileRef(call.world, call.file('coverPhoto ', 'image/'))
    changed(call, course, { coverPhoto })
    return coverPhoto
  },
  'DELETE /v1/course/:id/coverphoto': (call, { id }) => {
    changed(call, managed(call, id), { coverPhoto: undefined })
    return { message: 'Cover photo removed successfully' }
  },
  'POST /v1/course/:id/brochure': upload('brochure', 'courseBrochure', 'application/'),
  'POST /v1/course/:id/syllabus': upload('syllabus', 'courseSyllabus', 'application/'),
  'POST /v2/course/:id/video': upload('video', 'video', 'video/'),
  'DELETE /v1/course/:id/brochure': remove('brochure', 'Course brochure removed successfully'),
  'DELETE /v1/course/:id/syllabus': remove('syllabus', 'Course syllabus removed successfully'),
  'DELETE /v1/course/:id/video': remove('video', 'Removed successfully'),

  'GET /v1/course/:id/enroll/disable': enrolment(true),
  'GET /v1/course/:id/enroll/enable': enrolment(false),

  'POST /v1/course/:id/archive': (call, { id }) => {
    const course = managed(call, id)
    // Set before the members are told, so what they are sent can already reflect the archive.
    course.archive = accessEnd(call)
    // The first pass collects the followers, the second everyone else, so each member lands in
    // exactly one list.
    const [students, staff] = [true, false].map((attends) =>
      members(call.world)
        .in('course', id)
        .filter(({ role }) => (role === 'FOLLOWER') === attends)
        .map(({ user }) => user),
    )
    tellCourse(call.world, course, students)
    // Staff get their own call because it passes an extra argument that the one for students
    // leaves out.
    tellCourse(call.world, course, staff, true)
    return { message: 'Archived successfully' }
  },
  'GET /v1/course/:id/role': (call, { id }) => {
    // Separates an unknown course, which is refused, from a known one the caller has not joined,
    // which answers GUEST.
    courses(call.world).need(id, 'Course not found')
    return { role: members(call.world).get('course', id, call.user.id)?.role ?? 'GUEST' }
  },
})
