import { mayInInstitution } from '@/core/user/rights'
import { sameId } from '@/core/common/ids'
import { getEnterprise, isSignedIn, user } from '@/core/user/session'
import { showToast } from '@/core/common/toast'
import { navigationRef, push } from '@/ui/navigation/moves'
import { makeRoom } from '@/ui/navigation/reach'

export type LinkKind = 'batch' | 'course' | 'classroom' | 'user' | 'myProfile' | 'forgotPassword'

const kinds: [text: string, kind: LinkKind][] = [
  ['batches', 'batch'],
  ['course', 'course'],
  ['classroom', 'classroom'],
  ['user', 'user'],
  ['my-profile', 'myProfile'],
  ['forgotpwd', 'forgotPassword'],
]

const withoutScheme = (link: string) => link.replace(/^.*:\/\//gm, '')
const fragmentOf = (link: string) => (link.includes('#') ? link.slice(link.indexOf('#')) : link)

export const kindOf = (link: string): LinkKind | undefined =>
  kinds.find(([text]) => fragmentOf(withoutScheme(link)).includes(text))?.[1]

/** The digits of the part from "#" on: a host may have digits of its own, and so may what others put behind "?". */
export const idOf = (link: string): string =>
  fragmentOf(withoutScheme(link))
    .replace(/[?&].*$/, '')
    .replace(/\D/g, '')

function uniqueNameOf(link: string): string | undefined {
  const [, name] = fragmentOf(withoutScheme(link)).split('/').slice(1)
  if (!name) return undefined
  const text = name.replace(/[?&].*$/, '')
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}

const pleaseLogin = () => showToast('Please login and try again')
const features = () => getEnterprise().features ?? {}
const open: typeof push extends (navigation: never, ...rest: infer A) => void
  ? (...rest: A) => void
  : never = (...rest) => {
  makeRoom()
  push(navigationRef, ...rest)
}

export function navigateToCourse(link: string) {
  const byName = fragmentOf(link).includes('/courses/')
  const courseUName = byName ? uniqueNameOf(link) : undefined
  const course = byName ? undefined : idOf(link)
  if (!courseUName && !course) return
  const which = courseUName ? { courseUName } : { course }
  if (isSignedIn()) open('Course', which)
  else if (features().disableCourseEnquiryBeforeLogin) pleaseLogin()
  else open('CourseInfo', which)
}

export function navigateToClassroom(link: string) {
  const classroom = idOf(link)
  if (!isSignedIn()) pleaseLogin()
  else if (classroom) open('Classroom', { classroom })
}

export function navigateToProfile(link: string) {
  const id = idOf(link)
  if (!isSignedIn()) return pleaseLogin()
  if (!id) return
  if (sameId(id, user.id)) return navigateToMyProfile()
  const isStaff = mayInInstitution(user, 'run')
  if (isStaff || !features().disableProfileNavigation) open('UserProfilePublicView', { user: id })
}

export function navigateToMyProfile() {
  if (!isSignedIn()) pleaseLogin()
  else if (user.tutorProfile) open('UserProfile')
}

export function navigateToForgotPassword() {
  if (isSignedIn()) open('Security', { type: 'password' })
  else open('ForgotPassword')
}

/** What is tested is the state at the moment of following, also for a link that started the app. */
function follow(kind: LinkKind, link: string) {
  switch (kind) {
    case 'batch':
      return navigateToCourse(link.replace('batches', 'courses'))
    case 'course':
      return features().enableCollegeHierarchy
        ? navigateToClassroom(link.replace('course', 'classroom'))
        : navigateToCourse(link)
    case 'classroom':
      return navigateToClassroom(link)
    case 'user':
      return navigateToProfile(link)
    case 'myProfile':
      return navigateToMyProfile()
    case 'forgotPassword':
      return navigateToForgotPassword()
  }
}

const slots = ['classroom', 'course', 'user', 'myProfile', 'forgotPassword'] as const
const waiting = new Map<(typeof slots)[number], { kind: LinkKind; link: string }>()

/** Follows a web link, or keeps it until the navigator stands; the newest of each kind counts. */
export function handleOpenURL({ url }: { url: string }) {
  const link = withoutScheme(url)
  const kind = kindOf(link)
  if (!kind) return
  if (navigationRef.isReady()) follow(kind, link)
  else waiting.set(kind === 'batch' ? 'classroom' : kind, { kind, link })
}

export function followWaitingLinks() {
  if (!navigationRef.isReady()) return
  for (const slot of slots) {
    const held = waiting.get(slot)
    waiting.delete(slot)
    if (held) follow(held.kind, held.link)
  }
}
