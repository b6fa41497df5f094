import { covered } from '@/core/services/covered'
import { somethingWrong } from '@/core/services/failure'
import { CommonActions, type NavigationState, type PartialState } from '@react-navigation/native'
import { getChatUserInfoApi } from '@/api/personalChat'
import { canEditProfile } from '@/core/user/profileRights'
import { auth, getActiveClassroomID, getActiveCourseID, inThisSession, user } from '@/core/user/session'
import { showToast } from '@/core/common/toast'
import type { PersonalChatRecord } from '@/records/chat'
import type { PushData } from '@/records/push'
import { goTo, navigationRef, openInstead, push } from '@/ui/navigation/moves'
import { isWorking, makeRoom } from '@/ui/navigation/reach'
import type { AppNavigation } from '@/ui/navigation/routes'
import { routeOf, type Place, type Step } from './routeOf'

const app = navigationRef as unknown as AppNavigation

const openPages = () => navigationRef.getRootState()!.routes
const inFront = () => openPages().at(-1)!

const here = (): Place => ({
  page: inFront().name,
  userId: user.id!,
  tutorProfile: !!user.tutorProfile,
  canEditProfile: canEditProfile(user, auth),
  activeClassroomID: getActiveClassroomID(),
  activeCourseID: getActiveCourseID(),
})

/** Turns to a tab of the page in front, however deep its tabs lie. */
function showTab(name: string, params: object) {
  let state: NavigationState | PartialState<NavigationState> | undefined = inFront().state
  while (state && !state.routeNames?.includes(name)) state = state.routes[state.index ?? 0]?.state
  if (state?.key) navigationRef.dispatch({ ...CommonActions.navigate(name, params), target: state.key })
}

function goHome() {
  if (!isWorking()) goTo(app, 'Drawer')
}

const opening = () => (isWorking() ? push : goTo)

function take(step: Step) {
  if (step[0] === 'home') return goHome()
  if (step[0] === 'tab') return showTab(step[1], step[2])
  const [how, name, params] = step
  if (how === 'push') push(app, name as 'Classroom', params as never)
  else opening()(app, name as 'Certifications', params as never)
}

/** Whoever takes an assessment stays in it, also while a photo or a file is open over it. */
function isHeldByAssessment(): boolean {
  const isOpen = openPages().some(({ name }) => name === 'ParticipateAssessment')
  if (isOpen) showToast('Please submit your assessment')
  return isOpen
}

function openChat({ id: chatID, userInfo = {}, unseenMessages: messageCount = 0 }: PersonalChatRecord) {
  // It may have been opened while the server was looking for the chat.
  if (isHeldByAssessment()) return
  const chat = { chatID, userInfo, messageCount }
  const { name, key } = inFront()
  if (name === 'ChatSingleView') return openInstead(app, [key], 'ChatSingleView', chat)
  if (name === 'PersonalChats') return push(app, 'ChatSingleView', chat)
  if (user.tutorProfile && name !== 'CoursesAndClassrooms') goHome()
  opening()(app, 'PersonalChats', { singleViewProps: chat })
}

async function toChatWith(userId: string) {
  const open = inThisSession(openChat)
  const say = inThisSession(showToast)
  try {
    open(await covered(getChatUserInfoApi(userId)))
  } catch {
    say(somethingWrong)
  }
}

/** Opens the page that a tapped notification is about. */
export function managePushNotificationData(data: PushData) {
  if (isHeldByAssessment()) return
  makeRoom()
  if (data.type === 'user_chat_message') {
    if (data.user_id) void toChatWith(data.user_id)
    return
  }
  routeOf(data, here()).forEach(take)
}
