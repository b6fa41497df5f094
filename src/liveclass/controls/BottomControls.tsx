/*
 * Holds the bottom bar of a class, decides when it is visible and leads the user out. Touches and
 * full screen changes arrive through the hub and move isShown, which grid view and whiteboard
 * override. The exit button and the parent's ref both go through showExitAlert, and a confirmed
 * exit ends in onPressClose, with true to stop the class for everybody and false to leave it.
 * Screen sharing is set up once here and handed down to the buttons.
 */
import { useImperativeHandle, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { Animated } from '@/platform/motion'
import { useObservable } from '@/core/hubs/hub'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import type { BottomControlsProps } from '@/liveclass/screen/views'
import { useLiveClass } from '@/liveclass/state/running'
import { VerticalParticipantView } from '@/liveclass/tiles/VerticalParticipantView'
import { os } from '@/platform/os'
import { useAsk } from '@/ui/ask'
import { BottomButtons } from './BottomButtons'
import { HostExitDialog } from './HostExitDialog'
import { useScreenSharing } from './useScreenSharing'

/**
 * How far the bar moves down to hide; 55 is also the height of the button row.
 */
const height = os === 'ios' ? 85 : 55

/** The bar along the bottom of a class. It slides away at a touch on the video, and asks how the user wants to leave. */
export function BottomControls({ ref, onPressClose, pageName, ...view }: BottomControlsProps) {
  const { broadcast, isGridView, fullScreenLiveRoom, whiteboardScreen, isPortrait } = view
  const [isShown, setShown] = useState(true)
  const [isChoosing, setChoosing] = useState(false)
  const ask = useAsk()
  const sharing = useScreenSharing(broadcast)
  // A touch brings a hidden bar back in whatever view, but hides a shown one only when neither
  // whiteboard nor grid is on.
  useObservable(ClassroomPageObservables.getLiveClassScreenTouchObservable, () => {
    if (!isShown) setShown(true)
    else if (!whiteboardScreen && !isGridView) setShown(false)
  })
  // Leaving full screen resets the bar, so that it is there when the class fills the screen again.
  useObservable(ClassroomPageObservables.getLiveClassFullscreenObservable, (full) => {
    if (!full) setShown(true)
  })

  /** The class keeps a host when this device leaves. */
  const isShared = useLiveClass(() => broadcast._numberOfHosts > 1 || broadcast.isElsewhere)
  // The other host has left first: there is nothing to choose any more.
  if (isChoosing && !isShared) setChoosing(false)

  // A host with _numberOfHosts at 2 gets the dialog with both ways out. With 1, and the class not
  // elsewhere, the host gets a plain question whose yes calls onPressClose(true); a participant's
  // yes calls it with false.
  const showExitAlert = async () => {
    // Read once, before waiting for the answer, so that what happens matches the question that was
    // put.
    const isHost = broadcast._amIHost
    // An iPhone's user ends the sharing first, and presses again.
    if (broadcast.screenSharing && sharing.picker) return sharing.stop()
    if (isHost && isShared) return setChoosing(true)
    const leaves = await ask({
      title: 'Exit',
      icon: 'warning-outline',
      tone: 'danger',
      text: isHost
        ? 'Do you really want to stop the live class?'
        : 'Do you really want to exit from the live class?',
      yes: isHost ? 'Stop' : 'Exit',
      no: 'Cancel',
    })
    if (leaves) onPressClose(isHost)
  }
  // Without a dependency list the handle is renewed at each render, so the parent reaches the
  // current showExitAlert.
  useImperativeHandle(ref, () => ({
    showExitAlert: () => void showExitAlert(),
    onClickStopScreensharing: sharing.stop,
  }))

  const isVisible = isShown || isGridView || whiteboardScreen
  return (
    <>
      {sharing.picker}
      {fullScreenLiveRoom && (
        <Animated.View
          style={[
            !isGridView && styles.floating,
            slide,
            { transform: [{ translateY: isVisible ? 0 : height }] },
          ]}
        >
          {isPortrait && !isGridView && <VerticalParticipantView {...view} />}
          <View aria-hidden={!isVisible}>
            <BottomButtons
              {...view}
              pageName={pageName}
              sharing={sharing}
              onExitCallPressed={() => void showExitAlert()}
            />
          </View>
        </Animated.View>
      )}
      <HostExitDialog
        visible={isChoosing}
        onClose={() => setChoosing(false)}
        onLeave={(endForAll) => {
          setChoosing(false)
          onPressClose(endForAll)
        }}
      />
    </>
  )
}

const slide = { transitionProperty: 'transform', transitionDuration: 400 } as const

const styles = StyleSheet.create({
  floating: { position: 'absolute', left: 0, right: 0, bottom: 0, pointerEvents: 'box-none' },
})
