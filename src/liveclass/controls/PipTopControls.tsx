/*
 * Lays the number of participants, the time in class and a button for full screen over the top of
 * the small box. The count comes from the parent and the time from useDuration; the press only
 * sends a full screen request to the hub, which others carry out.
 */
import { StyleSheet, Text, View } from 'react-native'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'
import { useDuration } from './useDuration'

/** Along the top of the small box. */
export function PipTopControls({ participants }: { participants: number }) {
  // useDuration is a hook although it stands inside the markup, so it must not become conditional.
  // The hitSlop of 13 on each side widens the 18 wide icon to 44 for the finger.
  return (
    <View style={styles.bar}>
      <View
        style={styles.people}
        accessible
        accessibilityRole="image"
        accessibilityLabel={`${participants} participants`}
      >
        <Icon name="people" size={17} color="#fff" />
        <Text style={styles.count}>{participants}</Text>
      </View>
      <Text style={styles.time}>{useDuration()}</Text>
      <Touchable
        accessibilityLabel="Show the class in full screen"
        hitSlop={13}
        onPress={() => ClassroomPageObservables.triggerLiveClassFullScreenObservable(true)}
      >
        <Icon name="expand" size={18} color="#fff" />
      </Touchable>
    </View>
  )
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    top: 2,
    left: 5,
    right: 5,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  people: { flexDirection: 'row', alignItems: 'center', gap: 3 },
  count: { fontSize: 10, fontWeight: '600', color: '#fff' },
  time: { fontSize: 14, fontWeight: '600', fontVariant: ['tabular-nums'], color: '#fff' },
})
