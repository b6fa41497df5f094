export { UserProfilePage } from './own/UserProfilePage'
