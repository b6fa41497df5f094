import { useNavigation } from '@react-navigation/native'
import { StyleSheet, Text } from 'react-native'
import { opensProfiles } from '@/core/user/rights'
import type { CourseSubscriberRecord } from '@/records/course'
import { Avatar } from '@/ui/Avatar'
import { space, text } from '@/ui/design'
import { push } from '@/ui/navigation/moves'
import type { AppNavigation } from '@/ui/navigation/routes'
import { fullName } from '@/ui/people/PersonRow'
import { Touchable } from '@/ui/Touchable'

interface Props {
  student: CourseSubscriberRecord
  /** The reader's role in the course: not everybody may open profiles. */
  role: string | undefined
}

/** Whose fees a page is about. */
export function StudentHead({ student, role }: Props) {
  const navigation = useNavigation<AppNavigation>()
  return (
    <Touchable
      style={styles.person}
      disabled={!opensProfiles(role)}
      onPress={() => push(navigation, 'UserProfilePublicView', { user: student.id })}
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
