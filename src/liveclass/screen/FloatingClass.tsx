/*
 * Places the running class above the pages and switches it between full screen and a box that can
 * be dragged. The size is read from the shared state of the class and changed through an
 * observable, so back presses and a turned device take the same way as other callers. One animated
 * value holds where the box is; `boxPlaces` supplies its first place and the mapping to the
 * screen. The class itself stays mounted through every change of size.
 */
import { useEffect, useEffectEvent, useLayoutEffect, useRef, useState } from 'react'
import { Animated, PanResponder, StyleSheet, useWindowDimensions, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useHeld } from '@/core/hubs/hub'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import { observables } from '@/core/hubs/observables'
import { useLiveClass } from '@/liveclass/state/running'
import { hideKeyboard } from '@/platform/keyboard'
import type { LiveClassroomDataRecord } from '@/records/classroom'
import { useCovering } from '@/ui/covering'
import { addBackHandler } from '@/ui/navigation/back'
import { fetchFont } from '@/ui/FontIcon'
import { fetchGestures } from '@/ui/gestures'
import { setFloatingHeight, useFootHeight, useIsBare, useTabBarHeight } from '@/ui/navigation/foot'
import { navigationRef } from '@/ui/navigation/moves'
import { boxPlaces, box } from './boxPlaces'
import { LiveClassScreen, type LiveClassScreenHandle } from './LiveClassScreen'

/**
 * How far, in points, a finger may stray and still be pressing a button: at 2 the button keeps the
 * touch, at 3 the box asks for it.
 */
const grip = 2
// The buttons of the class are drawn with it.
fetchFont('MaterialIcons').catch(() => undefined)
// Whoever opens the whiteboard draws at once.
fetchGestures().catch(() => undefined)

/** Holds the live class above all pages: it fills the screen, or is a small box that can be moved about. */
export function FloatingClass({ liveClassroomData }: { liveClassroomData: LiveClassroomDataRecord }) {
  const window = useWindowDimensions()
  const insets = useSafeAreaInsets()
  const pageName = useHeld(observables.getPageRouteObservable) ?? ''
  const isFull = useLiveClass((running) => running.isFull)
  const screen = useRef<LiveClassScreenHandle>(null)
  // Made once by the initialiser, like the responder below, so a render in the middle of a drag
  // doesn't replace them.
  const [place] = useState(() => new Animated.ValueXY())
  const [drag] = useState(() =>
    PanResponder.create({
      // A mouse may have left the box before it is told of the first movement.
      onStartShouldSetPanResponder: () => true,
      onMoveShouldSetPanResponder: (_, { dx, dy }) => Math.abs(dx) > grip || Math.abs(dy) > grip,
      // The place so far moves into the offset, because `dx` counts from 0 in each gesture. A box
      // at 120 that is dragged by 30 is then drawn at 150.
      onPanResponderGrant: () => place.extractOffset(),
      onPanResponderMove: Animated.event([null, { dx: place.x, dy: place.y }], { useNativeDriver: false }),
      // Offset and movement become one value again: 120 and 30 turn into 150 with no offset.
      // Without this, the next `setValue` would land shifted by what was left.
      onPanResponderRelease: () => place.flattenOffset(),
      // Once dragged, the box doesn't give the gesture to another view that asks for it. The
      // system can still end it, so the case below settles the value as well.
      onPanResponderTerminationRequest: () => false,
      onPanResponderTerminate: () => place.flattenOffset(),
    }),
  )
  useCovering(isFull)
  // On a bare page the box is only hidden, not unmounted, so the class goes on.
  const isAway = useIsBare() && !isFull
  const isPortrait = window.width < window.height
  const places = boxPlaces(window, insets, useFootHeight() + useTabBarHeight())
  // A class that fills the screen or is hidden claims no room from the lists beneath.
  const room = isFull || isAway ? 0 : places.room
  // The height is reported under its own name, 'class', and returned to 0 when the box goes.
  useEffect(() => {
    setFloatingHeight(room, 'class')
    return () => setFloatingHeight(0, 'class')
  }, [room])

  // Being an effect event, it reads the latest places without making them a reason to run. A new
  // page or a turned device therefore doesn't throw the box back to where it began.
  const onSize = useEffectEvent(() => {
    hideKeyboard()
    if (!isFull) place.setValue(places.first)
  })
  // A layout effect runs before painting, so the shrunken box isn't seen at its former place
  // first.
  useLayoutEffect(() => onSize(), [isFull])
  // A phone that is turned wants to see the class; a window that has always been wide doesn't.
  const onTurned = useEffectEvent(() => {
    // Only a wide window leads to full screen; turning back to portrait leaves the size as it is.
    if (!isPortrait && !isFull) ClassroomPageObservables.triggerLiveClassFullScreenObservable(true)
  })
  // Depends on the direction alone, so shrinking the class while the device lies wide isn't undone
  // at once.
  useEffect(() => onTurned(), [isPortrait])

  // True means that the press was used up. In full screen it shrinks the class.
  const onBack = useEffectEvent(() => {
    if (isFull) {
      ClassroomPageObservables.triggerLiveClassFullScreenObservable(false)
      return true
    }
    // With the small box, back belongs to the pages as long as they have somewhere to go. On the
    // last one it would leave the app, so the class asks first.
    if (navigationRef.isReady() && navigationRef.canGoBack()) return false
    screen.current?.showExitAlert()
    return true
  })
  // The handler is registered anew with each size, as its rank differs: 'overlay' in full screen,
  // 'floating' as a box.
  useEffect(() => addBackHandler(isFull ? 'overlay' : 'floating', () => onBack()), [isFull])

  // Both sizes use the same elements and differ only in styles and handlers. Separate trees would
  // unmount `LiveClassScreen` and with it the running class.
  return (
    <Animated.View
      {...(isFull ? undefined : drag.panHandlers)}
      style={
        isFull
          ? styles.full
          : [
              styles.box,
              isAway && styles.away,
              {
                transform: [
                  { translateX: place.x.interpolate(places.x) },
                  { translateY: place.y.interpolate(places.y) },
                ],
              },
            ]
      }
      aria-label="Live class"
      role={isFull ? 'dialog' : undefined}
      aria-modal={isFull}
      accessibilityViewIsModal={isFull}
    >
      <View
        style={[
          styles.inside,
          // A padding would leave out the bars, which have places of their own.
          isFull && {
            marginTop: insets.top,
            marginBottom: insets.bottom,
            marginHorizontal: Math.max(insets.left, insets.right),
          },
        ]}
      >
        <LiveClassScreen
          ref={screen}
          liveClassroomData={liveClassroomData}
          showLiveClassFullScreen={isFull}
          isPortrait={isPortrait}
          pageName={pageName}
        />
      </View>
    </Animated.View>
  )
}

/**
 * `touchAction` keeps browsers from scrolling with the finger that drags the box; the cast lets
 * such web styles past the types.
 */
const styles = StyleSheet.create({
  full: { ...StyleSheet.absoluteFill, backgroundColor: '#000' },
  box: {
    position: 'absolute',
    top: 0,
    left: 0,
    ...box,
    borderRadius: 5,
    borderWidth: 1,
    borderColor: 'rgba(255,255,255,0.4)',
    backgroundColor: '#000',
    boxShadow: '0 2px 8px rgba(0,0,0,0.4)',
    touchAction: 'none',
    // Browsers would mark texts where the mouse drags it.
    userSelect: 'none',
  } as object,
  away: { display: 'none' },
  inside: { flex: 1, overflow: 'hidden' },
})
