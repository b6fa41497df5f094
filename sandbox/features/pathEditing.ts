/*
 * Edits the learning path of a course one module at a time, and publishes it as a whole or by
 * module. Through both, an edit gets two addresses, one for drafts and one for published courses.
 * A request first passes open, which checks the role and finds the course and module, and the
 * handler then works on that pair. Edits are told to the course's staff, while publishing goes
 * through tellCourse. In a published course a new item stays marked unPublished until publish
 * clears the mark.
 */
import type { Call } from '../kernel/call'
import { fileRef } from '../kernel/chat'
import { needRole } from '../kernel/members'
import { refuse } from '../kernel/refusal'
import { service } from '../kernel/router'
import type { World } from '../kernel/world'
import { courseAssessments } from '../seed/assessments'
import { courses, type Course } from '../seed/courses'
import type { LearningPathItem } from '../seed/learningPaths'
import { tellCourse, tellCourseStaff, viewCourse } from '../shared/course'
import { findModule, idsIn } from '../shared/learningPath'

interface Place {
  course: number
  module: number
}
type Item = LearningPathItem

/**
 * Values of an item's type. Film items get their file from an upload, link items from texts in the
 * request; modules and resources are written below as 0 and 3.
 */
const film = 1
const link = 4

/** A module of a course for those who work on it; drafts and published courses have addresses of their own. */
function open(call: Call, place: Place, isDraft: boolean, ...roles: string[]): [Course, Item] {
  // Roles handed in replace the two defaults, while ADMIN is accepted either way. Deleting content
  // uses this to leave out BROADCASTER.
  needRole(
    call,
    'course',
    place.course,
    'ADMIN',
    ...(roles.length ? roles : ['COURSE_MANAGER', 'BROADCASTER']),
  )
  const course = courses(call.world).need(place.course, 'Course not found')
  const module = course.learningPath && findModule(course.learningPath, place.module)
  // A draft under the published address, or the reverse, gives the same 404 as an unknown module.
  // The double negation lets a missing draft flag count as published.
  return module && !!course.draft === isDraft ? [course, module] : refuse(404, 'Learningpath not found')
}

function add(call: Call, [course, module]: [Course, Item], fields: Omit<Item, 'id'>): Item {
  // In a draft nothing is published, and no item says so.
  const item = { ...fields, id: call.world.newId(), ...(!course.draft && { unPublished: true }) }
  // The array is not created here, so a module must already have one; the sublp handler gives new
  // modules an empty one.
  module.contents!.push(item)
  tellCourseStaff(call.world, course)
  return item
}

/**
 * Looks at the direct contents alone; an item in a submodule has to be addressed through that
 * submodule.
 */
const itemIn = ({ contents = [] }: Item, id: number) =>
  contents.find((one) => one.id === id) ?? refuse(404, 'Item not found')

/**
 * Sent fields replace the stored ones whole, and the rest stay. To extend a list, the caller must
 * pass the old entries along, as the handler for resources does.
 */
function change(call: Call, [course, module]: [Course, Item], id: number, fields: Partial<Item>): Item {
  const item = Object.assign(itemIn(module, id), fields)
  tellCourseStaff(call.world, course)
  return item
}

const papers = (call: Call) => {
  // Takes parts named like resource[0].file and ignores others. The number is not used; the papers
  // keep the order of call.files.
  const sent = [...call.files].filter(([part]) => /^resource\[\d+\]\.file$/.test(part))
  if (!sent.length) refuse(400, 'Files are required')
  return sent.map(([, upload]) => ({
    id: call.world.newId(),
    fileName: upload.name,
    contentType: upload.type,
    file: fileRef(call.world, upload),
  }))
}

/**
 * Spreading this copies the reference to resources, so new films share one array. Replace the list
 * on an item, as change does; a push would show up in the other films too.
 */
const emptyFilm = { name: '', description: '', duration: 0, resources: [] }
const named = (call: Call) => ({ name: call.text('name'), description: call.note('description') })

function setFilm(call: Call, found: [Course, Item]): Item {
  const id = Number(call.text('videoID'))
  const free = call.text('free') === 'true'
  // The form sends flags as texts. Without a new file, the stored duration and file remain as they
  // are.
  if (call.text('changeFile') !== 'true') return change(call, found, id, { ...named(call), free })
  const duration = Number(call.text('duration'))
  if (!Number.isInteger(duration)) refuse(400, 'Wrong duration')
  const { originalFile, thumbnail = '' } = fileRef(
    call.world,
    call.file('file', 'video/'),
    call.file('thumbnail'),
  )
  return change(call, found, id, { ...named(call), free, duration, file: { originalFile, thumbnail } })
}

