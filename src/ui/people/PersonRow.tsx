import type { ReactNode } from 'react'
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import type { FileRefRecord } from '@/records/common'
import { Avatar } from '@/ui/Avatar'
import { colors, space, text } from '@/ui/design'
import { Icon, type IconName } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'

export interface Person {
  firstName?: string
  lastName?: string
  email?: string
  phone?: string
  profilePic?: FileRefRecord
}

export const fullName = ({ firstName = '', lastName = '' }: Person) => `${firstName} ${lastName}`.trim()

interface Props {
  person: Person
  registerNumber?: string
  onPress?(): void
  disabled?: boolean
  /** Further lines under the name and the ways to reach the person. */
  notes?: ReactNode
  /** A sign at the row's end, or a small round button. */
  end?: ReactNode
  /** A button or a field. It stands below where it would leave the name too little room. */
  action?: ReactNode
  /** For a row that can be ticked or opened. */
  state?: { checked?: boolean; expanded?: boolean }
}

/** One person in a list: picture, name and ways to reach them. */
export function PersonRow(props: Props) {
  const { person, registerNumber, onPress, disabled, notes, end, action, state } = props
  const { email, phone, profilePic } = person
  const { fontScale } = useWindowDimensions()
  const contents = (
    <>
      <Avatar uri={profilePic?.thumbnail ?? profilePic?.originalFile} size={48} />
      <View style={styles.middle}>
        <Text style={text.strong} numberOfLines={Math.ceil(2 * fontScale)}>
          {fullName(person)}
          {registerNumber ? ` (${registerNumber})` : ''}
        </Text>
        <Line icon="mail-outline" words={email} />
        <Line icon="call-outline" words={phone} />
        {notes}
      </View>
      {!!end && <View>{end}</View>}
    </>
  )
  const size = !!action && { flexBasis: besideName + 150 * fontScale }
  const row = onPress ? (
    <Touchable
      style={[styles.row, size, disabled && styles.disabled]}
      pressed="shade"
      onPress={onPress}
      disabled={disabled}
      accessibilityRole={state?.checked === undefined ? 'button' : 'checkbox'}
      accessibilityState={{ ...state, disabled: !!disabled }}
    >
      {contents}
    </Touchable>
  ) : (
    <View style={[styles.row, size]}>{contents}</View>
  )
  if (!action) return row
  return (
    <View style={styles.both}>
      {row}
      <View style={styles.action}>{action}</View>
    </View>
  )
}

function Line({ icon, words }: { icon: IconName; words?: string }) {
  const { fontScale } = useWindowDimensions()
  if (!words) return null
  return (
    <View style={styles.line}>
      <Icon name={icon} size={14} color={colors.faint} />
      <Text style={[text.small, styles.words]} numberOfLines={Math.ceil(fontScale)}>
        {words}
      </Text>
    </View>
  )
}

/** The picture and the margins. */
const besideName = 48 + space.m + 2 * space.l

const styles = StyleSheet.create({
  both: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center' },
  action: { marginLeft: 'auto', paddingRight: space.l, paddingVertical: space.xs },
  row: {
    flexGrow: 1,
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 72,
    paddingHorizontal: space.l,
    paddingVertical: space.m,
  },
  disabled: { opacity: 0.6 },
  middle: { flex: 1, gap: 2 },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  words: { flex: 1, minWidth: 0 },
})
