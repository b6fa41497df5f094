import { useEffect, useRef, useState } from 'react'
import { Animated } from 'react-native'

/** The controls over a video: they stay until a tap, then fade away; another tap brings them back, also halfway. */
export function useControls() {
  const [shown, setShown] = useState(true)
  const [opacity] = useState(() => new Animated.Value(1))
  const fading = useRef<Animated.CompositeAnimation>(undefined)
  useEffect(() => () => fading.current?.stop(), [])

  const show = () => {
    fading.current?.stop()
    fading.current = undefined
    opacity.setValue(1)
    setShown(true)
  }
  const hide = () => {
    fading.current = Animated.timing(opacity, { toValue: 0, duration: 800, useNativeDriver: true })
    fading.current.start(({ finished }) => {
      if (!finished) return
      fading.current = undefined
      setShown(false)
    })
  }
  return { shown, opacity, show, toggle: () => (shown && !fading.current ? hide() : show()) }
}
