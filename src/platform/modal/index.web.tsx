import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react'
import { createPortal } from 'react-dom'
import { StyleSheet, View, type ModalProps } from 'react-native'
import { openLayer } from './layers'

/** A dialog over the page. The newest one lies on top and has the keyboard to itself; Escape is its back key. */
export function PlatformModal(props: ModalProps) {
  const { visible = true, transparent, animationType = 'none', children } = props
  const [layer, setLayer] = useState<HTMLElement>()
  const back = useEffectEvent(() => props.onRequestClose?.(undefined as never))
  const gone = useEffectEvent((old: HTMLElement) => {
    setLayer((now) => (now === old ? undefined : now))
    props.onDismiss?.()
  })
  const fade = animationType !== 'none'

  // Only in a layer that is in the page already can a field take the focus.
  useLayoutEffect(
    () =>
      visible ? openLayer({ fade, show: setLayer, back: () => back(), gone: (old) => gone(old) }) : undefined,
    [visible, fade],
  )
  useEffect(() => {
    if (layer && !layer.contains(document.activeElement)) layer.focus()
  }, [layer])

  if (!layer) return null
  return createPortal(
    <View
      role="dialog"
      aria-modal
      aria-label={props['aria-label'] ?? props.accessibilityLabel}
      style={[styles.fill, !transparent && styles.white]}
    >
      {children}
    </View>,
    layer,
  )
}

const styles = StyleSheet.create({ fill: { flex: 1 }, white: { backgroundColor: '#fff' } })
