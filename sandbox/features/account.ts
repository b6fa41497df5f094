import type { Call } from '../kernel/call'
import { checkCode, sendCode } from '../kernel/codes'
import { members } from '../kernel/members'
import { tell } from '../kernel/realtime'
import { refuse } from '../kernel/refusal'
import { service } from '../kernel/router'
import { issue, ownerOf, revoke, revokeAll } from '../kernel/tokens'
import { people, type Person } from '../seed/people'
import { viewUser } from '../shared/people'

const session = ({ world }: Call, person: Person) => ({
  message: 'Ok',
  auth: { id: person.id, token: issue(world, person) },
  user: viewUser(world, person),
})

function mail(text: string): string {
  const address = text.trim().toLowerCase()
  return /^\S+@\S+\.\S+$/.test(address) ? address : refuse(400, 'Invalid email')
}

const invalidNumber = (): never => refuse(400, 'Invalid phone number', { details: '[Invalid number]' })

/** The calling code and the national number, joined as people type them in at the login. */
function phone(given: unknown): string {
  const { countryCode, phone: number } = (given ?? {}) as { countryCode?: string; phone?: string }
  const whole = typeof given === 'string' ? given : `${countryCode}${number}`
  return /^\+\d{8,15}$/.test(whole) ? whole : invalidNumber()
}

function birthday(call: Call): string {
  const date = call.text('birthDate')
  const past = /^\d{4}-\d\d-\d\d$/.test(date) && call.when(date) < call.world.now()
  return past ? date : refuse(400, 'Invalid birth date')
}

function goodPassword(text: string): string {
  return text.length >= 6 ? text : refuse(400, 'Password must be at least 6 characters long')
}

const byMail = ({ world }: Call, address: string) =>
  people(world).find(({ username }) => username === address)
const byPhone = ({ world }: Call, number: string) => people(world).find((person) => person.phone === number)

function free(call: Call, { username, phone: number }: Partial<Person>) {
  if (username && byMail(call, username)) refuse(400, 'Email Already taken')
  if (number && byPhone(call, number)) refuse(400, 'Phone Already taken')
}

function signIn(call: Call, person: Person | undefined) {
  if (!person) refuse(400, 'User Not Found')
  if (person.password !== call.text('password')) refuse(400, 'Incorrect Password')
  return session(call, person)
}

function signUp(call: Call, login: Partial<Person>) {
  free(call, login)
  const names = { firstName: call.text('firstName').trim(), lastName: call.text('lastName').trim() }
  const secret = goodPassword(call.text('password'))
  checkCode(call.world, 'sign-up', (login.username ?? login.phone)!, call.text('otp'))
  const id = call.world.newId()
  return session(call, people(call.world).add({ id, ...names, ...login, password: secret, role: 'USER' }))
}

const sent = { message: 'OTP sent successfully' }

function sendReset(call: Call, person: Person | undefined, to: string) {
  if (!person) refuse(400, 'User Not Found')
  sendCode(call.world, 'password reset', to)
  return sent
}

function verifyReset(call: Call, to: string, code: string) {
  checkCode(call.world, 'password reset', to, code, { keep: true })
  return { message: 'OTP Verified' }
}

function reset(call: Call, person: Person | undefined, to: string) {
  if (!person) refuse(400, 'User Not Found')
  const secret = goodPassword(call.text('password'))
  checkCode(call.world, 'password reset', to, call.text('otp'))
  person.password = secret
  return { message: 'Password updated successfully' }
}

function tellUser({ world, user }: Call) {
  tell(world, [user.id], 'user_profile', (viewer) => viewUser(world, viewer))
}

function change(call: Call, fields: Partial<Person>) {
  Object.assign(call.user, fields)
  tellUser(call)
  return { message: 'Updated successfully' }
}

