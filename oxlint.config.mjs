// What may import what. Each layer sees those before it, each feature also the features before it, by their index.
const layers = ['records', 'platform', 'core', 'api', 'ui']
const features = [
  'resources',
  'schedules',
  'attendance',
  'account',
  'assignments',
  'assessments',
  'messaging',
  'learningPath',
  'payments',
  'classroom',
  'college',
  'profile',
  'navigation',
  'liveclass',
  'institution',
  'courses',
]
/** Open to everybody after them, without an index between. */
const open = ['resources/offline', 'assessments/attempts/**', 'learningPath/**', 'payments/inAppTester']

const within = {
  group: ['../**'],
  message: 'Write ./file within a folder and @/folder/file elsewhere.',
}
const deviceLibraries = {
  group: [
    'expo-*',
    '!expo-image',
    '!expo-linear-gradient',
    '@react-native-community/*',
    '@react-native-async-storage/*',
    '@react-native-picker/*',
    '@react-native-firebase/*',
    '@kesha-antonov/*',
    'react-native-background-actions',
    'react-native-pdf',
    'react-native-webview',
    'react-native-blob-util',
    'react-native-pager-view',
    '@stripe/*',
  ],
  message: 'Device libraries live behind src/platform.',
}
const deviceNames = {
  name: 'react-native',
  importNames: [
    'Alert',
    'BackHandler',
    'RefreshControl',
    'PermissionsAndroid',
    'NativeModules',
    'Platform',
    'Modal',
    'Clipboard',
    'ToastAndroid',
    'Linking',
    'AppState',
    'Keyboard',
  ],
  message: 'Use the twin in src/platform or the kit’s own piece.',
}

const ownNavigation = {
  name: '@react-navigation/native',
  importNames: ['useNavigation'],
  message: 'useMoves leads to other pages.',
}

/** A request function only asks: whoever calls it publishes the reply and tells of a failure. */
const notForRequests = [
  '@/core/hubs/**',
  '@/core/common/toast',
  '@/core/services/told',
  '@/core/services/silent',
]

/** Read like this, a value stays as it was when the component or hook last ran. */
const plainSession = [
  {
    name: '@/core/user/session',
    importNames: ['getEnterprise'],
    message: 'Components and hooks read the institution with useInstitution.',
  },
  {
    name: '@/core/common/words',
    importNames: ['getLanguage'],
    message: 'Components and hooks read the words with useWords.',
  },
]

/** An old record must not take a newer one's place. */
const writtenByHand = {
  name: '@/core/kept/cache',
  importNames: [
    'saveRecord',
    'saveClassroom',
    'saveClgClassroom',
    'saveCourse',
    'saveAssignment',
    'saveOrganization',
    'saveOrganizationBank',
    'saveUserChat',
  ],
  message: 'readRecord asks for a record; what has changed is told on its hub.',
}

/** What phones' engine lacks, and nothing adds: there it ends the page. */
const lacking = {
  'no-restricted-properties': [
    'error',
    { property: 'toSorted', message: 'Phones lack it: sort a copy.' },
    ...[
      'supportedValuesOf',
      'PluralRules',
      'RelativeTimeFormat',
      'ListFormat',
      'Locale',
      'DisplayNames',
      'Segmenter',
    ].map((property) => ({ object: 'Intl', property, message: 'Phones lack it.' })),
  ],
  'no-restricted-globals': [
    'error',
    ...['crypto', 'FinalizationRegistry', 'SharedArrayBuffer', 'Atomics', 'WebAssembly'].map((name) => ({
      name,
      message: 'Phones lack it.',
    })),
  ],
}

const addresses = {
  name: '@/core/services/address',
  message: 'Addresses stand in src/api, those of uploads and downloads, too.',
}

const movesOnly = (folder) => features.includes(folder) && folder !== 'navigation'
/** The rules of one folder: which others it may import, and whether it may touch the device. */
const layer = (...of) => [rulesOf(['*.ts'], [], ...of), rulesOf(['*.tsx', 'use*.ts'], plainSession, ...of)]
const rulesOf = (files, paths, folder, allowed, isPlatform = false) => ({
  files: files.map((name) => `src/${folder}/**/${name}`),
  rules: {
    'no-restricted-imports': [
      'error',
      {
        patterns: [
          within,
          ...(allowed
            ? [
                {
                  group: [
                    '@/**',
                    ...allowed.map((name) => `!@/${name}`),
                    `!@/${folder}/**`,
                    ...(folder === 'api' ? notForRequests : []),
                  ],
                  message:
                    'Imports point up the list of layers and features in oxlint.config.mjs, and requests only ask.',
                },
              ]
            : []),
          ...(isPlatform ? [] : [deviceLibraries]),
        ],
        paths: [
          ...paths,
          ...(isPlatform ? [] : [deviceNames]),
          ...(['core', 'api'].includes(folder) ? [] : [addresses]),
          ...(movesOnly(folder) ? [ownNavigation] : []),
          ...(features.includes(folder) ? [writtenByHand] : []),
        ],
      },
    ],
  },
})

const all = (names) => names.map((name) => `${name}/**`)

export default {
  plugins: ['typescript', 'react', 'import', 'oxc', 'unicorn', 'jest'],
  jsPlugins: ['./tools/lint.mjs'],
  options: { typeAware: true },
  categories: { correctness: 'error' },
  rules: {
    'import/no-cycle': 'error',
    'app/late-code': 'error',
    'app/whole-glyphs': 'error',
    'react/rules-of-hooks': 'error',
    'react/exhaustive-deps': 'error',
    'typescript/no-floating-promises': 'error',
    'no-restricted-imports': ['error', { patterns: [within] }],
    'typescript/unbound-method': 'off',
    'typescript/no-meaningless-void-operator': 'off',
    'unicorn/no-useless-spread': 'off',
  },
  overrides: [
    ...layers.flatMap((name, at) =>
      layer(name, [...all(layers.slice(0, at)), ...(name === 'ui' ? ['images'] : [])], name === 'platform'),
    ),
    ...features.flatMap((name, at) => {
      const before = features.slice(0, at)
      const opened = open.filter((path) => before.includes(path.split('/')[0]))
      return layer(name, [...all(layers), 'images', ...before, ...opened])
    }),
    ...layer('root'),
    { files: ['src/**'], excludeFiles: ['**/*.web.*'], rules: lacking },
    {
      files: ['**/*.test.ts', '**/*.test.tsx'],
      rules: { 'no-restricted-imports': ['error', { patterns: [within] }] },
    },
    { files: ['sandbox/**', 'tools/**'], rules: { 'no-restricted-imports': 'off', 'app/late-code': 'off' } },
    // `lazyScreen` asks again for a page.
    { files: ['src/**/routes.ts', 'src/ui/gallery/sections.ts'], rules: { 'app/late-code': 'off' } },
  ],
}
