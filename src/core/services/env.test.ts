const variables = process.env
afterEach(() => void (process.env = variables))

/** A module as a build with such variables reads it. */
function read(path: string, set: Record<string, string>): object {
  process.env = { ...variables, ...set }
  let loaded: object = {}
  jest.isolateModules(() => void (loaded = jest.requireActual(path)))
  return loaded
}

test('a build for customers that is accepted asks nothing of the user’s own device', () => {
  const set: Record<string, string> = { EXPO_PUBLIC_GATEWAY: 'https://services.example' }
  const accept = () => read('../../../app.config', set)
  expect(accept).toThrow('needs')
  try {
    accept()
  } catch (error) {
    for (const name of String(error).match(/EXPO_PUBLIC_\w+(?=[,\s])/g)!)
      set[name] ??= 'https://outside.example'
  }
  expect(accept).not.toThrow()
  expect(JSON.stringify(read('./env', set))).not.toMatch(/127\.0\.0\.1|localhost/)
})
