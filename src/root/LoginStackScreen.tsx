import { signedOutRoutes } from './routes'
import { stackOf } from './stack'

/** What a visitor can open. Only the policies carry a header of the navigator. */
export const LoginStackScreen = stackOf(signedOutRoutes, 'StartPage', (name) => name === 'PrivacyPolicy')
