import { useRef, useState } from 'react'
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { Backdrop } from './Backdrop'
import { colors, radius, shadow, space, text, touch } from './design'
import { Icon, type IconName } from './Icon'
import { Modal } from './Modal'
import { Touchable } from './Touchable'

export interface MenuEntry {
  text: string
  icon?: IconName
  danger?: boolean
  onPress(): void
}

interface Props {
  /** Entries that don't apply may be null or false. */
  entries: readonly (MenuEntry | null | false | undefined)[]
  label?: string
  icon?: IconName
  color?: string
}

/** The three dots at the right of a header or a row, with the list that they open. Without entries there are none. */
export function Menu({ entries, label = 'More', icon = 'ellipsis-vertical', color = '#fff' }: Props) {
  const button = useRef<View>(null)
  const window = useWindowDimensions()
  const [place, setPlace] = useState<{ top: number; left?: number; right?: number }>({ top: 0 })
  const [open, setOpen] = useState(false)
  const shown = entries.filter((entry) => !!entry)
  if (!shown.length) return null
  const show = () =>
    button.current?.measureInWindow((x, y, width) => {
      const height = shown.length * 48 + 16
      setPlace({
        top: Math.max(8, Math.min(y, window.height - height - 8)),
        ...(x + width / 2 < window.width / 2 ? { left: x } : { right: window.width - x - width + 4 }),
      })
      setOpen(true)
    })
  const close = () => setOpen(false)
  return (
    <View ref={button} collapsable={false}>
      <Touchable
        style={styles.button}
        onPress={show}
        accessibilityLabel={label}
        accessibilityState={{ expanded: open }}
      >
        <Icon name={icon} size={22} color={color} />
      </Touchable>
      <Modal
        visible={open}
        atOnce
        transparent
        animationType="fade"
        statusBarTranslucent
        navigationBarTranslucent
        supportedOrientations={['portrait', 'landscape']}
        onRequestClose={close}
        onForceCloseModal={close}
      >
        <Backdrop style={styles.clear} onPress={close} />
        <ScrollView style={[styles.list, place, { maxHeight: window.height - place.top - 8 }]}>
          {shown.map((entry) => (
            <Touchable
              key={entry.text}
              style={styles.entry}
              pressed="shade"
              onPress={() => {
                close()
                entry.onPress()
              }}
            >
              {entry.icon && (
                <Icon name={entry.icon} size={20} color={entry.danger ? colors.danger : colors.soft} />
              )}
              <Text style={[text.body, styles.text, entry.danger && styles.danger]}>{entry.text}</Text>
            </Touchable>
          ))}
        </ScrollView>
      </Modal>
    </View>
  )
}

const styles = StyleSheet.create({
  button: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
  clear: { backgroundColor: 'rgba(0,0,0,0.08)' },
  list: {
    position: 'absolute',
    minWidth: 200,
    maxWidth: 300,
    paddingVertical: space.s,
    borderRadius: radius.m,
    backgroundColor: colors.surface,
    ...shadow.raised,
  },
  entry: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 48,
    paddingHorizontal: space.l,
  },
  text: { flexShrink: 1 },
  danger: { color: colors.danger },
})
