/** @type {import('expo/config').ExpoConfig} */
module.exports = {
  name: process.env.EXPO_PUBLIC_APP_NAME ?? 'Lumio',
  slug: 'client',
  scheme: 'client',
  version: '1.0.0',
  platforms: ['ios', 'android', 'web'],
  web: { bundler: 'metro', output: 'single' },
  android: {
    package: process.env.EXPO_PUBLIC_APP_ID ?? 'org.example.client',
    permissions: ['AUDIO', 'IMAGES', 'VIDEO'].map((kind) => `android.permission.READ_MEDIA_${kind}`),
  },
  ios: { bundleIdentifier: process.env.EXPO_PUBLIC_APP_ID ?? 'org.example.client', supportsTablet: true },
}
