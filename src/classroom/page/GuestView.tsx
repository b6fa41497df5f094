/*
 * Shows a card with the classroom's picture and name, the text that explains the missing access,
 * and one button that leaves. The name is laid over the lower edge of the picture, on a gradient
 * that keeps white letters readable.
 */
import { LinearGradient } from 'expo-linear-gradient'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { noAccessText } from '@/classroom/noAccess'
import type { ClassroomRecord } from '@/records/classroom'
import { Avatar } from '@/ui/Avatar'
import { Button } from '@/ui/Button'
import { radius, shadow, space, text } from '@/ui/design'

/** What somebody who doesn't belong to the classroom gets to see of it. */
export function GuestView({ classroom, leave }: { classroom: ClassroomRecord; leave(): void }) {
  // The function itself is passed, not its result, so React calls it once when the page appears
  // and the text stays the same from then on.
  const [words] = useState(noAccessText)
  const { name, time, icon } = classroom
  return (
    <View style={styles.page}>
      <View style={styles.card}>
        <Avatar
          uri={icon?.thumbnail}
          name={name}
          time={time}
          size={200}
          corner={radius.m}
          style={styles.fill}
        />
        <LinearGradient
          colors={['transparent', 'rgba(0,0,0,0.45)']}
          locations={[0.5, 1]}
          style={styles.fill}
        />
        <Text style={styles.name} numberOfLines={1}>
          {name}
        </Text>
      </View>
      <Text style={[text.body, styles.words]}>{words}</Text>
      <Button title="OK" onPress={leave} style={styles.button} />
    </View>
  )
}

/**
 * Picture and gradient share the fill style, whose width of 150 is the card's; the card's hidden
 * overflow cuts both at the round corners. Over the height of 200 the gradient is clear down to
 * 100 and darkens to 45% black at the bottom, where the name stands.
 */
const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.xl, padding: space.xl },
  card: { width: 150, height: 200, borderRadius: radius.m, overflow: 'hidden', ...shadow.card },
  fill: { ...StyleSheet.absoluteFill, width: 150 },
  name: {
    position: 'absolute',
    left: space.m,
    right: space.m,
    bottom: space.m,
    fontSize: 16,
    fontWeight: 'bold',
    color: '#fff',
  },
  words: { maxWidth: 340, textAlign: 'center' },
  button: { minWidth: 140 },
})
