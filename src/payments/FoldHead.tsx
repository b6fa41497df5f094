import type { ReactNode } from 'react'
import { StyleSheet, Text } from 'react-native'
import { colors, space, text, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'

interface Props {
  title: string
  isOpen: boolean
  onToggle(): void
  /** A mark before the chevron. */
  children?: ReactNode
}

/** The name of a fee, which opens and closes what belongs to it. */
export const FoldHead = ({ title, isOpen, onToggle, children }: Props) => (
  <Touchable style={styles.head} pressed="shade" onPress={onToggle} accessibilityState={{ expanded: isOpen }}>
    <Text style={[text.strong, styles.title]}>{title}</Text>
    {children}
    <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={20} color={colors.accent} />
  </Touchable>
)

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: space.s, minHeight: touch + 4 },
  title: { flex: 1 },
})
