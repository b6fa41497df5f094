/*
 * Draws a title line that shows or hides its children when pressed, and tells accessibility
 * services which of the two holds.
 */
import { useState, type ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { colors, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'

/** A title that opens what belongs to it. */
export function Foldable({ title, children }: { title: string; children: ReactNode }) {
  // Starts folded, and each instance keeps its own state. Children are mounted only while it is
  // open, so whatever state they hold is lost on folding and begins afresh on the next opening.
  const [isExpanded, setIsExpanded] = useState(false)
  return (
    <View>
      <Touchable
        style={styles.line}
        pressed="shade"
        onPress={() => setIsExpanded(!isExpanded)}
        accessibilityState={{ expanded: isExpanded }}
      >
        <Text style={[text.strong, styles.title]} numberOfLines={1}>
          {title}
        </Text>
        <Icon name={isExpanded ? 'chevron-up' : 'chevron-down'} size={20} color={colors.soft} />
      </Touchable>
      {isExpanded && <View style={styles.open}>{children}</View>}
    </View>
  )
}

const styles = StyleSheet.create({
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 50,
    paddingHorizontal: space.l,
  },
  title: { flex: 1 },
  open: { backgroundColor: colors.ground },
})
