/**
 * Leaves the package's default export unknown, so importers must cast it.
 */
declare module '@lyno/lib-jitsi-meet/lib-jitsi-meet.min.js' {
  const library: unknown
  export default library
}
