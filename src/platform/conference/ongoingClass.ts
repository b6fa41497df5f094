import { arriving } from '@/platform/arriving'

const notice = {
  taskName: 'OngoingClass',
  taskDesc: 'Tap to return to the class',
  taskIcon: { name: 'notification_icon', type: 'drawable' },
  foregroundServiceType: ['microphone' as const, 'camera' as const],
}

// Android ends the app when its service is stopped before it has shown its notice: one step after the other.
let last: Promise<unknown> = Promise.resolve()
const inTurn = (step: () => Promise<unknown>) => void (last = last.then(step).catch(() => undefined))

const actions = async () => (await arriving(() => import('react-native-background-actions'))).default

/** Keeps a class going on Android while the app is in the background; a notice says so all the while. */
export const JitsiMeetAndroidModule = {
  launchOngoingConferenceService(classroom?: string) {
    if (process.env.EXPO_OS !== 'android') return
    inTurn(async () => {
      const service = await actions()
      await new Promise<void>((shown, refused) => {
        const run = () => {
          shown()
          return new Promise<void>(() => undefined)
        }
        const taskTitle = classroom ? `${classroom} is live` : 'Live class'
        service.start(run, { ...notice, taskTitle }).catch(refused)
        // Android shows none when the app has been left meanwhile.
        setTimeout(shown, 10_000)
      })
    })
  },
  abortOngoingConferenceService() {
    if (process.env.EXPO_OS !== 'android') return
    inTurn(async () => (await actions()).stop())
  },
}
