/**
 * Gathers the build's names and addresses, mostly from environment variables with defaults. The
 * deep links combine two schemes with the bare and the www host, four in all; they follow
 * `webHost` even when `webUrl` is set separately.
 */
const webHost = process.env.EXPO_PUBLIC_WEB_HOST ?? 'app.example.org'

/** Names and describes the build. */
export const manifest = {
  name: 'main',
  displayName: process.env.EXPO_PUBLIC_APP_NAME ?? 'Lumio',
  appName: process.env.EXPO_PUBLIC_APP_NAME ?? 'Lumio',
  appDescription:
    process.env.EXPO_PUBLIC_APP_DESCRIPTION ??
    'Your classes, your people and your progress, wherever you learn.',
  webUrl: process.env.EXPO_PUBLIC_WEB_URL ?? `https://${webHost}`,
  package: process.env.EXPO_PUBLIC_APP_ID ?? 'org.example.client',
  showWebUrlInStartPage: true,
  deeplinkingUrls: ['https', 'http'].flatMap((type) => [
    { type, url: webHost },
    { type, url: `www.${webHost}` },
  ]),
  permissionsToAdd: [] as string[],
}
