/*
 * Draws a person's picture and name in one row, with the absence text joined to the name when
 * there is one.
 */
import { StyleSheet, Text, View } from 'react-native'
import { Avatar } from '@/ui/Avatar'
import { colors, space, text } from '@/ui/design'
import { fullName, type Person } from '@/ui/people/PersonRow'

interface Props {
  tutor?: Person
  /** Follows the name, which is then red: "is on leave." */
  away?: string
  small?: boolean
}

/**
 * The default stands in for an undefined tutor only; null would get past it and fail at
 * `tutor.profilePic`.
 */
export const TutorLine = ({ tutor = {}, away, small }: Props) => (
  <View style={styles.line}>
    <Avatar uri={tutor.profilePic?.thumbnail} size={small ? 24 : 30} />
    <Text style={[text.small, styles.name, !!away && styles.away]}>
      {away ? `${fullName(tutor)} ${away}` : fullName(tutor)}
    </Text>
  </View>
)

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  name: { flex: 1, color: colors.ink },
  away: { color: colors.danger },
})
