/*
 * Draws the questions as entries that unfold on a tap, or a large tile for adding the first one
 * when there are none. Which entries are open is decided here, while the one selected for deletion
 * belongs to the caller and comes back as a prop. A tap therefore has two meanings, depending on
 * whether something is selected.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { sameId } from '@/core/common/ids'
import type { Id } from '@/records/common'
import type { CourseFaqRecord } from '@/records/coursePage'
import { colors, radius, space, text, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'

interface Props {
  faqs: readonly CourseFaqRecord[]
  /** The one that can be deleted now. */
  selected?: Id
  /** For those who may delete: a long press selects an entry, the next tap on any of them ends that. */
  onSelect?(id: Id | undefined): void
  onDelete(id: Id): void
  onAdd(): void
}

export function FaqList({ faqs, selected, onSelect, onDelete, onAdd }: Props) {
  // Several entries can be open at once. The ids last only as long as this component, so
  // everything is folded again after the caller has shown its form in between.
  const [open, setOpen] = useState<readonly Id[]>([])
  if (!faqs.length) {
    return (
      <Touchable style={styles.tile} pressed="shade" onPress={onAdd} accessibilityLabel="Add FAQ">
        <Icon name="add" size={80} color={colors.edge} />
        <Text style={text.strong}>Add FAQ</Text>
      </Touchable>
    )
  }
  // With entry 3 selected, a tap on entry 5 only ends the selection; the next tap on 5 opens it.
  // Testing against undefined, not for truth, lets an id of 0 count as selected.
  function press(id: Id) {
    if (selected !== undefined) onSelect?.(undefined)
    else setOpen(open.includes(id) ? open.filter((one) => one !== id) : [...open, id])
  }
  return (
    <>
      {faqs.map(({ id, question, answer }) => {
        const isOpen = open.includes(id)
        // A selected entry changes its background and trades the chevron for a bin, which is a
        // separate button beside the question. Unfolding is independent, so an open entry stays
        // open when it is selected.
        const isSelected = selected !== undefined && sameId(id, selected)
        // Without onSelect neither the long press nor its hint is set, so nobody is told of an
        // action they don't have.
        return (
          <View key={id} style={[styles.entry, isSelected && styles.selected]}>
            <View style={styles.row}>
              <Touchable
                style={styles.question}
                onPress={() => press(id)}
                onLongPress={onSelect && (() => onSelect(id))}
                accessibilityState={{ expanded: isOpen, selected: isSelected }}
                accessibilityHint={onSelect && 'Hold it to delete it'}
              >
                <Text style={[text.strong, styles.words, isSelected && styles.white]}>{question}</Text>
                {!isSelected && (
                  <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={20} color={colors.accent} />
                )}
              </Touchable>
              {isSelected && (
                <Touchable style={styles.trash} onPress={() => onDelete(id)} accessibilityLabel="Delete FAQ">
                  <Icon name="trash" color="#fff" />
                </Touchable>
              )}
            </View>
            {isOpen && <Text style={[text.body, styles.answer]}>{answer}</Text>}
          </View>
        )
      })}
    </>
  )
}

const styles = StyleSheet.create({
  tile: {
    flexGrow: 1,
    minHeight: 240,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.s,
    borderRadius: radius.l,
    backgroundColor: colors.ground,
  },
  entry: { padding: space.s, borderRadius: radius.m, backgroundColor: colors.ground },
  selected: { backgroundColor: colors.accent },
  row: { flexDirection: 'row' },
  question: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: touch,
    paddingHorizontal: space.s,
  },
  words: { flex: 1 },
  white: { color: '#fff' },
  trash: { width: touch, minHeight: touch, alignItems: 'center', justifyContent: 'center' },
  answer: { marginTop: space.xs, padding: space.m, borderRadius: radius.s, backgroundColor: colors.surface },
})
