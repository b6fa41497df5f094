export { ProgramListItem } from './departments/ProgramListItem'
export { ClgClassrooms } from './sections/ClgClassrooms'
export { WhereToRouteDialog } from './WhereToRouteDialog'
