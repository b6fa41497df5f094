/*
 * Draws one tile by joining three sources: the video track, the live signs (microphone, speech,
 * connection) and the host actions. Video lies behind the name and the foot; without a track the
 * avatar fills the middle. What a touch does depends on the participant: a shared screen becomes
 * the large video, while a person opens the host's sheet, or nothing if the user is no host. The
 * sheet is drawn beside the tile, not inside it.
 */
import { memo } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import type { Broadcast } from '@/liveclass/conference/Broadcast'
import type { ParticipantRecord } from '@/liveclass/conference/types'
import { useVideoTrack } from '@/liveclass/state/hooks'
import { setLargeVideoUser } from '@/liveclass/state/participantState'
import { ConferenceVideo } from '@/platform/conference'
import type { ClassroomRecord } from '@/records/classroom'
import { Avatar } from '@/ui/Avatar'
import { Touchable } from '@/ui/Touchable'
import { BottomSection } from './BottomSection'
import { looks, type Look } from './looks'
import { nameOnTile, TopSection } from './TopSection'
import { useHostActions } from './useHostActions'
import { useLiveSigns } from './useLiveSigns'

interface Props {
  user: ParticipantRecord
  broadcast: Broadcast
  classroom: ClassroomRecord
  look: Look
  /** Across, where there is no video. */
  avatar: number
  style?: StyleProp<ViewStyle>
}

const speaking = 'blue'

/** One participant, or the screen that somebody shares: picture, name and state. */
export const Participant = memo(function Participant(props: Props) {
  const { user, broadcast, classroom, look, avatar, style } = props
  const { jitsiUserID, fakeParticipant } = user
  const track = useVideoTrack(jitsiUserID)
  const { isSilent, isSpeaking, quality } = useLiveSigns(broadcast, jitsiUserID)
  const isLarge = look === 'large'
  const { isHost, isPresenter, open, sheet } = useHostActions({
    broadcast,
    classroom,
    user,
    isSilent,
    isLarge,
  })
  const name = nameOnTile(user, broadcast.uID)
  // A shared screen has no foot in the small looks; the spoken label leaves out microphone and
  // presenter under the same condition.
  const hasFoot = isLarge || !fakeParticipant
  // Conditions that fail leave false here, which is filtered out before joining: "You, Microphone
  // off, Host".
  const spoken = [
    name,
    hasFoot && (isSilent ? 'Microphone off' : 'Microphone on'),
    isHost && !fakeParticipant && 'Host',
    hasFoot && isPresenter && 'Presenter',
  ]
  const showScreen = () => {
    // Large tiles stand in the grid view's place, so the grid is switched off before the screen is
    // made the large video.
    if (isLarge) ClassroomPageObservables.triggerGridViewToggledObservable(false)
    setLargeVideoUser(jitsiUserID)
  }
  // Undefined for a person when the user is no host; the tile is then disabled and announced as an
  // image instead of a button.
  const onPress = fakeParticipant ? showScreen : open
  // Undefined rather than a colour, since the resting colour differs: black around small tiles,
  // the tile's own background around a large avatar. A large tile with video shows no ring.
  const ring = isSpeaking ? speaking : undefined
  return (
    <>
      <Touchable
        style={[styles.tile, isLarge ? styles.large : { borderColor: ring ?? '#000' }, style]}
        accessibilityRole={onPress ? 'button' : 'image'}
        accessibilityLabel={spoken.filter(Boolean).join(', ')}
        disabled={!onPress}
        onPress={onPress}
        testID={`tile-${user.firstName}`}
      >
        {track && (
          <View style={StyleSheet.absoluteFill}>
            <ConferenceVideo
              track={track}
              fit={look === 'grid' || isLarge ? 'contain' : 'cover'}
              mirror={jitsiUserID === broadcast.uID && broadcast._frontCamera}
              above={look === 'row' || look === 'column'}
            />
          </View>
        )}
        <TopSection name={name} size={looks[look].name} />
        <View style={styles.middle}>
          {!track && (
            <View style={[isLarge && styles.ring, isLarge && { borderColor: ring ?? '#212529' }]}>
              <Avatar uri={user.avatar} size={avatar} />
            </View>
          )}
        </View>
        {hasFoot && (
          <BottomSection
            look={look}
            isSilent={isSilent}
            isPresenter={isPresenter}
            isHost={isHost && !fakeParticipant}
            quality={quality}
          />
        )}
      </Touchable>
      {sheet}
    </>
  )
})

const styles = StyleSheet.create({
  tile: { borderWidth: 2, borderRadius: 8, overflow: 'hidden', backgroundColor: '#212529' },
  large: { borderRadius: 4, borderColor: '#212529' },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  ring: { borderWidth: 2, borderRadius: 999 },
})
