/*
 * Folds a course's questions in two levels: the heading opens the list, and each question opens
 * its own answer. Both levels use the same Fold row, which holds no state and only draws what it
 * is told. An empty list would leave a heading with nothing under it, so the caller checks the
 * length first.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import type { Id } from '@/records/common'
import type { CourseRecord } from '@/records/course'
import { colors, space, text, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'
import { Section } from './Section'

/** The questions about a course that fold open, each with its answer. */
export function FaqDetails({ course: { faq = [] } }: { course: CourseRecord }) {
  // The list starts folded.
  const [isOpen, setIsOpen] = useState(false)
  // Ids of the questions whose answers are open. Several can be open at once.
  const [answers, setAnswers] = useState<readonly Id[]>([])
  const toggle = () => {
    setIsOpen(!isOpen)
    // Forgets the open answers on both opening and closing, so the list unfolds with every answer
    // shut.
    setAnswers([])
  }
  // Builds a new array each time, as React needs one to notice the change. With [1, 2] open,
  // pressing 2 gives [1] and pressing 3 gives [1, 2, 3].
  const press = (id: Id) =>
    setAnswers(answers.includes(id) ? answers.filter((one) => one !== id) : [...answers, id])
  return (
    <Section>
      <Fold label="Frequently Asked Questions" isOpen={isOpen} onPress={toggle} />
      {isOpen &&
        faq.map(({ id, question, answer }) => (
          <View key={id} style={styles.entry}>
            <Fold label={question} isOpen={answers.includes(id)} onPress={() => press(id)} />
            {answers.includes(id) && <Text style={text.body}>{answer}</Text>}
          </View>
        ))}
    </Section>
  )
}

/**
 * The expanded state is given to screen readers too, since the chevron alone tells them nothing.
 */
const Fold = ({ label, isOpen, onPress }: { label: string; isOpen: boolean; onPress(): void }) => (
  <Touchable style={styles.row} onPress={onPress} accessibilityState={{ expanded: isOpen }}>
    <Text style={[text.strong, styles.label]}>{label}</Text>
    <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={20} color={colors.accent} />
  </Touchable>
)

const styles = StyleSheet.create({
  entry: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.line, paddingTop: space.s },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m, minHeight: touch },
  label: { flex: 1 },
})
