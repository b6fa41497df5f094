/*
 * Draws one pressable row of a list to choose from: a title, a labelled value beneath it and an
 * arrow at the end. It knows nothing of what it stands for, so the caller supplies the texts and
 * handles the press.
 */
import { StyleSheet, Text, View } from 'react-native'
import { colors, radius, shadow, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'

/**
 * Without questions, or with 0, the badge is left out; with 12 it reads 'Questions 12'.
 */
interface Props {
  title: string
  label: string
  /**
   * Follows the label on the same line, in darker and heavier type. The two share a single line,
   * so a long value is cut off.
   */
  value: string | number
  /** How many questions would be copied. */
  questions?: number
  onPress(): void
}

/** An assessment, or a course that has some, among which the author chooses. */
export const ChoiceRow = ({ title, label, value, questions = 0, onPress }: Props) => (
  <Touchable style={styles.row} pressed="shade" onPress={onPress}>
    <View style={styles.texts}>
      <View style={styles.head}>
        <Text style={[text.strong, styles.title]} numberOfLines={1}>
          {title}
        </Text>
        {questions > 0 && (
          <View style={styles.questions}>
            <Icon name="list-circle-outline" size={16} color="#fff" />
            <Text style={styles.count}>
              Questions <Text style={styles.bold}>{questions}</Text>
            </Text>
          </View>
        )}
      </View>
      <Text style={text.small} numberOfLines={1}>
        {label} <Text style={styles.value}>{value}</Text>
      </Text>
    </View>
    <Icon name="chevron-forward" size={20} color={colors.faint} />
  </Touchable>
)

/**
 * The flex of texts fills the row and keeps the arrow at the right edge. The flex of title does
 * the same within head, so a long title is cut short instead of pushing the badge out.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    minHeight: 64,
    paddingVertical: space.s,
    paddingLeft: space.m,
    paddingRight: space.s,
    borderLeftWidth: 4,
    borderLeftColor: colors.primary,
    borderRadius: radius.s,
    backgroundColor: colors.surface,
    ...shadow.card,
  },
  texts: { flex: 1, gap: 2 },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  title: { flex: 1 },
  value: { fontWeight: '600', color: colors.ink },
  questions: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 3,
    paddingHorizontal: space.s,
    paddingVertical: 2,
    borderRadius: radius.s,
    backgroundColor: colors.accent,
  },
  count: { fontSize: 13, lineHeight: 18, color: '#fff' },
  bold: { fontWeight: '700' },
})
