import { StyleSheet, Text } from 'react-native'
import { opensProfiles } from '@/core/user/rights'
import type { CourseSubscriberRecord } from '@/records/course'
import { Avatar } from '@/ui/Avatar'
import { space, text } from '@/ui/design'
import { useMoves } from '@/ui/navigation/useMoves'
import { fullName } from '@/ui/people/PersonRow'
import { Touchable } from '@/ui/Touchable'

interface Props {
  student: CourseSubscriberRecord
  /** The reader's role in the course: not everybody may open profiles. */
  role: string | undefined
}

/** Whose fees a page is about. */
export function StudentHead({ student, role }: Props) {
  const moves = useMoves()
  return (
    <Touchable
      style={styles.person}
      disabled={!opensProfiles(role)}
      onPress={() => moves.push('UserProfilePublicView', { user: student.id })}
    >
      <Avatar uri={student.profilePic?.originalFile} size={44} />
      <Text style={[text.heading, styles.name]} numberOfLines={1}>
        {fullName(student)}
      </Text>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  person: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  name: { flex: 1 },
})
