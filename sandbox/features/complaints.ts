/*
 * Serves complaints and the conversations under them, plus a short list of the enterprise and its
 * organisations. A complaint is stored together with its first message; later messages are pushed
 * onto that stored record, and closing sets a field on it. Lists start from what the caller may
 * see, and the routes for a single complaint look it up under the same rule. Read state is a list
 * of user ids on each message, from which unread counts are worked out per request.
 */
import type { Call } from '../kernel/call'
import { page } from '../kernel/paging'
import { refuse } from '../kernel/refusal'
import { service } from '../kernel/router'
import { complaints, type Complaint, type ComplaintMessage } from '../seed/complaints'
import { organizations } from '../seed/organizations'
import { enterprise } from '../seed/enterprise'
import { attachedFiles } from '../shared/attachedFiles'
import { nameOf, roleOf, viewPerson } from '../shared/people'

const staffRoles = ['OWNER', 'ADMIN', 'COUNCILOR']
const isStaff = ({ world, user }: Call) => staffRoles.includes(roleOf(world, user))

/**
 * The list of readers stays on the server; the caller learns just whether their own id is in it.
 */
const viewMessage = ({ user }: Call, { sender, readBy, ...message }: ComplaintMessage) => ({
  ...message,
  senderID: sender,
  read: readBy.includes(user.id),
})

const unread = ({ user }: Call, { messages }: Complaint) =>
  messages.filter(({ readBy }) => !readBy.includes(user.id)).length

/**
 * Takes the call first and the complaint second, so that view(call) can be handed to page as the
 * mapper.
 */
const view = (call: Call) => (complaint: Complaint) => {
  // The last update is the closing time, else the time of the last message, else that of the
  // complaint. Raised at 09:00, answered at 10:00 and closed at 11:00, it shows 11:00.
  const { id, subject, user, time, closed, messages } = complaint
  return {
    id,
    subject,
    time,
    status: closed ? 1 : 0,
    lastUpdatedOn: closed?.time ?? messages.at(-1)?.time ?? time,
    complaintedUser: viewPerson(call.world, user),
    closedUserID: closed?.user,
    closerUserName: closed && nameOf(call.world, closed.user),
    unreadMsgs: unread(call, complaint),
  }
}

/**
 * Compares times as text, so the order holds as long as their text sorts by time.
 */
const newest = (a: Complaint, b: Complaint) => b.time.localeCompare(a.time)

/** Staff of an organisation answer only what went to it. */
const answers = (call: Call, { organization }: Complaint) =>
  isStaff(call) && (!call.user.organizationID || organization === call.user.organizationID)

/**
 * Authors see their own complaints whatever their role. Staff without an organizationID also see
 * those addressed to no organisation.
 */
const maySee = (call: Call, complaint: Complaint) =>
  complaint.user === call.user.id || answers(call, complaint)

const seenBy = (call: Call) =>
  complaints(call.world)
    .where((complaint) => maySee(call, complaint))
    .toSorted(newest)

function find(call: Call, id: number): Complaint {
  const complaint = complaints(call.world).need(id, 'Complaint not found')
  return maySee(call, complaint) ? complaint : refuse(403, 'Access denied')
}

/**
 * The sender starts out in readBy, so nobody's own message counts as unread for them.
 */
const written = (call: Call): ComplaintMessage => ({
  id: call.world.newId(),
  sender: call.user.id,
  message: call.text('message'),
  time: call.world.time(),
  attachments: attachedFiles(call),
  readBy: [call.user.id],
})

service('settings-service', {
  'GET /v1/enterprise/{enterprise}/complaints/:index/:size': (call, at) =>
    page(
      seenBy(call).filter(({ user }) => user === call.user.id),
      at,
      view(call),
    ),
  'GET /v1/enterprise/{enterprise}/complaints/admin/:closed/:index/:size': (call, { closed, ...at }) => {
    // Without this check other users would get an empty page instead of a refusal.
    if (!isStaff(call)) refuse(403, 'Access denied')
    // Filtered by answers again, because seenBy also lets through complaints the staff member
    // raised but may not answer. A closed value of 1 lists closed ones, any other value open ones.
    return page(
      seenBy(call).filter((complaint) => answers(call, complaint) && !!complaint.closed === (closed === 1)),
      at,
      view(call),
    )
  },
  'GET /v1/enterprise/{enterprise}/complaints/unseen': (call) => ({
    count: seenBy(call).reduce((sum, complaint) => sum + unread(call, complaint), 0),
  }),
  'POST /v1/enterprise/{enterprise}/complaints': (call) => {
    const { world, user } = call
    // A missing or zero organizationID becomes undefined, which means the complaint went to no
    // organisation.
    const organization = Number(call.query.get('organizationID') ?? 0) || undefined
    if (organization) organizations(world).need(organization, 'Organization not found')
    const complaint = complaints(world).add({
      id: world.newId(),
      subject: call.text('subject'),
      user: user.id,
      organization,
      time: world.time(),
      messages: [written(call)],
    })
    return view(call)(complaint)
  },
  'GET /v1/complaints/:id/message': (call, { id }) => ({
    body: find(call, id).messages.map((message) => viewMessage(call, message)),
  }),
  'GET /v1/complaints/:id/message/seen': (call, { id }) => {
    // The check before the push keeps an id from being listed twice when the route is called
    // again.
    for (const { readBy } of find(call, id).messages)
      if (!readBy.includes(call.user.id)) readBy.push(call.user.id)
    return { message: 'Messages set as seen successfully' }
  },
  'POST /v1/complaints/:id/message': (call, { id }) => {
    const complaint = find(call, id)
    if (complaint.closed) refuse(400, 'The complaint is closed')
    const message = written(call)
    complaint.messages.push(message)
    return viewMessage(call, message)
  },
  'PUT /v1/complaints/:id': (call, { id }) => {
    const complaint = find(call, id)
    // find also admits the author, so closing needs this second, narrower check.
    if (!answers(call, complaint)) refuse(403, 'Access denied')
    complaint.closed = { user: call.user.id, time: call.world.time() }
    return view(call)(complaint)
  },
})

service('classroom-service', {
  'GET /v1/enterprise/{enterprise}/leave/platform': ({ world }) => [
    { id: enterprise.enterpriseID, name: enterprise.name, organization: false },
    ...[...organizations(world).values()].map(({ id, name }) => ({ id, name, organization: true })),
  ],
})
