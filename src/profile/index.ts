export { UserProfilePage } from './UserProfilePage'
