/** Where the platform's services answer when the build names no other place. */
export const defaultGateway = 'http://localhost:4000'
