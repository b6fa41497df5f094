/*
 * Serves the files, folders, videos and websites kept by a classroom or a course, as a tree in
 * which groupID holds the parent folder and null means the top. requestsOf builds the same set of
 * handlers for each scope, and the service call at the end binds both sets to addresses. A handler
 * that changes something checks access with enter, resolves records with find or folderOf, writes
 * to the world's store and hands the record to changed, which notifies the members and returns the
 * record as clients see it. The from field ties a classroom's copy to the course record behind it,
 * and removal follows that link.
 */
import type { Call } from '../kernel/call'
import { keep } from '../kernel/files'
import { members, needRole } from '../kernel/members'
import { page } from '../kernel/paging'
import { tell } from '../kernel/realtime'
import { refuse } from '../kernel/refusal'
import { service } from '../kernel/router'
import { copyInto, inside } from '../shared/resources'
import type { World } from '../kernel/world'
import { classrooms } from '../seed/classrooms'
import { file, folder, resources, video, website, type Resource } from '../seed/resources'
import { enterClassroom } from '../shared/classroom'
import { viewPerson } from '../shared/people'

type Scope = Resource['scope']
type At = { id: number }

/** Who changes what is there, and who may add to it. */
const staff: Record<Scope, string[]> = {
  classroom: ['ADMIN', 'BROADCASTER'],
  course: ['ADMIN', 'COURSE_MANAGER', 'BROADCASTER'],
}
/**
 * A course's BROADCASTER is in staff but not here, so that role covers editing, renaming, moving
 * and deleting in a course, but not adding to it.
 */
const authors = { classroom: staff.classroom, course: ['ADMIN', 'COURSE_MANAGER'] }

/**
 * With roles left out, as list does, no role is passed on, and what remains is the check that
 * enterClassroom or needRole makes without one.
 */
function enter(call: Call, scope: Scope, id: number, roles: string[] = []) {
  if (scope === 'classroom') enterClassroom(call, id, ...roles)
  else needRole(call, 'course', id, ...roles)
}

/**
 * Drops scope and from, sends of as channelID or courseID, and replaces the user id with a person
 * view. The other fields pass through by the spread, so a field added to Resource reaches clients
 * unless it is taken out here.
 */
function view(world: World, resource: Resource) {
  const { scope, of, user, from: _, ...fields } = resource
  return { ...fields, [scope === 'classroom' ? 'channelID' : 'courseID']: of, user: viewPerson(world, user) }
}

/**
 * Call this after the store has been written. The view is built once, outside the callback, so the
 * message and the answer to the caller carry the same content.
 */
function changed(world: World, resource: Resource, gone = false) {
  const { scope, of } = resource
  const readers = members(world)
    .in(scope, of)
    .map(({ user }) => user)
  const seen = view(world, resource)
  tell(world, readers, `${scope}_resource`, () => ({
    [scope === 'classroom' ? 'channelID' : 'courseID']: of,
    resource: seen,
    delete: gone,
  }))
  return seen
}

/** The folder that an address names; none for the top. */
function folderOf({ world, query }: Call, scope: Scope, of: number, name: string): number | null {
  // A missing parameter, 0 and text that is no number (NaN) end as null, the top level. An id of
  // something other than a folder, or of a folder in another classroom or course, gives 404.
  const id = Number(query.get(name) ?? 0)
  if (!id) return null
  const found = resources(world).get(id)
  return found?.type === folder && found.scope === scope && found.of === of
    ? id
    : refuse(404, 'Folder not found')
}

/**
 * Without of, the owner is compared with itself, so just the scope is checked; edit depends on
 * that. With of, another owner's record is answered exactly like a missing one.
 */
function find({ world }: Call, scope: Scope, id: number, of?: number): Resource {
  const found = resources(world).need(id, 'Resource not found')
  return found.scope === scope && (of ?? found.of) === found.of ? found : refuse(404, 'Resource not found')
}

