/*
 * Lists the events of a day as cards, or a notice when there are none. Events that are undefined
 * count as an empty list, so the notice also shows while the day's record is not there. A
 * description is tested for being non-empty first, and a long one is folded to six lines.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import type { AcademicEventRecord } from '@/records/calendar'
import { signColors } from '@/schedules/calendar/colors'
import { colors, inColumn, radius, shadow, space, text } from '@/ui/design'
import { Notice } from '@/ui/Notice'
import { RoomForFloating } from '@/ui/RoomForFloating'
import { ViewMoreText } from '@/ui/ViewMoreText'

/** What the institution has planned for a day. */
export const AcademicEvents = ({ events = [] }: { events?: readonly AcademicEventRecord[] }) => (
  <ScrollView style={styles.list} contentContainerStyle={styles.content}>
    {events.length === 0 && <Notice icon="calendar-outline" text="No Events Available" />}
    {events.map(({ id, title, description, holiday }) => (
      <View key={id} style={[styles.event, !!holiday && styles.holiday]}>
        <Text style={text.strong}>{title}</Text>
        {!!description && (
          <ViewMoreText text={description} numberOfLines={6} textStyle={styles.description} />
        )}
      </View>
    ))}
    <RoomForFloating />
  </ScrollView>
)

/**
 * The holiday style changes just the colour of the left edge and has to follow the event style in
 * the list to win over it.
 */
const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: colors.ground },
  content: { ...inColumn, flexGrow: 1, gap: space.m, padding: space.l },
  event: {
    gap: space.xs,
    padding: space.m,
    borderLeftWidth: 4,
    borderLeftColor: signColors.classes,
    borderRadius: radius.m,
    backgroundColor: colors.surface,
    ...shadow.card,
  },
  holiday: { borderLeftColor: signColors.holiday },
  description: { ...text.small, fontStyle: 'italic' },
})
