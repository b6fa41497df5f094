import { StatusBar } from 'react-native'
import { variables } from '@/core/common/theme'

/** White signs in the phone's status bar. Pages reach up behind it, and their headers leave it its room. */
export const AppStatusBar = ({ backgroundColor }: { backgroundColor?: string }) => (
  <StatusBar backgroundColor={backgroundColor || variables.primaryColor} barStyle="light-content" />
)
