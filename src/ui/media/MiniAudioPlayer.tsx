/*
 * Draws a compact player: the file's name above a play button and a slider. `fileName` is only
 * shown, while the remaining props go to `useAudioBar`, whose `media` feeds the hidden-away parts
 * and the visible ones alike: `Audio`, the button and the slider.
 */
import { StyleSheet, Text, View } from 'react-native'
import { Audio } from '@/platform/audio'
import { os } from '@/platform/os'
import { colors, radius, space } from '@/ui/design'
import { PipModule } from './PipModule'
import { PlayButton } from './PlayButton'
import { SoundPlace } from './SoundPlace'
import { useAudioBar, type AudioBarProps } from './useAudioBar'

/** Plays the stored sound of a question or an option in its place. */
export function MiniAudioPlayer({ fileName, ...file }: AudioBarProps) {
  const { media, press } = useAudioBar(file)
  return (
    <View style={styles.box}>
      <Audio {...media.player} />
      <Text style={styles.name} numberOfLines={1}>
        {fileName}
      </Text>
      <View style={styles.row}>
        <PlayButton
          media={media}
          onPress={() => {
            // Runs the closers registered with `onPipClose` before the sound is toggled. The
            // function has no await inside, so they have all been called by the time `press` runs.
            if (os === 'android') void PipModule.closePipVideoPlayerActivity()
            press()
          }}
        />
        <SoundPlace media={media} colors={['#fff', 'rgba(255,255,255,0.5)', '#fff']} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  box: {
    paddingTop: space.s,
    paddingBottom: 6,
    paddingHorizontal: space.m,
    borderRadius: radius.m,
    backgroundColor: colors.primary,
  },
  name: { fontSize: 15, lineHeight: 20, fontWeight: 'bold', color: '#fff' },
  row: { flexDirection: 'row', alignItems: 'center', height: 45, marginLeft: -space.m },
})
