/*
 * Lays out a course tile: a picture of fixed height, then the name and whatever the caller passes
 * as children. The whole tile opens the course, except for the corner, which lies outside the
 * `Touchable` and handles its own presses.
 */
import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import type { CourseRecord } from '@/records/course'
import { colors, radius, shadow } from '@/ui/design'
import { Touchable } from '@/ui/Touchable'
import { CardPicture } from './CardPicture'

interface Props {
  course: CourseRecord
  onPress(): void
  corner?: ReactNode
  /**
   * Two lines unless the caller asks for one; longer names are cut off.
   */
  nameLines?: 1 | 2
  /** What stands below the name. */
  children: ReactNode
}

/** The tile of a course in a grid: its picture above, what is to know below. */
export const CourseTile = ({ course, onPress, corner, nameLines = 2, children }: Props) => (
  <View style={styles.tile}>
    <Touchable style={styles.all} pressed="none" onPress={onPress}>
      <View style={styles.picture}>
        <CardPicture icon={course.icon} name={course.name} time={course.time} fade={500} />
      </View>
      <View style={styles.details}>
        <Text style={styles.name} numberOfLines={nameLines}>
          {course.name}
        </Text>
        {children}
      </View>
    </Touchable>
    <View style={styles.corner}>{corner}</View>
  </View>
)

/**
 * Of the minimum height of 170 the picture takes 90, which leaves at least 80 for the details.
 * More content makes the tile grow.
 */
const styles = StyleSheet.create({
  tile: {
    flexGrow: 1,
    minHeight: 170,
    borderRadius: radius.m,
    overflow: 'hidden',
    backgroundColor: colors.surface,
    ...shadow.card,
  },
  all: { flex: 1 },
  picture: { height: 90 },
  details: { flex: 1, gap: 3, padding: 8 },
  name: { fontSize: 15, lineHeight: 19, fontWeight: 'bold', color: colors.ink },
  corner: { position: 'absolute', top: 0, right: 0 },
})