/** With everything in it, and with what classrooms have taken from it. */
function remove(world: World, resource: Resource) {
  // Contents go first, each through this same function, so each removed record gets its own
  // message. The recursion ends because move keeps a folder from landing inside itself.
  for (const each of inside(world, resource.scope, resource.of, resource.id)) remove(world, each)
  resources(world).delete(resource.id)
  // The record in hand keeps its fields after the delete, so its readers can still be found and
  // its view built.
  changed(world, resource, true)
  for (const copy of resources(world).where(({ from }) => from === resource.id)) remove(world, copy)
}

/** Blanks are a name, too. */
const named = (call: Call) => call.note('name') || refuse(400, 'name is required')

/** The same requests for classrooms and for courses. */
function requestsOf(scope: Scope) {
  // make supplies the fields in which one kind of resource differs from another. query names the
  // parameter that holds the parent folder: groupID, except for addFolder, which reads folderID.
  const add = (make: (call: Call) => Partial<Resource>, query = 'groupID') => {
    return (call: Call, { id: of }: At) => {
      enter(call, scope, of, authors[scope])
      const { world, user } = call
      const groupID = folderOf(call, scope, of, query)
      const common = { id: world.newId(), scope, of, groupID, user: user.id, time: world.time() }
      const rest = { type: file, title: '', description: call.note('description'), downloadAndShare: false }
      // make is spread last, so its fields win over the defaults in rest: upload leaves type as
      // file, addFolder turns it into folder. It also runs after enter and folderOf, so a refused
      // caller or a wrong folder leaves no uploaded file behind.
      return changed(world, resources(world).add({ ...common, ...rest, ...make(call) }))
    }
  }
  return {
    list: (call: Call, { id, ...at }: At & { index: number; size: number }) => {
      enter(call, scope, id)
      const rows = inside(call.world, scope, id, folderOf(call, scope, id, 'folderID'))
      return page(rows, at, (row) => view(call.world, row))
    },
    remove: (call: Call, { id, resource }: At & { resource: number }) => {
      enter(call, scope, id, staff[scope])
      // This calls the function declared above, not this method, because a property name is not a
      // variable in scope.
      remove(call.world, find(call, scope, resource, id))
      return { message: 'Resource deleted successfully' }
    },
    edit: (call: Call, { resource }: { resource: number }) => {
      // The address holds no classroom or course id, so the record has to be found first to learn
      // where the caller's role must be checked.
      const found = find(call, scope, resource)
      enter(call, scope, found.of, staff[scope])
      found.title = call.text('title')
      found.description = call.note('description')
      // The value must be the boolean true; the text 'true' counts as false here, unlike in
      // upload.
      found.downloadAndShare = call.field('downloadAndShare') === true
      return changed(call.world, found)
    },
    folders: (call: Call, { id }: At) => {
      enter(call, scope, id, staff[scope])
      const selected = Number(call.query.get('selectedFolderID') ?? 0)
      return inside(call.world, scope, id, folderOf(call, scope, id, 'folderID'))
        .filter((row) => row.type === folder && row.id !== selected)
        .map((row) => view(call.world, row))
    },
    addFolder: add((call) => ({ type: folder, title: named(call) }), 'folderID'),
    renameFolder: (call: Call, { id, resource }: At & { resource: number }) => {
      enter(call, scope, id, staff[scope])
      const found = find(call, scope, resource, id)
      if (found.type !== folder) refuse(400, 'Not a folder')
      found.title = named(call)
      return changed(call.world, found)
    },
    move: (call: Call, { id, resource }: At & { resource: number }) => {
      enter(call, scope, id, staff[scope])
      const found = find(call, scope, resource, id)
      const target = folderOf(call, scope, id, 'folderID')
      // Climbs from the target to the top. With folder 5 inside folder 3, moving 3 into 5 visits
      // 5, then 3, and is refused; moving 5 to the top has a null target and skips the loop.
      // Without this check a ring of folders would never end, here or in remove.
      for (let at = target; at; at = resources(call.world).get(at)?.groupID ?? null)
        if (at === resource) refuse(400, 'A folder cannot go into itself')
      found.groupID = target
      return changed(call.world, found)
    },
    upload: add((call) => {
      const sent = call.file('file')
      const still = call.files.get('thumbnail')
      const originalFile = keep(call.world, sent)
      // A thumbnail that was sent wins; otherwise an image serves as its own, and other content
      // types get none.
      const thumbnail = still
        ? keep(call.world, still)
        : sent.type.startsWith('image/')
          ? originalFile
          : undefined
      // The size is rounded up, so 1025 bytes count as 2 KB. A duration that is absent, zero or
      // not a number is stored as undefined.
      return {
        title: call.text('title'),
        downloadAndShare: call.field('downloadAndShare') === 'true',
        file: { originalFile, thumbnail, fileSizeInKB: Math.ceil(sent.bytes.length / 1024) },
        info: { contentType: sent.type, duration: Number(call.field('duration')) || undefined },
      }
    }),
    addWebsite: add((call) => ({
      type: website,
      title: call.text('title'),
      file: { originalFile: call.note('image') || undefined },
      webInfo: { url: call.text('url') },
    })),
    addVideo: add((call) => ({
      type: video,
      title: call.text('title'),
      file: { originalFile: call.text('video'), thumbnail: call.note('thumbnail') || undefined },
      info: { duration: Number(call.field('duration')) || undefined },
    })),
  }
}

