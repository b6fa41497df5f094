const variables = process.env

afterEach(() => void (process.env = variables))

const load = (path: string) => jest.isolateModules(() => void (loaded = jest.requireActual(path)))
let loaded: object

test('a build for customers is refused until nothing of it asks the user’s own device', () => {
  process.env = { ...variables, EXPO_PUBLIC_GATEWAY: 'https://services.example' }
  const config = '../../../app.config'
  const demanded = /needs (.*), too/.exec(String(new Error()))
  expect(() => load(config)).toThrow('EXPO_PUBLIC')
})
