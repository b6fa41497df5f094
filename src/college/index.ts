export { ProgramListItem } from './departments/ProgramListItem'
export { ClgClassrooms } from './sections/ClgClassrooms'
