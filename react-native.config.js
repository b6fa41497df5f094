const android = { platforms: { ios: null } }
const none = { platforms: { ios: null, android: null } }
// Only iPhones need the messaging service's own package, and only builds that name its file can start it.
const messaging = process.env.GOOGLE_SERVICES_PLIST ? { platforms: { android: null } } : none

module.exports = {
  dependencies: {
    'react-native-background-actions': android,
    '@react-native-firebase/app': messaging,
    '@react-native-firebase/messaging': messaging,
  },
}
