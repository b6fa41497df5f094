const preset = require('jest-expo/jest-preset')

const [babel, options] = preset.transform['\\.[jt]sx?$']

module.exports = {
  preset: 'jest-expo',
  transform: {
    ...preset.transform,
    '\\.[jt]sx?$': [babel, { ...options, plugins: [require.resolve('./tools/jestImports')] }],
  },
  // With a cold cache the first render of a file takes seconds.
  testTimeout: 60_000,
  testMatch: ['<rootDir>/{src,sandbox,tools}/**/*.test.{ts,tsx}'],
  moduleNameMapper: { '^@/(.*)$': '<rootDir>/src/$1' },
  resolver: 'react-native-worklets/jest/resolver.js',
  setupFiles: ['react-native-gesture-handler/jestSetup.js', './tools/jestSetup.js'],
}
