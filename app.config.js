/** @type {import('expo/config').ExpoConfig} */
module.exports = {
  name: process.env.EXPO_PUBLIC_APP_NAME ?? 'Lumio',
  slug: 'client',
  scheme: 'client',
  version: '1.0.0',
  platforms: ['ios', 'android', 'web'],
  web: { bundler: 'metro', output: 'single' },
  // A video goes on in a small window when the app is left.
  plugins: [['expo-video', { supportsPictureInPicture: true }]],
  android: {
    package: process.env.EXPO_PUBLIC_APP_ID ?? 'org.example.client',
    permissions: ['READ_MEDIA_AUDIO', 'READ_MEDIA_IMAGES', 'READ_MEDIA_VIDEO', 'CAMERA', 'RECORD_AUDIO'].map(
      (name) => `android.permission.${name}`,
    ),
  },
  ios: {
    bundleIdentifier: process.env.EXPO_PUBLIC_APP_ID ?? 'org.example.client',
    supportsTablet: true,
    // Without these texts iOS ends the app when it asks.
    infoPlist: {
      NSCameraUsageDescription: 'To take photos for chats, assignments and assessments.',
      NSMicrophoneUsageDescription: 'To record voice messages and spoken answers.',
      NSPhotoLibraryUsageDescription: 'To send and hand in photos of your library.',
    },
  },
}
