import { use, useEffect } from 'react'
import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native'
import { CircularLoader } from './CircularLoader'
import { colors, radius, space, touch } from './design'
import { Icon, type IconName } from './Icon'
import { Touchable } from './Touchable'
import { FormContext } from './typing'

const fills = {
  // White letters of this size are too faint on the lighter colour of the edition.
  main: colors.accent,
  danger: colors.danger,
  outline: colors.surface,
  refuse: colors.surface,
  plain: 'transparent',
}
const inks = {
  main: '#fff',
  danger: '#fff',
  outline: colors.accent,
  refuse: colors.danger,
  plain: colors.accent,
}

interface Props {
  title: string
  onPress(): void
  /** One main button on a page; `outline` for its alternative, `refuse` for a no, `plain` for a text that can be pressed. */
  kind?: keyof typeof fills
  icon?: IconName
  /** Shows the spinner and takes no press meanwhile. */
  busy?: boolean
  disabled?: boolean
  small?: boolean
  /** So large that white letters can be read on the edition's lighter colour. */
  large?: boolean
  style?: StyleProp<ViewStyle>
  testID?: string
}

export function Button(props: Props) {
  const { title, onPress, kind = 'main', icon, busy, disabled, small, large, style, testID } = props
  const ink = inks[kind]
  const form = use(FormContext)
  const sends = busy && kind === 'main'
  useEffect(() => (sends ? form?.send() : undefined), [sends, form])
  return (
    <Touchable
      style={[
        styles.button,
        { backgroundColor: fills[kind] },
        (kind === 'outline' || kind === 'refuse') && styles.outline,
        small && styles.small,
        disabled && !busy && styles.disabled,
        style,
      ]}
      onPress={onPress}
      disabled={disabled || busy}
      accessibilityLabel={title}
      accessibilityState={{ disabled: !!disabled, busy: !!busy }}
      testID={testID}
    >
      {/* The text stays under the spinner, so that the button keeps its size. */}
      <View style={[styles.row, busy && styles.hidden]}>
        {icon && <Icon name={icon} size={small ? 18 : 20} color={ink} />}
        <Text style={[styles.title, small && styles.smallTitle, large && styles.largeTitle, { color: ink }]}>
          {title}
        </Text>
      </View>
      {busy && <CircularLoader style={StyleSheet.absoluteFill} color={ink} />}
    </Touchable>
  )
}

const styles = StyleSheet.create({
  button: {
    minHeight: 50,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: space.xl,
    paddingVertical: space.s,
    borderRadius: radius.m,
  },
  small: { minHeight: touch, paddingHorizontal: space.l, alignSelf: 'flex-start' },
  outline: { borderWidth: 1, borderColor: colors.edge },
  disabled: { opacity: 0.45 },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  hidden: { opacity: 0 },
  title: { flexShrink: 1, fontSize: 17, lineHeight: 22, fontWeight: '600', textAlign: 'center' },
  smallTitle: { fontSize: 15, lineHeight: 20 },
  largeTitle: { fontSize: 19, lineHeight: 24, fontWeight: 'bold' },
})
