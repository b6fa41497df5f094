/*
 * Draws a classroom as a picture tile with its name, author, badge and rating over the lower part
 * and a live mark at the top left. The layers depend on their order: picture first, then the dark
 * gradient, then the words. The caller decides what a press does, what the badge counts and what
 * stands in the corner.
 */
import { LinearGradient } from 'expo-linear-gradient'
import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { useInstitution } from '@/core/user/me'
import type { ClassroomRecord } from '@/records/classroom'
import { radius } from '@/ui/design'
import type { IconName } from '@/ui/Icon'
import { Rating } from '@/ui/Rating'
import { Touchable } from '@/ui/Touchable'
import { getClassroomAuthor } from './author'
import { AuthorLine } from './AuthorLine'
import { CardPicture } from './CardPicture'
import { LiveText } from './LiveText'
import { onPicture } from './onPicture'
import { CardBadge } from './CardBadge'

export const classroomTileHeight = 200

interface Props {
  classroom: ClassroomRecord
  onPress(): void
  /**
   * `what` is the word spoken after the count, as in "3 new"; it is not drawn.
   */
  badge: { icon: IconName; count?: number; what: string }
  /** The top right corner. */
  corner?: ReactNode
}

/**
 * Opacities from top to bottom in steps of a tenth. The picture stays clear down to 0.3, has 0.1
 * of black at 0.4 and reaches 0.75 at the lower edge.
 */
const shade = [0, 0, 0, 0, 0.1, 0.3, 0.5, 0.6, 0.65, 0.7, 0.75]
const colors = shade.map((opacity) => `rgba(0,0,0,${opacity})`) as [string, string]
/**
 * Eleven shades give stops from 0 to 1. Both arrays come from `shade`, because the gradient needs
 * one stop for each colour.
 */
const stops = shade.map((_, place) => place / 10) as [number, number]

/** The picture tile of a classroom in a grid. */
export function ClassroomTile({ classroom, onPress, badge, corner }: Props) {
  const { name, time, icon, stars, ratedUsers, broadcasting } = classroom
  const author = getClassroomAuthor(classroom, useInstitution())
  // Without stars, or with 0, the rating is left out of the spoken label.
  const rated = stars ? `, Rated ${stars} of 5` : ''
  const waiting = badge.count ? `, ${badge.count} ${badge.what}` : ''
  // The corner lies outside the `Touchable`, so a button there takes its own presses and does not
  // open the classroom.
  return (
    <View style={styles.tile}>
      <Touchable
        style={styles.fill}
        pressed="none"
        onPress={onPress}
        accessibilityLabel={`${name}, ${author.authorName}${rated}${waiting}${broadcasting ? ', live now' : ''}`}
      >
        <CardPicture icon={icon} name={name} time={time} foot={60} fade={1000} />
        <LinearGradient colors={colors} locations={stops} style={styles.fill} />
        <View style={styles.details}>
          <Text style={styles.name} numberOfLines={2}>
            {name}
          </Text>
          <View style={styles.row}>
            <View style={styles.author}>
              <AuthorLine author={author} textStyle={onPicture} />
            </View>
            <CardBadge icon={badge.icon} count={badge.count} />
          </View>
          <Rating rating={stars} ratedUsers={ratedUsers} color="#fff" size={11} people />
        </View>
        <View style={styles.live}>
          <LiveText live={broadcasting} />
        </View>
      </Touchable>
      <View style={styles.corner}>{corner}</View>
    </View>
  )
}

const styles = StyleSheet.create({
  tile: { height: classroomTileHeight, borderRadius: radius.m, overflow: 'hidden' },
  fill: { ...StyleSheet.absoluteFill },
  details: { position: 'absolute', left: 10, right: 10, bottom: 9, gap: 2 },
  name: { fontSize: 17, lineHeight: 22, fontWeight: 'bold', ...onPicture },
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  author: { flex: 1 },
  live: { position: 'absolute', top: 8, left: 8 },
  corner: { position: 'absolute', top: 0, right: 0 },
})
