/*
 * Draws one card of a grid: a coloured cover with a letter on it, and the classroom's name below.
 * The letter and colour come from the name and time of the record, so the card needs no picture of
 * its own. Whoever is in charge appears at the foot of the cover, over a gradient. A press
 * anywhere on the card opens the classroom and hands the whole record to that page.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, Text, View } from 'react-native'
import { letterTile } from '@/core/common/letterTile'
import type { ClgClassroomRecord } from '@/records/college'
import { Avatar } from '@/ui/Avatar'
import { colors, radius, shadow, space, text } from '@/ui/design'
import { useMoves } from '@/ui/navigation/useMoves'
import { Touchable } from '@/ui/Touchable'

/**
 * Clear down to 40% of the cover, then darkening to 70% black at its foot, so that the white name
 * stays readable on a light tile colour.
 */
const shade = ['transparent', 'rgba(0,0,0,0.7)'] as const

/** The card of a college classroom, with whoever is in charge of it. */
export function ClgClassroomItem({ classroom }: { classroom: ClgClassroomRecord }) {
  const moves = useMoves()
  const { name, time, classTeacher } = classroom
  const { letter, color } = letterTile(name, time)
  // Stays empty when nobody is in charge; the row on the cover is then left out, and the filter
  // keeps a stray comma out of the accessibility label.
  const teacher = classTeacher && `${classTeacher.firstName} ${classTeacher.lastName}`
  return (
    <Touchable
      style={styles.card}
      onPress={() => moves.goTo('ClgClassroom', { clgClassroom: classroom })}
      accessibilityLabel={[name, teacher].filter(Boolean).join(', ')}
    >
      <View style={[styles.cover, { backgroundColor: color }]}>
        <Text style={styles.letter} allowFontScaling={false}>
          {letter}
        </Text>
        <LinearGradient colors={shade} locations={[0.4, 1]} style={StyleSheet.absoluteFill} />
        {teacher && (
          <View style={styles.teacher}>
            <Avatar uri={classTeacher.profilePic?.thumbnail} size={24} />
            <Text style={styles.name} numberOfLines={1}>
              {teacher}
            </Text>
          </View>
        )}
      </View>
      <Text style={styles.title} numberOfLines={1}>
        {name}
      </Text>
    </Touchable>
  )
}

/**
 * The heights belong together: a cover of 145 and a title line of 35 fill the card's 180, and
 * overflow would be cut off.
 */
const styles = StyleSheet.create({
  card: {
    height: 180,
    borderRadius: radius.m,
    overflow: 'hidden',
    backgroundColor: colors.surface,
    ...shadow.card,
  },
  cover: { height: 145, alignItems: 'center', justifyContent: 'center' },
  letter: { fontSize: 64, fontWeight: 'bold', color: '#fff' },
  teacher: {
    position: 'absolute',
    left: space.s,
    right: space.s,
    bottom: space.s,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 6,
  },
  name: { flex: 1, fontSize: 13, fontWeight: '500', color: '#fff' },
  title: { ...text.strong, fontSize: 15, paddingHorizontal: space.s, lineHeight: 35 },
})
