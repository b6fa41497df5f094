/*
 * Serves the profile pages: pictures, contacts, address, education, work, notes on students,
 * parent details, and the lookups that fill their forms. Changes to a person's own data go through
 * edited, which refuses a locked profile, and removing or updating an existing row also goes
 * through own, which checks whose it is. educationIn and workIn turn input into checked ids and
 * days, the rows go into the world's tables, and the view functions add the names to the ids on
 * the way out. Reading another student's notes or parent details goes through needStaff in the
 * staff routes.
 */
import type { Call } from '../kernel/call'
import { keep } from '../kernel/files'
import { matches, page } from '../kernel/paging'
import { tell } from '../kernel/realtime'
import { refuse } from '../kernel/refusal'
import { service } from '../kernel/router'
import type { Table } from '../kernel/table'
import type { World } from '../kernel/world'
import { people, type Person } from '../seed/people'
import { countries, states } from '../seed/places'
import {
  addresses,
  boards,
  contacts,
  designations,
  education,
  institutions,
  notes,
  studies,
  towns,
  work,
  type Contact,
  type Education,
  type Note,
  type Work,
} from '../seed/profiles'
import { tutorReviews } from '../seed/tutorReviews'
import { addressOf, placeOf } from '../shared/address'
import { file, roleOf, viewUser } from '../shared/people'

/**
 * Roles, as roleOf gives them, that may still change their own profile when it is locked.
 */
const editors = ['ADMIN', 'OWNER', 'PRINCIPAL']

/** Only the office changes a locked profile. */
function edited({ world, user }: Call): Person {
  // Gives back the caller's own Person object and not a copy, so what changePicture and the
  // address route assign to it changes the person directly.
  return user.profileLocked && !editors.includes(roleOf(world, user))
    ? refuse(403, 'Your profile is locked')
    : user
}

/** The caller's own entry. */
function own<T extends { id: number; user: number }>(call: Call, rows: Table<T>, id: number): T {
  // The checks run in a fixed order: a missing row is refused first, then a locked profile, then a
  // row that belongs to somebody else. Callers can change or delete what they get back without
  // checking again.
  const row = rows.need(id, 'Not found')
  return row.user === edited(call).id ? row : refuse(403, 'Access denied')
}

// Contacts and the address

const viewContact = ({ id, country, contact, privacy }: Contact) => {
  // An email address is stored without a country, so nothing is found and the spread adds no
  // country key at all.
  const found = countries.find((one) => one.id === country)
  return {
    id,
    contact,
    privacy,
    ...(found && { country: { id: found.id, code: found.code, country: found.name } }),
  }
}
const contactsOf = (world: World, user: number) => {
  // Phones and emails share one table, and only the country tells them apart: a row with one is a
  // phone, a row without one is an email.
  const all = contacts(world).where((row) => row.user === user)
  return {
    phones: all.filter(({ country }) => country).map(viewContact),
    emails: all.filter(({ country }) => !country).map(viewContact),
  }
}

/**
 * Shared by the contact route and the address form. The values arrive unchecked, which is why they
 * are typed unknown and converted here.
 */
function addPhone(call: Call, phone: { country?: unknown; phone?: unknown }) {
  // Number accepts an id as a number or as text. Anything that is no number becomes NaN, which
  // equals no id, and is refused as an unknown country.
  const country = countries.find(({ id }) => id === Number(phone.country)) ?? refuse(400, 'Unknown country')
  const number = String(phone.phone)
  // Only digits pass, so a missing number, which String turns into "undefined", is refused too.
  // For +91 the length has to be exactly ten: 98450 is refused there but accepted for a country
  // with another code.
  if (!/^\d+$/.test(number) || (country.code === '+91' && number.length !== 10))
    refuse(400, 'Invalid phone number')
  // edited runs while the new row is being put together, so a locked profile is refused before add
  // is reached.
  const id = call.world.newId()
  return viewContact(
    contacts(call.world).add({ id, user: edited(call).id, country: country.id, contact: number, privacy: 1 }),
  )
}

