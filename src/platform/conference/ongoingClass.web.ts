/**
 * Offers the web the same two calls, which do nothing.
 */
export const JitsiMeetAndroidModule = {
  launchOngoingConferenceService: (_classroom?: string) => undefined,
  abortOngoingConferenceService: () => undefined,
}
