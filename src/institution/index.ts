export { ProgramListItem } from './ProgramListItem'
