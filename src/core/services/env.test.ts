/**
 * Loads modules under chosen environment variables and checks that neither a customer build nor a
 * sandbox reached by number points at the device itself.
 */
const variables = process.env
afterEach(() => void (process.env = variables))

/** A module as a build with such variables reads it. */
function read(path: string, set: Record<string, string>): object {
  process.env = { ...variables, ...set }
  let loaded: object = {}
  // Addresses are worked out once, on loading, so each read needs a fresh module registry.
  jest.isolateModules(() => void (loaded = jest.requireActual(path)))
  return loaded
}

test('a build for customers that is accepted asks nothing of the user’s own device', () => {
  const set: Record<string, string> = {
    NODE_ENV: 'production',
    EXPO_PUBLIC_GATEWAY: 'https://services.example',
  }
  const accept = () => read('../../../tools/customers', set)
  expect(accept).toThrow('needs')
  try {
    accept()
  } catch (error) {
    // The refusal itself names the variables to fill in; those already set keep their value.
    for (const name of String(error).match(/EXPO_PUBLIC_\w+(?=[,\s])/g)!)
      set[name] ??= 'https://outside.example'
  }
  expect(accept).not.toThrow()
  expect(JSON.stringify(read('./env', set))).not.toMatch(/127\.0\.0\.1|localhost/)
})

test('a phone in the same network needs no more than the address of the sandbox', () => {
  const set = { NODE_ENV: 'development', EXPO_PUBLIC_GATEWAY: 'http://192.168.1.5:4000' }
  expect(() => read('../../../tools/customers', set)).not.toThrow()
  expect(JSON.stringify(read('./env', set))).not.toMatch(/127\.0\.0\.1|localhost/)
})
