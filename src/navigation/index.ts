export { CourseTile } from './cards/CourseTile'
export { categoryList } from './explore/SuggestedCourses'
export type { HomePage } from './home/homeTabs'
export { Grid } from './lists/Grid'