function setLink(call: Call, found: [Course, Item]): Item {
  const duration = Number(call.field('duration'))
  // The negated test also refuses a missing duration, which is NaN here.
  if (!(duration > 0)) refuse(400, 'Wrong duration')
  const file = { originalFile: call.text('video'), thumbnail: call.text('thumbnail') }
  return change(call, found, Number(call.query.get('videoID')), {
    ...named(call),
    free: call.field('free') === true,
    duration,
    file,
  })
}

function move(call: Call, [course, module]: [Course, Item]) {
  const id = Number(call.query.get('contentID'))
  // The position counts after the item is taken out: moving 11 to order 2 in [11, 12, 13, 14]
  // leaves [12, 13, 14] and gives [12, 13, 11, 14].
  const ids = idsIn(call.world, module).filter((one) => one !== id)
  ids.splice(Number(call.query.get('order')), 0, id)
  module.order = ids
  tellCourseStaff(call.world, course)
  return { message: 'Order changed' }
}

function remove(call: Call, [course, module]: [Course, Item]) {
  const id = Number(call.query.get('contentID'))
  // The id may be that of an assessment, which has a store of its own and is tried first.
  if (!courseAssessments(call.world).delete(id)) {
    // Called for its 404 alone; the filter below would pass over an unknown id in silence.
    itemIn(module, id)
    module.contents = module.contents!.filter((one) => one.id !== id)
  }
  tellCourseStaff(call.world, course)
  return { message: 'Item deleted successfully' }
}

function rename(call: Call, [course, module]: [Course, Item]) {
  module.name = call.text('name')
  tellCourseStaff(call.world, course)
  return { message: 'Learningpath updated' }
}

/**
 * Goes down through the nested contents and also clears the mark on assessments, which point to
 * their module by moduleID.
 */
function publish(world: World, item: Item) {
  item.unPublished = false
  for (const one of item.contents ?? []) publish(world, one)
  for (const one of courseAssessments(world).where(({ moduleID }) => moduleID === item.id))
    one.unPublished = false
}

/**
 * The id is 0 under addresses without one; handlers there read the item's id from the form or
 * query if they need it.
 */
type Handle = (call: Call, found: [Course, Item], id: number) => unknown
/** The same change under the address of drafts, at times of another version, and under that of published courses. */
const both = (method: string, version: string, rest: string, handle: Handle, ...roles: string[]) =>
  Object.fromEntries(
    [true, false].map((isDraft) => [
      `${method} /${isDraft ? version : 'v1'}/course/:course/${isDraft ? '' : 'published/'}lp/:module/${rest}`,
      (call: Call, { id = 0, ...place }: Place & { id?: number }) =>
        handle(call, open(call, place, isDraft, ...roles), id),
    ]),
  )

// A call of both with v2 and video yields POST /v2/course/:course/lp/:module/video for drafts and
// POST /v1/course/:course/published/lp/:module/video.
service('classroom-service', {
  ...both('POST', 'v2', 'video', (call, found) => add(call, found, { ...emptyFilm, type: film })),
  ...both('POST', 'v2', 'youtube', (call, found) => add(call, found, { ...emptyFilm, type: link })),
  ...both('PUT', 'v1', 'video', setFilm),
  ...both('PUT', 'v1', 'youtube', setLink),
  ...both('POST', 'v1', 'content/:id/resources', (call, found, id) =>
    change(call, found, id, { resources: [...(itemIn(found[1], id).resources ?? []), ...papers(call)] }),
  ),
  ...both('POST', 'v1', 'resource', (call, found) => add(call, found, { type: 3, resources: papers(call) })),
  ...both('POST', 'v1', 'sublp', (call, found) =>
    add(call, found, { type: 0, name: call.text('name'), price: 0, contents: [] }),
  ),
  ...both('PUT', 'v1', 'sublp', rename),
  ...both('PUT', 'v1', 'order', move),
  ...both('DELETE', 'v2', 'content', remove, 'COURSE_MANAGER'),

  'POST /v1/course/:id/publish': (call, { id }) => {
    needRole(call, 'course', id, 'ADMIN')
    const { world, user } = call
    const course = courses(world).need(id, 'Course not found')
    if (!course.draft || !course.learningPath) refuse(400, 'The course is published')
    // Told as gone while still a draft, then told anew below once it is published.
    tellCourse(world, course, undefined, true)
    course.draft = false
    publish(world, course.learningPath!)
    tellCourse(world, course)
    return viewCourse(world, course, user)
  },
  'GET /v1/course/:course/published/learning-path/:module/publish': (call, place) => {
    const [course, module] = open(call, place, false, 'ADMIN')
    // Publishes this module and what lies below it; modules above it keep their state.
    publish(call.world, module)
    tellCourse(call.world, course)
    return viewCourse(call.world, course, call.user).learningPath
  },
})
