/** A browser has no installed application: the build says what it stands for. */
export const appVersion = process.env.EXPO_PUBLIC_APP_VERSION ?? '1.0.0'
export const applicationId = process.env.EXPO_PUBLIC_APP_ID ?? 'org.example.client'
