/*
 * Creates the object that runs one class and draws what the shared state says about it. While the
 * status is 'init' or 'connecting' a loader stands here, and it is the loader that starts the
 * class. After that come the picture, grid or whiteboard, then the controls above them; a
 * disconnected class draws nothing. Leaving goes through `running.disconnect`, whether asked for
 * by the controls or by the parent through the ref.
 */
import { useEffect, useImperativeHandle, useRef, useState, type Ref } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import { BottomControls } from '@/liveclass/controls/BottomControls'
import { PipTopControls } from '@/liveclass/controls/PipTopControls'
import { TopControls } from '@/liveclass/controls/TopControls'
import { useLiveClass } from '@/liveclass/state/running'
import { GridViewParticipants } from '@/liveclass/tiles/GridViewParticipants'
import { LargeVideoScreen } from '@/liveclass/tiles/LargeVideoScreen'
import { ParticipantsSideView } from '@/liveclass/tiles/ParticipantsSideView'
import { WhiteBoard } from '@/liveclass/whiteboard/WhiteBoard'
import { keepAwake } from '@/platform/keepAwake'
import { setOrientation } from '@/platform/orientation'
import type { LiveClassroomDataRecord } from '@/records/classroom'
import { AppStatusBar } from '@/ui/AppStatusBar'
import { space } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { LiveClassLoader } from './LiveClassLoader'
import { RunningClass } from './RunningClass'
import type { BottomControlsHandle } from './views'
import { WaitForHostLoader } from './WaitForHostLoader'

/**
 * What the parent may call from outside, as it does for a back press on the last page.
 */
export interface LiveClassScreenHandle {
  showExitAlert(): void
}
interface Props {
  ref: Ref<LiveClassScreenHandle>
  liveClassroomData: LiveClassroomDataRecord
  showLiveClassFullScreen: boolean
  isPortrait: boolean
  /** The page beneath. */
  pageName: string
}

/** Runs one live class and draws it, in full screen or in the small box. */
export function LiveClassScreen({ ref, liveClassroomData, showLiveClassFullScreen, ...rest }: Props) {
  // Built once per mounting: other `liveClassroomData` in a later render doesn't reach it, and a
  // different class needs a new mounting.
  const [running] = useState(() => new RunningClass(liveClassroomData))
  // Null until `BottomControls` is drawn, so each use reads it when called and allows for null.
  const controls = useRef<BottomControlsHandle>(null)
  // What `open` returns is handed to React as the cleanup, so this arrow must go on returning it.
  useEffect(() => running.open(), [running])
  useEffect(keepAwake, [])
  // `void` drops the result, since React accepts only a function or undefined from an effect.
  useEffect(() => void setOrientation('free'), [])
  // Without a list of dependencies the handle is renewed after each render.
  useImperativeHandle(ref, () => ({
    // Before the class has begun there is nothing to ask.
    showExitAlert: () => (controls.current ? controls.current.showExitAlert() : running.disconnect()),
  }))
  // All hooks stand above the first early return, as React needs the same ones in the same order
  // on every render.
  const status = useLiveClass((now) => now.status)
  const classroom = useLiveClass((now) => now.classroom)
  const showWaitForHostDialog = useLiveClass((now) => now.isWaitingForHost)
  const isGridView = useLiveClass((now) => now.isGrid)
  const whiteboardScreen = useLiveClass((now) => now.isBoard)
  // Only the number is taken here, which is all that the small box shows of the people.
  const participants = useLiveClass((now) => now.people.length)
  // Both states return the same element, so the loader stays mounted from one to the other and
  // doesn't begin the class twice.
  if (status === 'init' || status === 'connecting')
    return (
      <LiveClassLoader
        fullScreenLiveRoom={showLiveClassFullScreen}
        onStartOrJoinLive={() => void running.onStartOrJoinLive()}
      />
    )
  // `broadcast` is a plain field and not part of the watched state; a render that follows a change
  // of status picks it up.
  const { broadcast } = running
  // The check for `broadcast` also lets the views below take it as present.
  if (status === 'disconnected' || !broadcast) return null
  const { isPortrait, pageName } = rest
  // The grid goes before the whiteboard: with both set, the grid is drawn. Without a grid, the
  // whiteboard appears in full screen only; the small box has a note instead, which gives way
  // while the host is awaited.
  const view = { classroom, isGridView, whiteboardScreen, isPortrait }
  // The small box never has two sets of buttons. Waiting without a whiteboard, the loader may show
  // its expand button and `PipTopControls` is left out; with a whiteboard, or once the waiting is
  // over, it is the other way round.
  const shared = { ...view, broadcast, fullScreenLiveRoom: showLiveClassFullScreen }
  // What comes later lies above: nothing here needs a place in front of the others by itself.
  return (
    <>
      {showLiveClassFullScreen && <AppStatusBar backgroundColor="#000" />}
      <View style={[styles.main, isGridView && styles.grid]}>
        {isGridView ? (
          <GridViewParticipants {...shared} />
        ) : (
          <View
            style={[styles.main, !showLiveClassFullScreen && styles.held]}
            onTouchEnd={() =>
              showLiveClassFullScreen && ClassroomPageObservables.triggerLiveClassScreenTouchObserver()
            }
          >
            {!whiteboardScreen ? (
              <LargeVideoScreen
                {...shared}
                onStopScreenSharing={() => controls.current?.onClickStopScreensharing()}
              />
            ) : showLiveClassFullScreen ? (
              <View style={styles.board}>
                <WhiteBoard {...shared} broadcastId={classroom.broadcastID} />
              </View>
            ) : (
              !showWaitForHostDialog && <BoardElsewhere />
            )}
          </View>
        )}
        {!isGridView && !isPortrait && showLiveClassFullScreen && <ParticipantsSideView {...shared} />}
        {showWaitForHostDialog && (
          <WaitForHostLoader
            fullScreenLiveRoom={showLiveClassFullScreen}
            showExpandButton={!isGridView && !whiteboardScreen && !showLiveClassFullScreen}
            onTimeoutCompleted={running.stopLiveClassroom}
          />
        )}
        {!showLiveClassFullScreen && (whiteboardScreen || !showWaitForHostDialog) && (
          <PipTopControls participants={participants} />
        )}
      </View>
      {showLiveClassFullScreen && <TopControls {...shared} />}
      <BottomControls
        {...shared}
        ref={controls}
        pageName={pageName}
        onPressClose={(endForAll) => running.disconnect(endForAll)}
      />
    </>
  )
}

/** Nobody could draw in the small box. */
const BoardElsewhere = () => (
  <View style={styles.elsewhere}>
    <Icon name="easel-outline" size={24} color="#fff" />
    <Text style={styles.note}>Switch to fullscreen mode to view the whiteboard</Text>
  </View>
)

/**
 * `held` applies only in the small box, where the touch handler of the picture does nothing
 * anyway.
 */
const styles = StyleSheet.create({
  main: { flex: 1 },
  // The box is dragged, not the picture in it, as browsers would have it.
  held: { pointerEvents: 'none' },
  // Room for the bar above.
  grid: { paddingTop: 40 },
  // Room for the bars above and below.
  board: { flex: 1, paddingTop: 40, paddingBottom: 55 },
  elsewhere: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.xs, padding: space.s },
  note: { fontSize: 12, lineHeight: 16, textAlign: 'center', color: '#fff' },
})
