/*
 * Draws two groups at opposite ends of a row, taking all its sizes from the tile's look. It keeps
 * no state: what is shown follows from the props alone.
 */
import { Image } from 'expo-image'
import { StyleSheet, Text, View } from 'react-native'
import { presenter } from '@/images'
import { Icon } from '@/ui/Icon'
import { looks, type Look } from './looks'

interface Props {
  look: Look
  isSilent: boolean
  isPresenter: boolean
  isHost: boolean
  /**
   * The colour of the connection icon, whose shape stays the same for every quality.
   */
  quality: string
}

/** Along the foot of a tile: microphone, presenter, host, connection. */
export function BottomSection({ look, isSilent, isPresenter, isHost, quality }: Props) {
  // The presenter's picture is scaled to fit inside its circle: a size of 20 would give a circle
  // of 24 with a picture of 16. The narrow looks shorten the host's mark to one letter, but its
  // accessibility label stays whole.
  const size = looks[look]
  return (
    <View style={styles.row}>
      <View style={styles.group}>
        <View
          style={styles.round}
          accessibilityRole="image"
          accessibilityLabel={isSilent ? 'Microphone off' : 'Microphone on'}
        >
          <Icon name={isSilent ? 'mic-off' : 'mic'} size={size.mic} color="#fff" />
        </View>
        {isPresenter && (
          <View
            style={[styles.round, { width: size.presenter + 4, height: size.presenter + 4 }]}
            accessibilityRole="image"
            accessibilityLabel="Presenter"
          >
            <Image
              source={presenter}
              tintColor="#fff"
              style={{ width: size.presenter * 0.8, height: size.presenter * 0.8 }}
            />
          </View>
        )}
      </View>
      <View style={styles.group}>
        {isHost && (
          <Text style={[styles.host, { fontSize: size.host }]} accessibilityLabel="Host">
            {look === 'row' || look === 'column' ? 'H' : 'Host'}
          </Text>
        )}
        <Icon name="cellular" size={size.quality} color={quality} />
      </View>
    </View>
  )
}

/**
 * The radius of 20 gives full circles up to a side of 40; a larger icon would get a rounded
 * square.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', justifyContent: 'space-between', padding: 3 },
  group: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  round: {
    alignItems: 'center',
    justifyContent: 'center',
    padding: 2,
    borderRadius: 20,
    backgroundColor: 'rgba(0,0,0,0.45)',
  },
  host: { fontWeight: 'bold', color: '#fff' },
})
