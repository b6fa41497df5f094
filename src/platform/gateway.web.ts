/**
 * A page served by the sandbox talks to where it came from, the development server's to the sandbox beside it:
 * either way each host name has an institution of its own.
 */
export const defaultGateway = __DEV__ ? `http://${window.location.hostname}:4000` : window.location.origin