const classroom = requestsOf('classroom')
const course = requestsOf('course')
const courseOf = ({ world }: Call, id: number) => classrooms(world).need(id, 'Classroom not found').courseID

service('classroom-service', {
  'GET /v1/classroom/:id/resources/all': (call, { id }) => {
    enterClassroom(call, id)
    return resources(call.world)
      .where(({ scope, of }) => scope === 'classroom' && of === id)
      .map((row) => row.id)
  },
  'GET /v1/classroom/:id/resources/:index/:size': classroom.list,
  'DELETE /v1/classroom/:id/resources/:resource': classroom.remove,
  'PUT /v1/classroom/resources/:resource': classroom.edit,
  'GET /v1/classroom/:id/resources/folder': classroom.folders,
  'POST /v1/classroom/:id/resources/folder': classroom.addFolder,
  'PUT /v1/classroom/:id/resources/:resource/folder': classroom.renameFolder,
  'POST /v1/classroom/:id/resources/:resource/move': classroom.move,
  'POST /v2/classroom/:id/resources': classroom.upload,
  'POST /v1/classroom/:id/resources/website': classroom.addWebsite,
  'POST /v1/classroom/:id/resources/youtube': classroom.addVideo,

  'GET /v1/course/:id/resources/:index/:size': course.list,
  'DELETE /v1/course/:id/resources/:resource': course.remove,
  'PUT /v1/course/resources/:resource': course.edit,
  'GET /v1/course/:id/resources/folder': course.folders,
  'POST /v1/course/:id/resources/folder': course.addFolder,
  'PUT /v1/course/:id/resources/:resource/folder': course.renameFolder,
  'POST /v1/course/:id/resources/:resource/move': course.move,
  'POST /v1/course/:id/resources': course.upload,
  'POST /v1/course/:id/resources/website': course.addWebsite,
  'POST /v1/course/:id/resources/youtube': course.addVideo,

  'GET /v1/classroom/:id/course/resources/:index/:size': (call, { id, ...at }) => {
    // The role is checked in the classroom, so its staff can browse the course's resources without
    // a role in the course.
    enterClassroom(call, id, 'ADMIN', 'BROADCASTER')
    const of = courseOf(call, id)
    const rows = inside(call.world, 'course', of, folderOf(call, 'course', of, 'folderID'))
    return page(rows, at, (row) => view(call.world, row))
  },
  'POST /v1/classroom/:id/course/resources': (call, { id }) => {
    enterClassroom(call, id, 'ADMIN', 'BROADCASTER')
    const chosen = call.field('resources')
    if (!Array.isArray(chosen) || !chosen.length) return refuse(400, 'resources is required')
    const target = folderOf(call, 'classroom', id, 'folderID')
    // Looks up the whole list before the first copy is made, so one wrong id refuses the request
    // with nothing copied.
    const found = chosen.map((one) => find(call, 'course', Number(one), courseOf(call, id)))
    return found.map((one) => changed(call.world, copyInto(call.world, id, one, target, call.user.id)))
  },
})
