export { Grid } from '@/navigation/lists/Grid'
