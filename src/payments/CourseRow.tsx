import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import type { FileRefRecord } from '@/records/common'
import { Avatar } from '@/ui/Avatar'
import { radius, space, text } from '@/ui/design'

interface Props {
  course?: { name?: string; time?: string; icon?: FileRefRecord }
  /** How it stands, beside the name. */
  state?: ReactNode
  children: ReactNode
}

/** What was paid for, with the details under its name. */
export const CourseRow = ({ course = {}, state, children }: Props) => (
  <View style={styles.row}>
    <Avatar uri={course.icon?.thumbnail} name={course.name} time={course.time} size={45} corner={radius.m} />
    <View style={styles.texts}>
      <View style={styles.head}>
        <Text style={[text.strong, styles.name]} numberOfLines={2}>
          {course.name}
        </Text>
        {state}
      </View>
      {children}
    </View>
  </View>
)

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.m, padding: space.l },
  texts: { flex: 1, gap: 3 },
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: space.s },
  name: { flex: 1 },
})
