import { StyleSheet, View } from 'react-native'
import type { LiveClassView } from '@/liveclass/screen/views'
import { VerticalParticipantView } from './VerticalParticipantView'

/** The participants along the right edge of a screen that lies on its side. */
export const ParticipantsSideView = (view: LiveClassView) => (
  <View style={styles.side}>
    <VerticalParticipantView {...view} verticalList />
  </View>
)

const styles = StyleSheet.create({
  side: {
    position: 'absolute',
    // Below the top bar.
    top: 42,
    right: 2,
    bottom: 5,
    justifyContent: 'flex-end',
    pointerEvents: 'box-none',
  },
})
