/*
 * Draws one timetable class as a pressable box, placed absolutely in its day's column by minutes
 * and lane. The text style follows the window width, and the box height then decides how many text
 * lines fit. The title takes the first line, the start and end times follow, and a suspended class
 * gets an icon if a fourth line fits.
 */
import { StyleSheet, Text, useWindowDimensions } from 'react-native'
import { leaveState } from '@/schedules/leaveState'
import { clockOf } from '@/schedules/times'
import { colors } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'
import type { Box } from './week'
import { colorOf, timesOf, titleOf } from './weekTexts'

interface Props {
  box: Box
  /** Its height in pixels. */
  perMinute: number
  onPress(): void
}

/** A class in the week. */
export function EventBox({ box, perMinute, onPress }: Props) {
  const { schedule, from, to, lane, lanes } = box
  const title = titleOf(schedule)
  // A class of a few minutes can still be pressed.
  const height = Math.max(24, (to - from) * perMinute)
  const { width, fontScale } = useWindowDimensions()
  const hasRoom = width >= 600
  const look = hasRoom ? large : small
  const lineHeight = look.time.lineHeight * (hasRoom ? fontScale : 1)
  // Title and times have equal line heights within a look, so one division counts both. On a
  // phone, 60 pixels give (60 - 4) / 12, so 4 lines; 30 pixels give 2, the title and the start.
  const lines = Math.floor((height - 2 * frame) / lineHeight)
  const isSuspended = leaveState(schedule) === 'suspended'
  // Lane 1 of 2 gives left 50% and width 50%. Sharing the column also shortens the times to their
  // first five characters.
  return (
    <Touchable
      style={[
        styles.box,
        {
          top: from * perMinute,
          height,
          left: `${(lane / lanes) * 100}%`,
          width: `${100 / lanes}%`,
          backgroundColor: colorOf(schedule),
        },
      ]}
      onPress={onPress}
      accessibilityLabel={`${title}, ${timesOf(schedule)}${isSuspended ? ', Suspended' : ''}`}
    >
      <Text style={look.title} numberOfLines={1} allowFontScaling={hasRoom}>
        {title}
      </Text>
      {[schedule.start, schedule.end].slice(0, Math.max(0, lines - 1)).map((time, at) => (
        <Text key={at} style={look.time} numberOfLines={1} ellipsizeMode="clip" allowFontScaling={hasRoom}>
          {lanes === 1 ? clockOf(time) : time?.slice(0, 5)}
        </Text>
      ))}
      {isSuspended && lines > 3 && <Icon name="warning" size={12} color="#fff" />}
    </Touchable>
  )
}

/** The edge and the space within it. */
const frame = 2

const styles = StyleSheet.create({
  box: {
    position: 'absolute',
    overflow: 'hidden',
    padding: 1,
    borderWidth: 1,
    borderColor: colors.surface,
    borderRadius: 4,
  },
})
/** Seven days on a phone leave little room. */
const small = StyleSheet.create({
  title: { fontSize: 10, lineHeight: 12, letterSpacing: -0.3, fontWeight: '600', color: '#fff' },
  time: { fontSize: 9, lineHeight: 12, letterSpacing: -0.4, color: '#fff' },
})
const large = StyleSheet.create({
  title: { fontSize: 14, lineHeight: 17, fontWeight: '600', color: '#fff' },
  time: { fontSize: 12, lineHeight: 17, color: '#fff' },
})
