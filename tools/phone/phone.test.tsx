import { spawn, type ChildProcess } from 'node:child_process'
import { StackActions } from '@react-navigation/native'
import { act, configure, fireEvent, render, screen } from '@testing-library/react-native'
import { queryClient } from '@/core/kept/cache'
import { navigationRef } from '@/ui/navigation/moves'
import { signedInRoutes } from '@/root/routes'
import { fetchFrom } from './modules'
import { App } from '@/root/App'

jest.mock('@stripe/stripe-react-native', () => ({
  StripeProvider: require('./modules').NativeView,
}))
jest.mock('expo-application', () => ({ applicationId: 'org.example.client' }))
jest.mock('expo-notifications', () => ({
  ...jest.requireActual('expo-notifications'),
  getLastNotificationResponse: () => null,
}))
jest.mock('expo-video', () => {
  const { NativeView, usePlayer } = require('./modules')
  return { VideoView: NativeView, useVideoPlayer: usePlayer }
})
jest.mock('expo-audio', () => ({
  useAudioPlayer: require('./modules').usePlayer,
  setAudioModeAsync: async () => undefined,
}))
jest.mock('react-native-blob-util', () => ({
  fs: {
    dirs: { DocumentDir: '/documents', CacheDir: '/cache' },
    exists: async () => false,
    mkdir: async () => undefined,
  },
}))
jest.mock('react-native-webview', () => ({ WebView: require('./modules').NativeView }))
jest.mock('react-native-pdf', () => require('./modules').NativeView)

configure({ asyncUtilTimeout: 20_000 })

const pages: [string, object | undefined, string | RegExp][] = [
  ['Classroom', { classroom: 501 }, 'Algebra'],
  ['Course', { course: 401 }, 'Students'],
  ['CreateAssignment', { classroomId: 501 }, 'Create'],
  ['PdfFileViewer', { title: 'worksheet.pdf', path: 'http://localhost/worksheet.pdf' }, 'worksheet.pdf'],
  ['MusicPlayer', { title: 'A song', uri: 'http://localhost/song.mp3' }, 'A song'],
  ['Settings', undefined, 'Login & Security'],
]

const routes: Record<string, { load(): Promise<unknown> }> = signedInRoutes

const port = 20_000 + (process.pid % 20_000)
let sandbox: ChildProcess
beforeAll(async () => {
  sandbox = spawn(process.execPath, ['--import', 'tsx', 'sandbox/main.ts'], {
    env: { ...process.env, PORT: String(port) },
  })
  await new Promise((ready) => sandbox.stdout!.once('data', ready))
  global.fetch = fetchFrom(port) as typeof fetch
  // Read for the first time, the whole app takes long.
  await Promise.all([...pages.map(([name]) => name), 'Drawer'].map((name) => routes[name]!.load()))
}, 240_000)
afterAll(() => {
  queryClient.clear()
  sandbox.kill()
})

const press = async (name: string | RegExp) => fireEvent.press(await screen.findByRole('button', { name }))

test('phones sign in, and open every kind of page', async () => {
  for (const kind of ['warn', 'debug'] as const) jest.spyOn(console, kind).mockImplementation(() => undefined)
  render(<App />)
  await press('LOG IN')
  fireEvent.press(await screen.findByText('Login using email'))
  fireEvent.changeText(await screen.findByPlaceholderText('Email'), 'arjun.menon@greenridge.example')
  fireEvent.changeText(screen.getByPlaceholderText('Password'), 'sandbox1')
  fireEvent.press(screen.getAllByRole('button', { name: 'LOG IN' }).at(-1)!)
  await screen.findAllByRole('button', { name: 'Menu' })

  for (const [name, params, shown] of pages) {
    act(() => navigationRef.dispatch(StackActions.push(name, params)))
    expect((await screen.findAllByText(shown)).length).toBeGreaterThan(0)
    act(() => navigationRef.dispatch(StackActions.popToTop()))
  }
})
