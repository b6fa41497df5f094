/*
 * Fills a card with the record's thumbnail, or with a coloured letter tile when there is no
 * address. `useKeptPicture` holds the address steady while only its query changes, and
 * `useFetchAgain` supplies the key and error handler for the image.
 */
import { Image } from 'expo-image'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { letterTile } from '@/core/common/letterTile'
import type { FileRefRecord } from '@/records/common'
import { SkeletonComponent } from '@/ui/SkeletonComponent'
import { useFetchAgain } from '@/ui/useFetchAgain'
import { useKeptPicture } from './useKeptPicture'

interface Props {
  icon?: FileRefRecord
  name?: string
  time?: string
  letterSize?: number
  /** The initial stands above what is written so high over the lower edge. */
  foot?: number
  /** Milliseconds of fading in. */
  fade?: number
}

/** A record's picture, or its initial on a colour of its own; fills its parent. */
export function CardPicture({ icon, name, time, letterSize = 60, foot = 0, fade = 0 }: Props) {
  const shown = useKeptPicture(icon?.thumbnail)
  // This holds the address that has loaded, not a flag. When another picture is shown the two
  // differ, and the skeleton returns without any reset.
  const [loaded, setLoaded] = useState<string>()
  const { key, onError } = useFetchAgain(shown)
  if (!shown) {
    const { letter, color } = letterTile(name, time)
    return (
      <View style={[styles.fill, styles.centre, { paddingBottom: foot, backgroundColor: color }]} aria-hidden>
        <Text style={[styles.letter, { fontSize: letterSize }]} allowFontScaling={false}>
          {letter}
        </Text>
      </View>
    )
  }
  // The skeleton comes before the image, so the picture fades in over it. A changed `key` makes
  // React mount a new image.
  return (
    <View style={styles.fill}>
      {loaded !== shown && <SkeletonComponent size={2} />}
      <Image
        key={key}
        onError={onError}
        source={shown}
        style={styles.fill}
        contentFit="cover"
        transition={fade}
        onLoad={() => setLoaded(shown)}
        accessible={false}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  fill: { ...StyleSheet.absoluteFill },
  centre: { alignItems: 'center', justifyContent: 'center' },
  letter: { fontWeight: 'bold', color: '#fff' },
})
