const name = process.env.EXPO_PUBLIC_APP_NAME ?? 'Lumio'
const icon = `./src/images/img/icon${name === 'Veltrane' ? '-veltrane' : ''}.png`
const webHost = process.env.EXPO_PUBLIC_WEB_HOST ?? 'app.example.org'
// Links to these open the app.
const hosts = [webHost, `www.${webHost}`]

/** @type {import('expo/config').ExpoConfig} */
module.exports = {
  name,
  icon,
  slug: 'client',
  scheme: 'client',
  version: '1.0.0',
  platforms: ['ios', 'android', 'web'],
  web: { bundler: 'metro', output: 'single' },
  plugins: [
    // A video goes on in a small window when the app is left.
    ['expo-video', { supportsPictureInPicture: true }],
    // Android draws only the shape of this picture.
    ['expo-notifications', { icon: './src/images/notification.png', color: '#2a9d8f' }],
  ],
  android: {
    adaptiveIcon: { foregroundImage: icon, backgroundColor: '#2a9d8f' },
    intentFilters: [
      {
        action: 'VIEW',
        autoVerify: true,
        category: ['BROWSABLE', 'DEFAULT'],
        data: hosts.flatMap((host) => ['https', 'http'].map((scheme) => ({ scheme, host }))),
      },
    ],
    package: process.env.EXPO_PUBLIC_APP_ID ?? 'org.example.client',
    permissions: [
      'READ_MEDIA_AUDIO',
      'READ_MEDIA_IMAGES',
      'READ_MEDIA_VIDEO',
      'CAMERA',
      'RECORD_AUDIO',
      // Live classes: the headset, and the sharing of the screen.
      'BLUETOOTH_CONNECT',
      'MODIFY_AUDIO_SETTINGS',
      'FOREGROUND_SERVICE',
      'FOREGROUND_SERVICE_MEDIA_PROJECTION',
    ].map((name) => `android.permission.${name}`),
  },
  ios: {
    bundleIdentifier: process.env.EXPO_PUBLIC_APP_ID ?? 'org.example.client',
    supportsTablet: true,
    associatedDomains: hosts.map((host) => `applinks:${host}`),
    // Without these texts iOS ends the app when it asks.
    infoPlist: {
      NSCameraUsageDescription:
        'To be seen in live classes, and to take photos for chats, assignments and assessments.',
      NSMicrophoneUsageDescription:
        'To be heard in live classes, and to record voice messages and spoken answers.',
      NSPhotoLibraryUsageDescription: 'To send and hand in photos of your library.',
    },
  },
}
