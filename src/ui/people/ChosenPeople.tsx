/*
 * Draws the people chosen so far as a title above one sideways scrolling row of chips, each with
 * picture, name and a cross. The list belongs to the parent: a cross only reports its person
 * through `onRemove`, and the chip goes when the parent passes a shorter `people`. Chips are
 * memoized and keyed by id, so taking one out leaves the others as they are.
 */
import { memo } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import type { Id } from '@/records/common'
import { Avatar } from '@/ui/Avatar'
import { colors, radius, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'
import { useStable } from '@/ui/useStable'
import { fullName, type Person } from './PersonRow'

type Chosen = Person & { id: Id }

interface Props<T extends Chosen> {
  title: string
  people: readonly T[]
  onRemove(person: T): void
  disabled?: boolean
}

/** Those who were ticked in a list, in one line; each can be taken out again. */
export function ChosenPeople<T extends Chosen>({ title, people, onRemove, disabled }: Props<T>) {
  // A handler that is new at each render would defeat the memo of `Chip`. The hook stands before
  // the early return because hooks must run in the same order whether or not somebody is chosen.
  const remove = useStable(onRemove)
  if (!people.length) return null
  return (
    <View style={styles.box}>
      <Text style={text.strong}>{title}</Text>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={styles.chips}
      >
        {people.map((person) => (
          <Chip
            key={person.id}
            person={person}
            onRemove={remove as (person: Chosen) => void}
            disabled={disabled}
          />
        ))}
      </ScrollView>
    </View>
  )
}

interface ChipProps {
  person: Chosen
  onRemove(person: Chosen): void
  disabled?: boolean
}

/** There may be a thousand in a form in which somebody types. */
const Chip = memo(function Chip({ person, onRemove, disabled }: ChipProps) {
  // Draws again only when `person`, `onRemove` or `disabled` is another value, so the parent must
  // pass on the same person objects while somebody types. Without a thumbnail the original picture
  // is used.
  return (
    <View style={styles.chip}>
      <Avatar uri={person.profilePic?.thumbnail ?? person.profilePic?.originalFile} size={28} />
      <Text style={text.small} numberOfLines={1}>
        {fullName(person)}
      </Text>
      <Touchable
        onPress={() => onRemove(person)}
        disabled={disabled}
        hitSlop={12}
        accessibilityLabel={`Remove ${fullName(person)}`}
      >
        <Icon name="close-circle" size={20} color={colors.faint} />
      </Touchable>
    </View>
  )
})

const styles = StyleSheet.create({
  box: { gap: space.s, paddingBottom: space.m },
  chips: { gap: space.s },
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    maxWidth: 220,
    padding: 6,
    paddingRight: 10,
    borderRadius: radius.round,
    backgroundColor: colors.ground,
  },
})
