import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { ActivityIndicator, StyleSheet, View, type RefreshControlProps } from 'react-native'

type Place = Pick<MouseEvent, 'clientX' | 'clientY'>

/** From here on letting go refreshes the list. */
const far = 64
const size = 40

/** A list that is pulled down beyond its top loads anew: by a finger, or by a pressed mouse. */
export function RefreshControl({
  refreshing,
  onRefresh,
  enabled = true,
  tintColor,
  style,
  children,
}: RefreshControlProps) {
  const box = useRef<View>(null)
  const [pulled, setPulled] = useState(0)
  const canPull = useEffectEvent(() => enabled && !refreshing)
  const refresh = useEffectEvent(() => onRefresh?.())

  useEffect(() => {
    const element = box.current as unknown as HTMLElement
    const list = element.lastElementChild!
    let start: Place | undefined
    let way = 0
    const begin = (place: Place, target: EventTarget | null) => {
      const typing = target instanceof Element && target.closest('input, textarea')
      start = canPull() && !typing && list.scrollTop <= 0 ? place : undefined
      way = 0
    }
    const move = (event: Event, { clientX, clientY }: Place) => {
      if (!start) return
      const down = clientY - start.clientY
      // Upwards the list scrolls, and sideways something within it.
      if (!way && (list.scrollTop > 0 || down < Math.abs(clientX - start.clientX)))
        return void (start = undefined)
      way = Math.max(0, down - 8) / 2
      if (!way) return
      if (event.cancelable) event.preventDefault()
      // A mouse would mark the texts that it passes.
      getSelection()?.removeAllRanges()
      setPulled(Math.min(way, far * 1.3))
    }
    const end = () => {
      if (start && way >= far) refresh()
      start = undefined
      setPulled(0)
    }
    const onTouch = (event: TouchEvent) => move(event, event.touches[0]!)
    const onMouse = (event: MouseEvent) => (event.buttons & 1 ? move(event, event) : (start = undefined))
    // A row under the pulling mouse isn't meant to open.
    const onClick = (event: Event) => {
      if (way) event.stopPropagation()
      way = 0
    }
    const stop = new AbortController()
    const options = { signal: stop.signal }
    element.addEventListener('touchstart', (event) => begin(event.touches[0]!, event.target), {
      ...options,
      passive: true,
    })
    element.addEventListener('touchmove', onTouch, { ...options, passive: false })
    element.addEventListener('touchend', end, options)
    element.addEventListener('touchcancel', end, options)
    element.addEventListener('mousedown', (event) => begin(event, event.target), options)
    window.addEventListener('mousemove', onMouse, options)
    window.addEventListener('mouseup', end, options)
    element.addEventListener('click', onClick, { ...options, capture: true })
    return () => stop.abort()
  }, [])

  const shown = refreshing || pulled > 0
  const down = refreshing ? far : pulled
  return (
    <View ref={box} style={[style, styles.box]}>
      {shown && (
        <View
          style={[
            styles.sign,
            { transform: [{ translateY: down - size }], opacity: Math.min(1, down / far) },
          ]}
        >
          <ActivityIndicator color={tintColor ?? '#555'} animating={refreshing} hidesWhenStopped={false} />
        </View>
      )}
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  box: { flexGrow: 1, flexShrink: 1, overflow: 'hidden', overscrollBehaviorY: 'contain' } as object,
  sign: {
    position: 'absolute',
    top: 0,
    left: '50%',
    marginLeft: -size / 2,
    zIndex: 1,
    width: size,
    height: size,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: size / 2,
    backgroundColor: '#fff',
    boxShadow: '0 1px 6px rgba(0,0,0,0.25)',
    pointerEvents: 'none',
  },
})
