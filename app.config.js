const withPhoneDetails = require('./tools/phoneDetails')

const name = process.env.EXPO_PUBLIC_APP_NAME ?? 'Lumio'
const edition = name === 'Veltrane' ? '-veltrane' : ''
const icon = `./src/images/img/icon${edition}.png`
// As in src/core/common/theme.ts.
const colour = edition ? '#3d5a98' : '#2a9d8f'
const id = process.env.EXPO_PUBLIC_APP_ID ?? 'org.example.client'
// The stores take each only once.
const build = Number(process.env.BUILD_NUMBER ?? 1)
const webHost = process.env.EXPO_PUBLIC_WEB_HOST ?? 'app.example.org'
// Links to these open the app.
const hosts = [webHost, `www.${webHost}`]

// The messaging project's own files. A build without them gets no notifications from outside on Android, and on an
// iPhone only those that are sent to Apple's token.
const { GOOGLE_SERVICES_FILE: androidMessaging, GOOGLE_SERVICES_PLIST: iosMessaging } = process.env
if (iosMessaging && !androidMessaging)
  throw new Error('GOOGLE_SERVICES_PLIST needs GOOGLE_SERVICES_FILE, too')

/** @type {import('expo/config').ExpoConfig} */
module.exports = {
  name,
  icon,
  slug: 'client',
  // Of its own for each edition: a bank's page leads back to the app by it.
  scheme: id,
  version: '1.0.0',
  primaryColor: colour,
  platforms: ['ios', 'android', 'web'],
  web: { bundler: 'metro', output: 'single', favicon: icon },
  plugins: [
    ['expo-splash-screen', { image: `./src/images/splash${edition}.png`, imageWidth: 120 }],
    // A video goes on in a small window when the app is left.
    ['expo-video', { supportsPictureInPicture: true }],
    // Android draws only the shape of this picture.
    [
      'expo-notifications',
      {
        icon: './src/images/notification.png',
        color: colour,
        // The one that the app makes, for messages that name none.
        defaultChannel: 'in-app-notification-channel-id',
      },
    ],
    // Keeps the secrets out of Android's backups: another device can't decrypt them.
    ['expo-secure-store', { faceIDPermission: false }],
    // Downloads go on when the system ends the app.
    '@kesha-antonov/react-native-background-downloader',
    withPhoneDetails,
    [
      'expo-build-properties',
      {
        ios: {
          // Apps that are built with Xcode 27 don't start without scenes.
          enableSceneSupport: true,
          ...(iosMessaging ? { useFrameworks: 'dynamic' } : {}),
        },
      },
    ],
    ...(iosMessaging ? ['@react-native-firebase/app', '@react-native-firebase/messaging'] : []),
  ],
  android: {
    // Launchers cut off a third of its width.
    adaptiveIcon: { foregroundImage: `./src/images/adaptive${edition}.png`, backgroundColor: colour },
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        category: ['BROWSABLE', 'DEFAULT'],
        data: hosts.flatMap((host) => ['https', 'http'].map((scheme) => ({ scheme, host }))),
      },
    ],
    package: id,
    versionCode: build,
    googleServicesFile: androidMessaging,
    permissions: [
      'CAMERA',
      'RECORD_AUDIO',
      // Downloads go on in the background.
      'REQUEST_IGNORE_BATTERY_OPTIMIZATIONS',
      // Live classes: the headset, before and since Android 12, and the sharing of the screen.
      'BLUETOOTH',
      'BLUETOOTH_CONNECT',
      'MODIFY_AUDIO_SETTINGS',
      'FOREGROUND_SERVICE',
      'FOREGROUND_SERVICE_MEDIA_PROJECTION',
      'FOREGROUND_SERVICE_MICROPHONE',
      'FOREGROUND_SERVICE_CAMERA',
    ].map((name) => `android.permission.${name}`),
    // Packages ask for them, for what the app doesn't do: to count steps, and to draw over other apps.
    blockedPermissions: ['ACTIVITY_RECOGNITION', 'SYSTEM_ALERT_WINDOW'].map(
      (name) => `android.permission.${name}`,
    ),
  },
  ios: {
    bundleIdentifier: id,
    buildNumber: String(build),
    googleServicesFile: iosMessaging,
    supportsTablet: true,
    associatedDomains: hosts.map((host) => `applinks:${host}`),
    infoPlist: {
      // The order gateway offers those payment apps of which it may ask whether they are there.
      LSApplicationQueriesSchemes: ['tez', 'phonepe', 'paytmmp'],
      // Without these texts iOS ends the app when it asks.
      NSCameraUsageDescription:
        'To be seen in live classes, and to take photos for chats, assignments and assessments.',
      NSMicrophoneUsageDescription:
        'To be heard in live classes, and to record voice messages and spoken answers.',
      NSPhotoLibraryUsageDescription: 'To send and hand in photos of your library.',
      // The share sheet offers it for every picture.
      NSPhotoLibraryAddUsageDescription: 'To save pictures from the app to your library.',
      NSMotionUsageDescription: 'To turn photos the way you hold the device.',
    },
  },
}
