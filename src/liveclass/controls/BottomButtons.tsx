/*
 * Draws the row of call buttons and remembers, for microphone and camera, whether each is off and
 * whether a change is still under way. A press marks its button as waiting and asks the broadcast
 * for the change; the button turns over only when broadcastObservables reports the result, and
 * that report also ends the wait. Grid view goes out through the hub and the exit through
 * onExitCallPressed, while the less frequent actions are in the MoreSheet that this row opens.
 */
import { useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useObservable } from '@/core/hubs/hub'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import { setIsLiveClassCameraOff } from '@/core/live/liveClassroomData'
import { showToast } from '@/core/common/toast'
import type { Broadcast } from '@/liveclass/conference/Broadcast'
import { MediaType } from '@/liveclass/conference/enums'
import type { LiveClassView } from '@/liveclass/screen/views'
import { broadcastObservables } from '@/liveclass/state/broadcastObservables'
import { CircularLoader } from '@/ui/CircularLoader'
import { FontIcon, type GlyphName, type IconType } from '@/ui/FontIcon'
import { Touchable } from '@/ui/Touchable'
import { MoreSheet } from './MoreSheet'
import type { useScreenSharing } from './useScreenSharing'

/** Pages with a camera of their own. */
const liveClassCameraDisabledPages = [
  'CameraScreen',
  'MediaPage',
  'AssignmentMediaPage',
  'AssessmentMediaPage',
]

interface Props extends LiveClassView {
  pageName: string
  sharing: ReturnType<typeof useScreenSharing>
  onExitCallPressed(): void
}

/**
 * No tracks at all, none of this type, or only muted ones count as off: with a single muted audio
 * track some() gives false, so the microphone is off, and when getTracks gives undefined the
 * negation makes that true as well.
 */
const isOff = (broadcast: Broadcast, type: string) =>
  !broadcast.getTracks(broadcast.uID)?.some((track) => track.getType() === type && !track.isMuted())

/** Microphone, camera, the layout, everything else, and the way out. */
export function BottomButtons({ pageName, sharing, onExitCallPressed, ...view }: Props) {
  const { broadcast, isGridView } = view
  // Read from the tracks once, at mount; from then on the reports below keep it up to date.
  const [micOff, setMicOff] = useState(() => isOff(broadcast, MediaType.AUDIO))
  const [cameraOff, setCameraOff] = useState(() => isOff(broadcast, MediaType.VIDEO))
  const [waitsFor, setWaitsFor] = useState({ mic: false, camera: false, side: false })
  const [isMoreOpen, setMoreOpen] = useState(false)
  // Merges into the newest state, so that ending the wait for the microphone leaves a wait for the
  // camera as it is.
  const wait = (change: Partial<typeof waitsFor>) => setWaitsFor((old) => ({ ...old, ...change }))

  // Runs at mount too, so the shared class data has the camera's state before anybody presses.
  useEffect(() => setIsLiveClassCameraOff(cameraOff), [cameraOff])
  useObservable(broadcastObservables.getMicOffObservable, (off) => {
    setMicOff(off)
    wait({ mic: false })
  })
  useObservable(broadcastObservables.getCameraOffObservable, (off) => {
    setCameraOff(off)
    wait({ camera: false })
  })
  useObservable(broadcastObservables.getCameraToggledObservable, () => wait({ side: false }))
  // openWhiteboard and closeWhiteboard trigger this as well, so the sheet goes away when the board
  // is switched from it.
  useObservable(ClassroomPageObservables.getWhiteboardScreenSharingObservable, () => setMoreOpen(false))

  const toggleMic = () => {
    wait({ mic: true })
    void broadcast.toggleMicMute()
  }
  const toggleCamera = () => {
    // Refuses before the wait begins: nothing is asked of the broadcast here, so no report would
    // come to end it.
    if (liveClassCameraDisabledPages.includes(pageName)) return showToast('Camera is already in use')
    wait({ camera: true })
    void broadcast.toggleCameraMute()
  }
  const changeSide = () => {
    wait({ side: true })
    void broadcast.changeCamera()
  }
  // Muting and changing sides both work on the camera, so a wait for either one blocks both
  // buttons.
  const cameraWaits = waitsFor.camera || waitsFor.side
  return (
    <View style={styles.row}>
      <Control
        label={micOff ? 'Turn the microphone on' : 'Turn the microphone off'}
        icon={micOff ? 'mic-off' : 'mic'}
        type="MaterialIcons"
        busy={waitsFor.mic}
        onPress={toggleMic}
      />
      <Control
        label={cameraOff ? 'Turn the camera on' : 'Turn the camera off'}
        icon={cameraOff ? 'videocam-off' : 'videocam'}
        type="MaterialIcons"
        busy={cameraWaits}
        onPress={toggleCamera}
      />
      <Control
        label="Other camera"
        icon="camera-reverse"
        busy={cameraWaits}
        disabled={cameraOff}
        onPress={changeSide}
      />
      <Control
        label={isGridView ? 'Show one participant large' : 'Show everybody'}
        icon={isGridView ? 'grid' : 'grid-outline'}
        onPress={() => ClassroomPageObservables.triggerGridViewToggledObservable(!isGridView)}
      />
      <Control label="More" icon="ellipsis-horizontal" onPress={() => setMoreOpen(true)} />
      <Control label="End call" icon="call-end" type="MaterialIcons" isEnd onPress={onExitCallPressed} />
      <MoreSheet {...view} visible={isMoreOpen} sharing={sharing} onClose={() => setMoreOpen(false)} />
    </View>
  )
}

interface ControlProps {
  label: string
  icon: GlyphName
  type?: IconType
  busy?: boolean
  disabled?: boolean
  isEnd?: boolean
  onPress(): void
}

/**
 * A busy button shows a loader and takes no press, which keeps a second toggle from going out
 * before the first is reported. Only a disabled one is dimmed.
 */
const Control = ({ label, icon, type = 'Ionicons', busy, disabled, isEnd, onPress }: ControlProps) => (
  <Touchable
    style={[styles.button, isEnd && styles.end, disabled && styles.disabled]}
    accessibilityLabel={label}
    accessibilityState={{ busy, disabled }}
    disabled={busy || disabled}
    onPress={onPress}
  >
    {busy ? <CircularLoader color="#fff" /> : <FontIcon type={type} name={icon} color="#fff" />}
  </Touchable>
)

const styles = StyleSheet.create({
  row: {
    height: 55,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
    width: '100%',
    maxWidth: 480,
    alignSelf: 'center',
  },
  button: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 22,
    backgroundColor: 'rgba(73,80,87,0.85)',
  },
  disabled: { opacity: 0.5 },
  end: { backgroundColor: '#dc3545' },
})
