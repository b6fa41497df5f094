/*
 * Lays the top bar over a full screen class and ties its buttons to the broadcast and the hub. The
 * left side opens the choice of upload quality and shows the connection, the middle gives time and
 * participants, and the right side changes with role, whiteboard and grid. Quality goes directly
 * to the broadcast, whereas grid and full screen are only requested through the hub and come back
 * as new view props.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import type { LiveClassView } from '@/liveclass/screen/views'
import { useLiveClassHosts, useParticipants } from '@/liveclass/state/hooks'
import { os } from '@/platform/os'
import { Icon, type IconName } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'
import { ConnectionIndicator } from './ConnectionIndicator'
import { useDuration } from './useDuration'
import { qualityName, VideoQualitySelection } from './VideoQualitySelection'
import { closeWhiteboard, openWhiteboard } from './whiteboardMode'

/** Along the top of a class that fills the screen: quality, time and people, and the way to other views. */
export function TopControls(view: LiveClassView) {
  const { broadcast, isGridView } = view
  // Taken from the broadcast at mount only; afterwards it changes through choose alone.
  const [quality, setQuality] = useState(broadcast.videoQuality)
  const [isChoosing, setChoosing] = useState(false)
  const participants = useParticipants().length
  // The broadcast is not waited for: the new name is on the button and the sheet is closed while
  // the change may still be running.
  const choose = (height: number) => {
    void broadcast.setVideoQuality(height)
    setQuality(height)
    setChoosing(false)
  }
  // The connection is shown from two participants on, and not in grid view: alone in the class,
  // the user sees no bars.
  return (
    <View style={styles.bar}>
      <View style={styles.side}>
        <Touchable
          style={styles.quality}
          accessibilityLabel={`Video Upload Quality: ${qualityName(quality)}`}
          onPress={() => setChoosing(true)}
        >
          <Text style={styles.name}>{qualityName(quality)}</Text>
          <Icon name="caret-down" size={12} color="#fff" />
        </Touchable>
        <ConnectionIndicator isShown={participants > 1 && !isGridView} />
      </View>
      <View style={styles.middle}>
        <Icon name="time-outline" size={17} color="#fff" />
        <Text style={styles.text}>{useDuration()}</Text>
        <View
          style={styles.people}
          accessible
          accessibilityRole="image"
          accessibilityLabel={`${participants} participants`}
        >
          <Icon name="people" size={17} color="#fff" />
          <Text style={styles.text}>{participants}</Text>
        </View>
      </View>
      <TopRightButtons {...view} />
      <VideoQualitySelection
        visible={isChoosing}
        selected={quality}
        onClose={() => setChoosing(false)}
        onPressOption={choose}
      />
    </View>
  )
}

function TopRightButtons({ broadcast, isGridView, whiteboardScreen }: LiveClassView) {
  // Called for its subscription, not its value, since _amIHost is read from the broadcast itself.
  useLiveClassHosts()
  const isHost = broadcast._amIHost
  const hideGrid = () => ClassroomPageObservables.triggerGridViewToggledObservable(false)
  // On an iPhone that shares its screen this press only stops the sharing. Elsewhere
  // openWhiteboard ends a running share itself and goes on to show the board.
  const open = () => {
    // An iPhone's user ends the sharing of the screen first, and presses again.
    if (os === 'ios' && broadcast.screenSharing) broadcast.triggerStopScreenshare()
    else openWhiteboard(broadcast)
  }
  const leaveFullScreen = () => ClassroomPageObservables.triggerLiveClassFullScreenObservable(false)
  // Without a whiteboard a host gets the opening and the shrinking button, others only the
  // shrinking one. With a whiteboard in grid view everybody gets the way back to it; outside the
  // grid a host can close it and others have no button here.
  return (
    <View style={[styles.side, styles.end]}>
      {!whiteboardScreen && isHost && <Round label="Open the whiteboard" icon="easel" onPress={open} />}
      {whiteboardScreen && !isGridView && isHost && (
        <Round label="Close the whiteboard" icon="close" onPress={() => closeWhiteboard(broadcast)} />
      )}
      {whiteboardScreen && isGridView && (
        <Round label="Back to the whiteboard" icon="easel" onPress={hideGrid} />
      )}
      {!whiteboardScreen && <Round label="Make the class small" icon="contract" onPress={leaveFullScreen} />}
    </View>
  )
}

/**
 * It shows no text, so the label is what a screen reader has to go by.
 */
const Round = ({ label, icon, onPress }: { label: string; icon: IconName; onPress(): void }) => (
  <Touchable style={styles.round} accessibilityLabel={label} onPress={onPress}>
    <Icon name={icon} color="#fff" />
  </Touchable>
)

/**
 * Both sides take an equal share of the free width, which keeps the middle centred while the
 * buttons on the right come and go. Digits of equal width keep the running time from jittering.
 */
const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    top: 0,
    left: 0,
    right: 0,
    height: 40,
    flexDirection: 'row',
    alignItems: 'center',
    backgroundColor: 'rgba(0,0,0,0.35)',
  },
  side: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  end: { justifyContent: 'flex-end' },
  middle: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 4 },
  people: { flexDirection: 'row', alignItems: 'center', gap: 4, marginLeft: 10 },
  quality: {
    height: 40,
    minWidth: 44,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    paddingHorizontal: 12,
  },
  name: { fontSize: 15, fontWeight: 'bold', color: '#fff' },
  text: { fontSize: 14, fontWeight: '600', fontVariant: ['tabular-nums'], color: '#fff' },
  round: { width: 44, height: 40, alignItems: 'center', justifyContent: 'center' },
})
