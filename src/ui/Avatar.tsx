import { Image } from 'expo-image'
import { useState } from 'react'
import { StyleSheet, Text, View, type ImageRequireSource, type StyleProp, type ViewStyle } from 'react-native'
import { letterTile } from '@/core/common/letterTile'
import { userAvatar } from '@/images'
import { colors } from './design'
import { SkeletonComponent } from './SkeletonComponent'
import { useFetchAgain } from './useFetchAgain'

interface Props {
  uri?: string | null
  size?: number
  /** Given for classrooms, courses and the like: without a picture they show their initial on a colour of their own. */
  name?: string | null
  /** When the record was made: it chooses that colour. */
  time?: string | null
  /** What else stands in for a missing picture; at first that of a person. */
  instead?: ImageRequireSource
  /** Rounds only the corners. */
  corner?: number
  style?: StyleProp<ViewStyle>
}

/** The picture of a person or a thing. */
export function Avatar({
  uri,
  size = 40,
  name,
  time,
  instead = userAvatar,
  corner = size / 2,
  style,
}: Props) {
  const [state, setState] = useState<{ uri?: string | null; round: number; is: 'loaded' | 'broken' }>()
  const { key, round, onError } = useFetchAgain(uri)
  const is = state?.uri === uri && (state?.is === 'loaded' || state?.round === round) ? state?.is : undefined
  const box = { width: size, height: size, borderRadius: corner }
  const set = (now: 'loaded' | 'broken') => () => setState({ uri, round, is: now })
  if (uri && is !== 'broken') {
    return (
      <View style={[styles.box, box, style]} accessible={false}>
        <Image
          key={key}
          source={uri}
          style={StyleSheet.absoluteFill}
          onLoad={set('loaded')}
          onError={() => {
            onError()
            set('broken')()
          }}
        />
        {is !== 'loaded' && <SkeletonComponent size={2} />}
      </View>
    )
  }
  if (name === undefined) {
    return (
      <View style={[styles.box, box, style]}>
        <Image source={instead} style={StyleSheet.absoluteFill} />
      </View>
    )
  }
  const { letter, color } = letterTile(name, time)
  return (
    <View style={[styles.box, box, { backgroundColor: color }, style]} accessible={false} aria-hidden>
      <Text style={[styles.letter, { fontSize: size * 0.45 }]} allowFontScaling={false}>
        {letter}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  box: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden', backgroundColor: colors.line },
  letter: { color: '#fff', fontWeight: 'bold' },
})
