import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native'
import { variables } from '@/core/common/theme'

/** The spinner of the whole app. */
export function CircularLoader({ color = variables.primaryColor, ...rest }: ActivityIndicatorProps) {
  return <ActivityIndicator accessibilityLabel="Loading" {...rest} color={color} />
}