service('user-service', {
  'POST /public/v1/enterprise/{enterprise}/login/email': (call) =>
    signIn(call, byMail(call, mail(call.text('username')))),
  'POST /public/v1/enterprise/{enterprise}/login/phone': (call) =>
    signIn(call, byPhone(call, phone(call.text('phone')))),
  'GET /v1/users/:any/refreshToken': ({ world, user }) => ({
    id: user.id,
    token: issue(world, user),
  }),
  'GET /v1/users/student/:child/token': (call, { child }) => {
    const person = call.user.children?.includes(child) ? people(call.world).get(child) : undefined
    return person ? session(call, person) : refuse(404, 'Child Not Found')
  },

  'GET /public/v1/enterprise/{enterprise}/users/email/{email}': (call, { email }) => ({
    userNameExist: !!byMail(call, mail(email)),
  }),
  'POST /public/v1/enterprise/{enterprise}/users/phone/exist': (call) => ({
    PhoneNumberExist: !!byPhone(call, phone(call.text('phone'))),
  }),
  'POST /public/v1/enterprise/{enterprise}/signup/email/otp': (call) => {
    const username = mail(call.text('email'))
    free(call, { username })
    sendCode(call.world, 'sign-up', username)
    return sent
  },
  'POST /public/v2/enterprise/{enterprise}/signup/phone/otp': (call) => {
    const number = phone(call.body)
    free(call, { phone: number })
    sendCode(call.world, 'sign-up', number)
    return sent
  },
  'POST /public/v1/enterprise/{enterprise}/signup/email': (call) =>
    signUp(call, { username: mail(call.text('email')) }),
  'POST /public/v2/enterprise/{enterprise}/signup/phone': (call) =>
    signUp(call, { phone: phone(call.field('phone')) }),

  'GET /public/v1/enterprise/{enterprise}/users/reset-password/mail/{email}': (call, { email }) =>
    sendReset(call, byMail(call, mail(email)), mail(email)),
  'POST /public/v2/enterprise/{enterprise}/users/reset-password/phone/otp': (call) =>
    sendReset(call, byPhone(call, phone(call.body)), phone(call.body)),
  'GET /public/v1/users/reset-password/mail/{email}/otp/{otp}/verify': (call, { email, otp }) =>
    verifyReset(call, mail(email), otp),
  'POST /public/v2/users/reset-password/phone/otp/{otp}/verify': (call, { otp }) =>
    verifyReset(call, phone(call.body), otp),
  'POST /public/v1/enterprise/{enterprise}/users/reset-password/mail': (call) => {
    const address = mail(call.text('username'))
    return reset(call, byMail(call, address), address)
  },
  'POST /public/v2/enterprise/{enterprise}/users/reset-password/phone': (call) => {
    const number = phone(call.field('phone'))
    return reset(call, byPhone(call, number), number)
  },

  'GET /v1/users/:me/enterprise/{enterprise}': ({ world, user }) => viewUser(world, user),
  'POST /v1/users/:me/currency': (call) => {
    const currency = call.field('currency')
    if (typeof currency === 'string') call.user.currency = currency
    return { message: 'Ok' }
  },
  'PUT /v1/users': (call) =>
    change(call, {
      firstName: call.text('firstName').trim(),
      lastName: call.text('lastName').trim(),
      birthDate: birthday(call),
      gender: call.note('gender'),
    }),

  'POST /v1/password/verify': (call) => ({ passwordExist: call.user.password === call.text('password') }),
  'PUT /v1/users/password': (call) => {
    if (Number(call.field('id')) !== call.user.id) refuse(403, 'Access denied')
    if (call.text('oldPassword') !== call.user.password) refuse(400, 'Incorrect Password')
    call.user.password = goodPassword(call.text('newPassword'))
    return { message: 'Password updated successfully' }
  },

  'GET /v1/enterprise/{enterprise}/users/:me/login/email/{email}/otp': (call, { email }) => {
    free(call, { username: mail(email) })
    sendCode(call.world, 'login e-mail', mail(email))
    return sent
  },
  'POST /v1/users/:me/login/email': (call) => {
    const username = mail(call.text('mail'))
    free(call, { username })
    checkCode(call.world, 'login e-mail', username, call.text('otp'))
    return change(call, { username })
  },
  'POST /v2/enterprise/{enterprise}/login/phone/otp': (call) => {
    free(call, { phone: phone(call.body) })
    sendCode(call.world, 'login phone', phone(call.body))
    return sent
  },
  'POST /v2/login/phone': (call) => {
    const number = phone(call.field('phone'))
    free(call, { phone: number })
    checkCode(call.world, 'login phone', number, call.text('otp'))
    return change(call, { phone: number })
  },

  'DELETE /v1/users/account/{password}': ({ world, user }, { password }) => {
    if (password !== user.password) refuse(400, 'Incorrect Password')
    for (const scope of ['course', 'classroom'] as const) {
      for (const member of members(world).of(scope, user.id)) members(world).remove(member)
    }
    revokeAll(world, user.id)
    people(world).delete(user.id)
    return { message: 'Account deleted successfully' }
  },
})

service('jwt-auth-service', {
  'GET /v1/users/:any/logout/{token}': ({ world, user }, { token }) => {
    const owner = ownerOf(world, token)
    if (owner && owner !== user) refuse(403, 'Access denied')
    revoke(world, token)
    return { message: 'Ok' }
  },
})
