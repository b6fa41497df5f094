export { WhereToRouteDialog } from './create/WhereToRouteDialog'
