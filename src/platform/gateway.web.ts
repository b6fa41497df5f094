/**
 * A page served by the sandbox talks to where it came from, so that each test has an institution of its own;
 * the development server's page talks to the sandbox beside it.
 */
export const defaultGateway = __DEV__ ? 'http://localhost:4000' : window.location.origin
