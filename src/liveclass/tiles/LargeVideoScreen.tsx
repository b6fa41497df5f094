/*
 * Shows the participant whom the class state names as the large video user. With a track it draws
 * the video, zoomable in full screen and plain otherwise; without one it draws the avatar in a
 * ring that lights up during speech. Turning the device gives Zoomable a new key, so its zoom
 * starts over. While the user's own screen is the large video, a black notice is laid over the
 * picture, and in full screen it carries the button that stops the sharing.
 */
import { StyleSheet, Text, View } from 'react-native'
import { VideoType } from '@/liveclass/conference/enums'
import type { LargeVideoScreenProps } from '@/liveclass/screen/views'
import { useLargeVideoUser, useParticipants, useVideoTrack } from '@/liveclass/state/hooks'
import { ConferenceVideo } from '@/platform/conference'
import { Avatar } from '@/ui/Avatar'
import { Button } from '@/ui/Button'
import { space } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Zoomable } from '@/ui/gestures'
import { nameOnTile, TopSection } from './TopSection'
import { useLiveSigns } from './useLiveSigns'

/** One participant, or a shared screen, over the whole area. */
export function LargeVideoScreen(props: LargeVideoScreenProps) {
  const { broadcast, fullScreenLiveRoom, isPortrait, onStopScreenSharing } = props
  const id = useLargeVideoUser()
  // May find nobody, when the id belongs to no participant in the list; the label and the avatar
  // then get undefined, and the name is left out.
  const entry = useParticipants().find(({ jitsiUserID }) => jitsiUserID === id)
  const track = useVideoTrack(id)
  const { isSpeaking } = useLiveSigns(broadcast, id)
  // Both conditions count: the user's own camera is local too, but is no desktop track. Without a
  // track this is undefined and the notice stays away.
  const isMyScreen = track?.isLocal() && track.getVideoType() === VideoType.DESKTOP
  // Mirrored just for the user's own front camera held upright. A shared screen has an id of its
  // own, so its text is not reversed.
  const video = track && (
    <ConferenceVideo
      track={track}
      fit="contain"
      mirror={isPortrait && id === broadcast.uID && broadcast._frontCamera}
    />
  )
  return (
    <View style={styles.area} testID="large-video" accessibilityLabel={entry?.firstName}>
      {!video ? (
        <View style={[styles.ring, isSpeaking && styles.speaking]}>
          <Avatar uri={entry?.avatar} size={fullScreenLiveRoom ? 170 : 70} />
        </View>
      ) : fullScreenLiveRoom ? (
        <Zoomable key={String(isPortrait)} max={10}>
          {video}
        </Zoomable>
      ) : (
        <View style={StyleSheet.absoluteFill}>{video}</View>
      )}
      {isMyScreen && (
        <View style={styles.notice}>
          <Icon name="tv-outline" size={25} color="#fff" />
          <Text style={styles.words}>You are sharing your screen!</Text>
          {fullScreenLiveRoom && (
            <Button
              small
              kind="danger"
              title="Stop Sharing"
              style={styles.stop}
              onPress={onStopScreenSharing}
            />
          )}
        </View>
      )}
      {fullScreenLiveRoom && entry && (
        <View style={styles.name}>
          <TopSection name={nameOnTile(entry, broadcast.uID)} size={14} />
        </View>
      )}
    </View>
  )
}

/**
 * The ring keeps its width in black on black while nobody speaks, so the avatar doesn't jump when
 * it turns blue.
 */
const styles = StyleSheet.create({
  area: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#000' },
  ring: { borderWidth: 2, borderRadius: 999, borderColor: '#000' },
  speaking: { borderColor: 'blue' },
  // Below the top bar.
  name: { position: 'absolute', top: 42, left: 0, right: 0, pointerEvents: 'none' },
  notice: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.m,
    backgroundColor: '#000',
  },
  words: { fontSize: 15, fontWeight: 'bold', textAlign: 'center', color: '#fff' },
  stop: { alignSelf: 'center', borderRadius: 999 },
})
