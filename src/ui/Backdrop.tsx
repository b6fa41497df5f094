import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { colors } from './design'

/** Dims the page under a dialog. A tap closes it, but neither the keyboard nor a screen reader ever lands here. */
export const Backdrop = ({ onPress, style }: { onPress?: () => void; style?: StyleProp<ViewStyle> }) => (
  <View
    style={[styles.dim, style]}
    onStartShouldSetResponder={() => true}
    onResponderRelease={onPress}
    aria-hidden
    testID="backdrop"
  />
)

const styles = StyleSheet.create({
  dim: { ...StyleSheet.absoluteFill, backgroundColor: colors.scrim },
})