// Education and work

const nameOf = (world: World, id: number) => {
  // Refuses an unknown institution, so educationIn and workIn also use it to check an id before it
  // is stored.
  const { name } = institutions(world).need(id, 'Organisation not found')
  return { id, name }
}
const viewEducation =
  (world: World) =>
  ({ id, school, course, university, joinDate, passOut }: Education) => ({
    id,
    organization: nameOf(world, school),
    course,
    university,
    joinDate,
    passOut,
  })

/**
 * Takes the world first and returns the function for a row, so that it fits map as well as a
 * single entry. Only the town is stored; placeOf finds the state and country that go with it. The
 * stored town id is renamed to at because placeOf returns a town of its own.
 */
function viewWork(world: World) {
  return ({ id, company, designation, town: at, join, left }: Work) => {
    const { town, state, country } = placeOf(world, at)
    return {
      id,
      organization: nameOf(world, company),
      designation,
      join,
      left,
      location: {
        data: { country: country.name, state: state.name, town: town.name },
        ref: { country: country.id, state: state.id, town: town.id },
      },
    }
  }
}

/**
 * Takes a day only in the form 2024-06-01. 2024-6-1 is refused, because month and day need two
 * digits each.
 */
const day = (call: Call, name: string) =>
  /^\d{4}-\d\d-\d\d$/.test(call.text(name)) ? call.text(name) : refuse(400, `${name} has to be a day`)
/**
 * The end may be left out, which gives null. If it is filled in, it has to pass the same check as
 * the first day.
 */
const lastDay = (call: Call, name: string) => (call.note(name) ? day(call, name) : null)

/** What a form and JSON both hold: a form writes ids as text. */
function educationIn(call: Call) {
  // Number makes the text "12" from a form and the number 12 from JSON the same id, and nameOf
  // refuses one that does not exist.
  return {
    school: nameOf(call.world, Number(call.field('organization'))).id,
    course: call.text('course'),
    university: call.text('university'),
    joinDate: day(call, 'joinDate'),
    passOut: lastDay(call, 'passOut'),
  }
}
/**
 * Returns a fixed set of fields without id or user, so spreading or assigning the result cannot
 * give a row to somebody else.
 */
function workIn(call: Call) {
  return {
    company: nameOf(call.world, Number(call.field('organization'))).id,
    designation: call.text('designation'),
    town: placeOf(call.world, Number(call.field('town'))).town.id,
    join: day(call, 'join'),
    left: lastDay(call, 'left'),
  }
}

/**
 * The id is the place in the full list plus one, taken before the names that do not match are
 * dropped. If only the third name matches, its id is still 3. Putting a new name anywhere but at
 * the end would change the ids of those after it.
 */
const found = (call: Call, names: readonly string[]) =>
  names.flatMap((name, at) => (matches(call.text('name'), name) ? [{ id: at + 1, name }] : []))
/**
 * Unlike found, this searches stored rows, so institutions added by users turn up here under the
 * ids they were given.
 */
const foundInstitutions = (call: Call, kind: string) =>
  institutions(call.world)
    .where((one) => one.kind === kind && matches(call.text('name'), one.name))
    .map(({ id, name }) => ({ id, name }))

// Notes

const viewNote = ({ id, title, message, privacy, time }: Note) => ({ id, title, message, privacy, time })

/** Notes are for those who teach or run the institution. */
function needStaff({ world, user }: Call) {
  // A tutor passes whatever their role, and so does anybody whose role is not USER. Only a USER
  // without a tutor profile is refused.
  if (!user.tutorProfile && roleOf(world, user) === 'USER') refuse(403, 'Access denied')
}
/**
 * Sorts before paging, so that the first page holds the newest notes and not just a sorted slice
 * of the table.
 */
const notesOf = ({ world }: Call, student: number, at: { index: number; size: number }) =>
  page(
    notes(world)
      .where((note) => note.student === student)
      .toSorted((a, b) => b.time.localeCompare(a.time)),
    at,
    viewNote,
  )

