/*
 * Draws seven day columns against 24 hour rows, with the day names fixed above the scrolling grid.
 * Pieces are sorted into columns by their index, given lanes by boxesOf and drawn as EventBox at a
 * shared scale of pixels per minute. A press hands the piece's schedule back to the caller, and
 * reveal scrolls the grid to a time of day.
 */
import { addDays } from 'date-fns/addDays'
import { format } from 'date-fns/format'
import { isToday } from 'date-fns/isToday'
import { useEffect, useRef } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import type { ScheduleRecord } from '@/records/work'
import { colors, text } from '@/ui/design'
import { RoomForFloating } from '@/ui/RoomForFloating'
import { EventBox } from './EventBox'
import { boxesOf, type Piece } from './week'

/**
 * Pixels for an hour. The rows, the hour labels, the boxes and the scroll position all derive from
 * it, which keeps them in line; at 60, a minute is one pixel.
 */
const rowHeight = 60
/**
 * Each number is both the days after start and the column index that a piece carries.
 */
const columns = [0, 1, 2, 3, 4, 5, 6]
const hours = Array.from({ length: 24 }, (_, hour) => {
  // Hour 12 is kept apart because 12 % 12 would make it "00 PM". Hour 0 gives "00 AM" and hour 13
  // gives "01 PM". The labels are also used as keys, so they must differ from one another.
  const shown = hour === 12 ? 12 : hour % 12
  return `${String(shown).padStart(2, '0')} ${hour < 12 ? 'AM' : 'PM'}`
})

interface Props {
  /** The first column's day. */
  start: Date
  /**
   * May come in any order. A piece outside columns 0 to 6 isn't drawn, such as the part after
   * midnight of a class on the last day.
   */
  pieces: readonly Piece[]
  /** The time of day, in minutes, that is brought into view; another object does it again. */
  reveal?: { at: number }
  onPress(schedule: ScheduleRecord): void
}

/** A week of classes, each day a column against the hours. */
export function TimeTableView({ start, pieces, reveal, onPress }: Props) {
  const scroll = useRef<ScrollView>(null)
  useEffect(() => {
    // Without a time to reveal, the scroll position stays as it is. For 570, which is 09:30, the
    // target is 570 - 8 = 562, a little above the class.
    if (!reveal) return
    // A view that has just been made can't scroll before it is laid out.
    const timer = setTimeout(() => scroll.current?.scrollTo({ y: (reveal.at / 60) * rowHeight - 8 }), 100)
    // A newer reveal or an unmount cancels the waiting scroll, so an outdated target can't move
    // the view.
    return () => clearTimeout(timer)
  }, [reveal])
  // The empty cell in the head is as wide as the hour labels, which keeps names and columns
  // aligned. A box's key includes its start because a class that runs past midnight on two days in
  // a row has two pieces in one column.
  return (
    <View style={styles.page}>
      <View style={styles.head}>
        <View style={styles.hours} />
        {columns.map((column) => {
          const day = addDays(start, column)
          // The last style wins, so a Sunday that is today keeps the Sunday colour.
          return (
            <View key={column} style={[styles.day, isToday(day) && styles.today]}>
              <Text
                style={[styles.name, isToday(day) && styles.now, column === 0 && styles.sunday]}
                allowFontScaling={false}
                accessibilityLabel={format(day, 'EEEE d MMMM')}
              >
                {format(day, 'EEEEEE d')}
              </Text>
            </View>
          )
        })}
      </View>
      <ScrollView ref={scroll} style={styles.page}>
        <View style={styles.grid}>
          <View style={styles.hours}>
            {hours.map((hour) => (
              <Text key={hour} style={styles.hour} allowFontScaling={false}>
                {hour}
              </Text>
            ))}
          </View>
          <View style={styles.days}>
            {hours.map((hour) => (
              <View key={hour} style={styles.row} />
            ))}
            <View style={styles.over}>
              {columns.map((column) => (
                <View key={column} style={styles.column}>
                  {boxesOf(pieces.filter((piece) => piece.column === column)).map((box) => (
                    <EventBox
                      key={`${box.schedule.id} ${box.from}`}
                      box={box}
                      perMinute={rowHeight / 60}
                      onPress={() => onPress(box.schedule)}
                    />
                  ))}
                </View>
              ))}
            </View>
          </View>
        </View>
        <RoomForFloating />
      </ScrollView>
    </View>
  )
}

/**
 * The transparent border under a day holds the space that today's line takes, so all names stand
 * at the same height.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  head: { flexDirection: 'row', borderBottomWidth: 1, borderBottomColor: colors.line },
  hours: { width: 36 },
  day: {
    flex: 1,
    alignItems: 'center',
    paddingVertical: 6,
    borderBottomWidth: 2,
    borderBottomColor: 'transparent',
  },
  today: { borderBottomColor: colors.primary },
  name: { fontSize: 13, fontWeight: '600', color: colors.ink },
  now: { color: colors.accent },
  sunday: { color: colors.danger },
  grid: { flexDirection: 'row' },
  hour: { ...text.note, height: rowHeight, paddingTop: 2, fontSize: 11, textAlign: 'center' },
  days: { flex: 1 },
  row: { height: rowHeight, borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.edge },
  over: { ...StyleSheet.absoluteFill, flexDirection: 'row' },
  column: {
    flex: 1,
    overflow: 'hidden',
    borderLeftWidth: StyleSheet.hairlineWidth,
    borderLeftColor: colors.edge,
  },
})
