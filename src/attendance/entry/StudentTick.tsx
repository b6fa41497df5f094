/*
 * Draws a student with picture, name and ways to reach them, either as a checkbox row or as plain
 * information. The same contents serve both forms; whether onPress is given decides which one
 * appears. The row keeps no tick of its own but shows isPresent and hands the student to onPress.
 * As it is memoized, it renders again only when one of its props changes, so callers should pass
 * an onPress that stays the same between renders.
 */
import { memo } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { isAccessDisabled } from '@/core/user/access'
import type { ClassroomSubscriberRecord } from '@/records/people'
import { Avatar } from '@/ui/Avatar'
import { CheckBox } from '@/ui/CheckBox'
import { colors, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { fullName } from '@/ui/people/PersonRow'
import { Touchable } from '@/ui/Touchable'

interface Props {
  student: ClassroomSubscriberRecord
  /**
   * Matters only together with onPress, since the plain row has no checkbox.
   */
  isPresent?: boolean
  /** Without it the row only shows the student. */
  onPress?(student: ClassroomSubscriberRecord): void
  /**
   * Fades the row and stops its presses, but leaves the tick as isPresent says.
   */
  disabled?: boolean
}

/** A student to be ticked as present. The rows are low, so that a class fits on few screens. */
export const StudentTick = memo(function StudentTick({
  student,
  isPresent = false,
  onPress,
  disabled,
}: Props) {
  // Number, email and phone each vanish when empty, and the full picture steps in where there is
  // no thumbnail.
  const { registerNumber, email, phone, profilePic } = student
  const contents = (
    <>
      <Avatar uri={profilePic?.thumbnail ?? profilePic?.originalFile} size={40} />
      <View style={styles.middle}>
        <Text style={text.strong} numberOfLines={2}>
          {fullName(student)}
          {registerNumber ? ` (${registerNumber})` : ''}
        </Text>
        {[email, phone].map(
          (reach) =>
            !!reach && (
              <Text key={reach} style={text.note} numberOfLines={1}>
                {reach}
              </Text>
            ),
        )}
        {isAccessDisabled(student) && (
          <View style={styles.line}>
            <Icon name="warning" size={13} color={colors.danger} />
            <Text style={styles.ended}>Access Disabled</Text>
          </View>
        )}
      </View>
    </>
  )
  // Left before the Touchable, so that a row that can't be ticked isn't announced as a checkbox
  // either.
  if (!onPress) return <View style={styles.row}>{contents}</View>
  return (
    <Touchable
      style={[styles.row, disabled && styles.disabled]}
      pressed="shade"
      disabled={disabled}
      onPress={() => onPress(student)}
      accessibilityRole="checkbox"
      accessibilityState={{ checked: isPresent, disabled }}
    >
      <CheckBox checked={isPresent} />
      {contents}
    </Touchable>
  )
})

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 60,
    paddingHorizontal: space.l,
    paddingVertical: space.s,
  },
  disabled: { opacity: 0.7 },
  middle: { flex: 1 },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  ended: { ...text.note, fontWeight: '700', color: colors.danger },
})
