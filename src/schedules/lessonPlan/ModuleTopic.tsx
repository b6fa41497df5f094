/*
 * Draws a topic as a tappable tile with its title, up to two lines of description and an icon for
 * whether completedOn is set. It keeps no state and leaves the tap to its caller.
 */
import { StyleSheet, Text, View } from 'react-native'
import type { ModuleTopicRecord } from '@/records/work'
import { colors, radius, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'

/** A topic, and whether it has been covered. */
export function ModuleTopic({ topic, onPress }: { topic: ModuleTopicRecord; onPress(): void }) {
  // The icon alone carries the state, so the label spells it out: "Fractions, completed, Adding
  // halves". A missing title or description is filtered out and leaves no stray comma.
  const { topic: title, description, completedOn } = topic
  return (
    <Touchable
      style={styles.tile}
      onPress={onPress}
      accessibilityLabel={[title, completedOn ? 'completed' : 'not completed', description]
        .filter(Boolean)
        .join(', ')}
    >
      <View style={styles.head}>
        <Icon
          name={completedOn ? 'checkmark-circle' : 'hourglass-outline'}
          size={20}
          color={completedOn ? colors.success : colors.danger}
        />
        <Text style={[text.strong, styles.title]} numberOfLines={2}>
          {title}
        </Text>
        <Icon name="chevron-forward" size={16} color={colors.faint} />
      </View>
      {!!description && (
        <Text style={text.note} numberOfLines={2}>
          {description}
        </Text>
      )}
    </Touchable>
  )
}

/**
 * The tile grows to fill its cell, so tiles on one line of the grid end at the same height.
 */
const styles = StyleSheet.create({
  tile: { flexGrow: 1, gap: 4, padding: space.s, borderRadius: radius.m, backgroundColor: colors.ground },
  head: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  title: { flex: 1, fontSize: 14 },
})