// Parents

function parentsOf(world: World, student: number) {
  // Looked up first so that an unknown student gives 404, and because the mother's last name is
  // taken from it. The father is the first person whose children include the student, or undefined
  // if there is none; his number loses its first three characters, the length of +91. The mother's
  // number is 94480 and the student id padded to five digits: student 42 gives 9448000042.
  const child = people(world).need(student, 'Student not found')
  const parent = people(world).find(({ children }) => !!children?.includes(student))
  return {
    father: parent
      ? {
          id: parent.id,
          name: `${parent.firstName} ${parent.lastName}`,
          occupation: 'Architect',
          email: parent.username,
          phone: { countryCode: '+91', phone: parent.phone?.slice(3) },
          enableNotification: true,
          enableParentLogin: true,
        }
      : undefined,
    mother: {
      id: 0,
      name: `Sunita ${child.lastName}`,
      occupation: 'Pharmacist',
      phone: { countryCode: '+91', phone: `94480${String(student).padStart(5, '0')}` },
      enableNotification: false,
      enableParentLogin: false,
    },
  }
}

function viewProfile(world: World, person: Person) {
  const given = tutorReviews(world).where(({ tutor }) => tutor === person.id)
  // The average is rounded to the nearest half star by doubling, rounding and halving. Stars of 4,
  // 4 and 5 average 4.33, which doubles to 8.67, rounds to 9 and gives 4.5. Without reviews the
  // result is 0, which avoids a division by zero.
  const sum = given.reduce((all, { stars }) => all + stars, 0)
  const { id, firstName, lastName, username, phone, profileLocked = false, tutorProfile = false } = person
  return {
    userId: id,
    firstName,
    lastName,
    username,
    phone,
    profileLocked,
    profilePic: file(person.picture),
    coverPhoto: file(person.cover),
    stars: given.length ? Math.round((sum / given.length) * 2) / 2 : 0,
    ratedUsers: given.length,
    tutor: tutorProfile,
  }
}

/**
 * The type lets a caller pass only the two picture fields. The change is made before tell runs, so
 * the view sent to the person already has the new picture.
 */
function changePicture(call: Call, change: Pick<Partial<Person>, 'picture' | 'cover'>) {
  const person = Object.assign(edited(call), change)
  tell(call.world, [person.id], 'user_profile', (viewer) => viewUser(call.world, viewer))
}

