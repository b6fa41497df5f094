/*
 * Draws a search field with a magnifier and, while there is text, a button that clears it. The
 * text belongs to the caller: typing and clearing both go through `onChange`, and the field shows
 * whatever `value` comes back. Only the focus is tracked here, for the ring around the box.
 */
import { useRef, useState } from 'react'
import { StyleSheet, TextInput, View, type StyleProp, type ViewStyle } from 'react-native'
import { bareInput, colors, column, radius, space, text, touch } from './design'
import { Icon } from './Icon'
import { Touchable } from './Touchable'

interface Props {
  value: string
  /**
   * Called for each change of the text, and with '' by the clear button, so a caller needs no
   * separate handling for clearing.
   */
  onChange(text: string): void
  placeholder?: string
  autoFocus?: boolean
  /** What the keyboard writes in capitals by itself. */
  capitals?: 'none' | 'characters'
  /** The keyboard's search key, where a search only starts with it. */
  onSearch?(): void
  /** Fills its place, not only the column of a list. */
  wide?: boolean
  /**
   * Goes to the outer view, so it places the box on the page without replacing the box's own look.
   */
  style?: StyleProp<ViewStyle>
}

/** Put it above a list, not into it: typing must not lose the focus when the rows change. */
export const SearchBox = ({ style, ...rest }: Props) => (
  <View style={style}>
    <Box {...rest} />
  </View>
)

function Box({
  value,
  onChange,
  placeholder = 'Search',
  autoFocus,
  capitals,
  onSearch,
  wide,
}: Omit<Props, 'style'>) {
  // Needed so that the clear button can give the focus back to the field.
  const input = useRef<TextInput>(null)
  const [focused, setFocused] = useState(false)
  return (
    <View style={[styles.box, !wide && styles.column, focused && styles.focused]}>
      <Icon name="search" size={20} color={colors.soft} />
      <TextInput
        ref={input}
        style={styles.input}
        value={value}
        onChangeText={onChange}
        placeholder={placeholder}
        placeholderTextColor={colors.faint}
        autoFocus={autoFocus}
        autoCapitalize={capitals}
        autoCorrect={false}
        returnKeyType="search"
        onSubmitEditing={onSearch}
        onFocus={() => setFocused(true)}
        onBlur={() => setFocused(false)}
        accessibilityLabel={placeholder}
        accessibilityRole="search"
      />
      {value !== '' && (
        <Touchable
          style={styles.clear}
          onPress={() => {
            // The caller must store the empty text, or the old one stays. Focusing afterwards lets
            // the user type on at once, even if the press took the focus away.
            onChange('')
            input.current?.focus()
          }}
          accessibilityLabel="Clear search"
        >
          <Icon name="close-circle" size={20} color={colors.faint} />
        </Touchable>
      )}
    </View>
  )
}

/**
 * Order matters in `input`: `lineHeight` is unset after `text.body` has been spread, and
 * `bareInput` comes last so that its entries win.
 */
const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: touch,
    paddingLeft: space.m,
    borderRadius: radius.round,
    backgroundColor: colors.ground,
  },
  column: { alignSelf: 'center', width: '100%', maxWidth: column - 2 * space.l },
  focused: { boxShadow: `0 0 0 1.5px ${colors.accent}` },
  input: {
    ...text.body,
    lineHeight: undefined,
    flex: 1,
    minWidth: 0,
    minHeight: touch,
    paddingHorizontal: space.s,
    ...bareInput,
  },
  clear: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
})
