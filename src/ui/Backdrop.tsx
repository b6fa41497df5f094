import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native'
import { colors } from './design'
import { Touchable } from './Touchable'

/** Dims the page under a dialog. A tap closes it, but neither the keyboard nor a screen reader ever lands here. */
export const Backdrop = ({ onPress, style }: { onPress?: () => void; style?: StyleProp<ViewStyle> }) => (
  <Touchable
    style={[styles.dim, style]}
    pressed="none"
    onPress={onPress}
    accessible={false}
    tabIndex={-1}
    aria-hidden
    testID="backdrop"
  />
)

const styles = StyleSheet.create({
  dim: { ...StyleSheet.absoluteFill, backgroundColor: colors.scrim },
})
