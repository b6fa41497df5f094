/*
 * Draws a card with a title, a note and one button, and puts whatever the parent has picked below
 * them. It holds no state: what the button opens and what is shown as picked are both up to the
 * parent.
 */
import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Button } from '@/ui/Button'
import { colors, radius, space, text } from '@/ui/design'

interface Props {
  title: string
  note: string
  button?: string
  /**
   * Changes the kind of the button and nothing about what it does.
   */
  danger?: boolean
  /**
   * Reaches the button alone; children have to be disabled by the parent.
   */
  disabled?: boolean
  onPress(): void
  /** What was picked. */
  children?: ReactNode
}

/** A part of a form that is picked on a page of its own. */
export const PickRow = ({ title, note, button = 'Select', danger, disabled, onPress, children }: Props) => (
  <View style={styles.card}>
    <View style={styles.row}>
      <View style={styles.texts}>
        <Text style={text.strong}>{title}</Text>
        <Text style={text.note}>{note}</Text>
      </View>
      <Button
        small
        kind={danger ? 'refuse' : 'outline'}
        title={button}
        disabled={disabled}
        onPress={onPress}
      />
    </View>
    {children}
  </View>
)

const styles = StyleSheet.create({
  card: { gap: space.m, padding: space.l, borderRadius: radius.l, backgroundColor: colors.surface },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  texts: { flex: 1, gap: 2 },
})