service('user-service', {
  'POST /v1/users/:me/profile-pic': (call) => {
    const picture = keep(call.world, call.file('profilePic', 'image/'))
    changePicture(call, { picture })
    return file(picture)
  },
  'DELETE /v1/users/:me/profile-pic': (call) => {
    // The key has to be there even though its value is undefined: Object.assign copies it and so
    // clears the picture, while an empty object would change nothing.
    changePicture(call, { picture: undefined })
    return { message: 'Profile picture removed successfully' }
  },
  'POST /v1/users/:me/cover-photo': (call) => {
    const cover = keep(call.world, call.file('coverPhoto', 'image/'))
    changePicture(call, { cover })
    return file(cover)
  },
  'DELETE /v1/users/:me/cover-photo': (call) => {
    changePicture(call, { cover: undefined })
    return { message: 'Cover photo removed successfully' }
  },

  'GET /v1/users/:me/enterprise/{enterprise}/about/contact': ({ world, user }) => contactsOf(world, user.id),
  'GET /v1/users/about/contact-phone/check': ({ world, user }) => ({
    phoneExistOrNot: !!user.phone || contactsOf(world, user.id).phones.length > 0,
  }),
  'POST /v1/users/:me/enterprise/{enterprise}/about/contact-mail': (call) => {
    const contact = call.text('mail')
    // Asks for text, an @ and a dot with something after it, all without spaces. The row is then
    // stored without a country, which is what makes contactsOf list it as an email.
    if (!/^\S+@\S+\.\S+$/.test(contact)) refuse(400, 'Invalid email')
    const id = call.world.newId()
    return viewContact(contacts(call.world).add({ id, user: edited(call).id, contact, privacy: 1 }))
  },
  'POST /v1/users/:me/enterprise/{enterprise}/about/contact-phone': (call) =>
    addPhone(call, { country: call.field('country'), phone: call.field('phone') }),
  'DELETE /v1/users/:me/about/contact-mail/:id': (call, { id }) => {
    contacts(call.world).delete(own(call, contacts(call.world), id).id)
    return { message: 'Deleted successfully' }
  },
  'DELETE /v1/users/:me/about/contact-phone/:id': (call, { id }) => {
    contacts(call.world).delete(own(call, contacts(call.world), id).id)
    return { message: 'Deleted successfully' }
  },

  'GET /v1/users/:me/enterprise/{enterprise}/about/address': ({ world, user }) => ({
    permanentAddress: addressOf(world, user.id),
    currentAddress: null,
  }),
  'PUT /v2/enterprise/{enterprise}/users/about/address/permanent-address': (call) => {
    const person = edited(call)
    // The town is looked up before the phone is added, so a town that is refused leaves no new
    // phone behind.
    const { town } = placeOf(call.world, Number(call.field('town')))
    // The phone is optional here. If there is one, it becomes a contact of its own through
    // addPhone and is not part of the address row.
    const phone = call.field('phone') as Record<string, unknown> | null
    if (phone) addPhone(call, phone)
    // The person's id serves as the row's id, so an address needs no separate user field.
    addresses(call.world).add({
      id: person.id,
      town: town.id,
      streetAddress: call.text('streetAddress'),
      postCode: call.text('postCode'),
    })
    person.noAddress = false
    return addressOf(call.world, person.id)
  },
  'GET /v1/users/:me/search/country-code': () =>
    countries.map(({ id, name, code }) => ({ id, country: name, code })),
  'GET /v1/country/all': () => countries.map(({ id, name }) => ({ id, name })),
  'GET /v1/country/:country/state/all': (_call, { country }) =>
    states.flatMap((state) => (state.country === country ? { id: state.id, name: state.name } : [])),
  'POST /v1/users/:me/search/town/:state': (call, { state }) =>
    towns(call.world)
      .where((town) => town.state === state && matches(call.text('name'), town.name))
      .map(({ id, name }) => ({ id, name })),
  'POST /v1/users/:me/town': (call) => {
    // Both ids have to fit: an existing state sent with another country's id gives 404. Number is
    // needed because a form sends them as text.
    const state = states.find(
      ({ id, country }) => id === Number(call.field('state')) && country === Number(call.field('country')),
    )
    if (!state) return refuse(404, 'State not found')
    const town = towns(call.world).add({ id: call.world.newId(), name: call.text('town'), state: state.id })
    return { id: town.id, town: town.name }
  },

  'GET /v1/users/:me/about/education': ({ world, user }) =>
    education(world)
      .where((entry) => entry.user === user.id)
      .map(viewEducation(world)),
  'POST /v1/users/:me/about/education': (call) => {
    // educationIn can refuse while the entry is being put together, so a bad form adds nothing.
    // The update route is alike: Object.assign gets its arguments first, and a refusal leaves the
    // old entry as it was.
    const entry = { id: call.world.newId(), user: edited(call).id, ...educationIn(call) }
    return viewEducation(call.world)(education(call.world).add(entry))
  },
  'PUT /v1/users/:me/about/education/:id': (call, { id }) =>
    viewEducation(call.world)(Object.assign(own(call, education(call.world), id), educationIn(call))),
  'DELETE /v1/users/:me/about/education/:id': (call, { id }) => {
    education(call.world).delete(own(call, education(call.world), id).id)
    return { message: 'Deleted successfully' }
  },
  'GET /v1/users/:me/about/work': ({ world, user }) =>
    work(world)
      .where((entry) => entry.user === user.id)
      .map(viewWork(world)),
  'POST /v1/users/:me/about/work': (call) => {
    // As with education, the locked profile and the form are checked before add is reached.
    const entry = { id: call.world.newId(), user: edited(call).id, ...workIn(call) }
    return viewWork(call.world)(work(call.world).add(entry))
  },
  'PUT /v1/users/:me/about/work/:id': (call, { id }) =>
    viewWork(call.world)(Object.assign(own(call, work(call.world), id), workIn(call))),
  'DELETE /v1/users/:me/about/work/:id': (call, { id }) => {
    work(call.world).delete(own(call, work(call.world), id).id)
    return { message: 'Deleted successfully' }
  },
  'POST /v1/users/:me/search/schools': (call) => foundInstitutions(call, 'school'),
  'POST /v1/users/:me/search/work-places': (call) => foundInstitutions(call, 'company'),
  'POST /v1/users/:me/search/courses': (call) => found(call, studies),
  'POST /v1/users/:me/search/university': (call) => found(call, boards),
  'POST /v1/users/:me/search/designation': (call) => found(call, designations),
  'POST /v1/users/:me/organization/add': (call) => {
    placeOf(call.world, Number(call.field('city')))
    const types = call.field('organizationType')
    // Only a list that holds the number 1 makes a school: [1, 3] does, while [3], the text "1" or
    // a missing field makes a company. The kind decides which of the two searches finds it later.
    const kind = Array.isArray(types) && types.includes(1) ? 'school' : 'company'
    const id = call.world.newId()
    institutions(call.world).add({ id, name: call.text('organizationName'), kind })
    return { id }
  },

  'GET /v1/enterprise/{enterprise}/people/:id': ({ world }, { id }) =>
    viewProfile(world, people(world).need(id, 'User Not Found')),
  'GET /v1/users/:me/friends/:other/about/contact': ({ world }, { other }) => contactsOf(world, other),
  'GET /v1/users/:me/friends/:other/about/address': ({ world }, { other }) => ({
    permanentAddress: addressOf(world, other),
  }),
  'GET /v1/users/:me/friends/:other/about/education': ({ world }, { other }) =>
    education(world)
      .where(({ user }) => user === other)
      .map(viewEducation(world)),
  'GET /v1/users/:me/friends/:other/about/work': ({ world }, { other }) =>
    work(world)
      .where(({ user }) => user === other)
      .map(viewWork(world)),

  'GET /v1/profile/about/notes/:index/:size': (call, at) => notesOf(call, call.user.id, at),
  'GET /v1/enterprise/student/:student/about/notes/:index/:size': (call, { student, ...at }) => {
    needStaff(call)
    return notesOf(call, student, at)
  },
  'POST /v1/enterprise/{enterprise}/student/:student/about/notes': (call, { student }) => {
    needStaff(call)
    const { world } = call
    // Without this check a note could be stored for a student who does not exist.
    people(world).need(student, 'Student not found')
    // Number lets the text "1" from a form through as 1. Other values, such as 2 or NaN, are
    // refused before the note is stored.
    const privacy = Number(call.field('privacy'))
    if (privacy !== 0 && privacy !== 1) refuse(400, 'privacy has to be 0 or 1')
    const [title, message] = [call.text('title'), call.text('message')]
    return viewNote(
      notes(world).add({ id: world.newId(), student, title, message, privacy, time: world.time() }),
    )
  },
  'DELETE /v1/enterprise/student/about/notes/:id': (call, { id }) => {
    needStaff(call)
    // need gives 404 for an unknown note, so delete only gets an id that exists.
    notes(call.world).delete(notes(call.world).need(id, 'Note not found').id)
    return { message: 'Deleted successfully' }
  },

  'GET /v1/enterprise/{enterprise}/about/parent-details': ({ world, user }) => parentsOf(world, user.id),
  'GET /v1/enterprise/{enterprise}/student/:student/about/parent-details': (call, { student }) => {
    needStaff(call)
    return parentsOf(call.world, student)
  },
})
