export { CourseTile } from './cards/CourseTile'
export { categoryList } from './explore/SuggestedCourses'
export { Grid } from './lists/Grid'
