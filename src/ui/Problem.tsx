import { StyleSheet, Text, type StyleProp, type TextStyle } from 'react-native'
import { colors, text } from './design'
import { useMessageRef } from './firstMessage'
import { useAnnounced } from './useAnnounced'

interface Props {
  /** Nothing is drawn without it. */
  children?: string | null
  numberOfLines?: number
  style?: StyleProp<TextStyle>
}

/** What is wrong, in red, and read out as soon as it appears. */
export function Problem({ children, numberOfLines, style }: Props) {
  useAnnounced(children ?? undefined)
  const problem = useMessageRef(!!children)
  if (!children) return null
  return (
    <Text
      ref={problem}
      style={[styles.text, style]}
      numberOfLines={numberOfLines}
      accessibilityRole="alert"
      accessibilityLiveRegion="polite"
    >
      {children}
    </Text>
  )
}

const styles = StyleSheet.create({ text: { ...text.small, color: colors.danger } })
