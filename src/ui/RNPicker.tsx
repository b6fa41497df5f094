/*
 * Draws a field that opens a sheet with one row for each child option, and reports the row that is
 * pressed. The children are never rendered: their props are read into a plain array on each
 * render, and both the label of the field and the rows come from that array. `RNPicker` holds the
 * state and decides which option is chosen; `Options` draws the list, brings the chosen row into
 * view, and hands a press back through `pick`.
 */
import { Children, isValidElement, useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react'
import {
  FlatList,
  StyleSheet,
  Text,
  useWindowDimensions,
  View,
  type StyleProp,
  type ViewStyle,
} from 'react-native'
import { variables } from '@/core/common/theme'
import { BottomSheet } from './BottomSheet'
import { colors, space, text } from './design'
import { PickBox } from './PickBox'
import { SheetFrame } from './SheetFrame'
import { Touchable } from './Touchable'

interface ItemProps<V> {
  label: string
  value: V
}

/** One option; the picker draws it. */
export const RNPickerItem: <V>(props: ItemProps<V>) => ReactNode = () => null

interface Props<V> {
  /** The heading of the sheet. */
  title?: string
  value?: V
  /** Another name of `value`. */
  selectedValue?: V
  /** What the field reads while nothing is chosen. */
  selectedItemLabel?: string
  enabled?: boolean
  loading?: boolean
  style?: StyleProp<ViewStyle>
  onValueChange?: (value: V, index: number) => void
  children?: ReactNode
}

/**
 * `Children.toArray` flattens nested arrays and drops null and booleans, and the filter drops bare
 * text, so an index counts the remaining elements only. The type of an element isn't checked, and
 * a fragment isn't opened: it would count as one option.
 */
const optionsOf = <V,>(children: ReactNode): ItemProps<V>[] =>
  Children.toArray(children)
    .filter((child) => isValidElement<ItemProps<V>>(child))
    .map(({ props }) => props)

/** The select field of forms. It shows `value`, or its own choice when it is never given one. */
export function RNPicker<V>(props: Props<V>) {
  // The default applies to undefined only: a `value` of null or 0 is a real value and hides
  // `selectedValue`.
  const { value = props.selectedValue, enabled = true, loading, onValueChange } = props
  // Taken from the first render; a title that changes later isn't followed.
  const [title] = useState(props.title)
  const [open, setOpen] = useState(false)
  const [own, setOwn] = useState<{ value: V; index: number }>()
  // Turns true with the first defined value and never goes back. If the caller later passes
  // undefined, the picker therefore shows that nothing is chosen instead of falling back to its
  // own old choice.
  const [led, setLed] = useState(value !== undefined)
  // Setting state while rendering makes React render again at once, before the children; the
  // `!led` guard ends the repetition.
  if (value !== undefined && !led) setLed(true)

  const options = optionsOf<V>(props.children)
  const chosen = led ? value : own?.value
  // An own choice keeps its place while the option there still has the same value. With "Hour" at
  // 1 and "Sixty minutes" at 2, both of value 1, a press on "Hour" stays at 1, where the search
  // from the end would give 2. No match gives -1.
  const index =
    !led && own && options[own.index]?.value === own.value
      ? own.index
      : options.findLastIndex((option) => option.value === chosen)
  // `||` also passes over an empty label, not only a missing option.
  const label = options[index]?.label || props.selectedItemLabel || 'Select'

  // The own choice is stored even when the caller leads, but then it isn't shown: the field
  // changes only once the caller passes the new value.
  const pick = (option: ItemProps<V>, at: number) => {
    setOwn({ value: option.value, index: at })
    setOpen(false)
    onValueChange?.(option.value, at)
  }
  return (
    <>
      <PickBox
        words={label}
        isSet={index >= 0}
        icon={enabled && !open ? 'chevron-down' : undefined}
        disabled={!enabled}
        loading={loading}
        style={props.style}
        onPress={() => setOpen(true)}
        accessibilityRole="combobox"
        accessibilityLabel={[title, label].filter(Boolean).join(', ')}
        accessibilityState={{ expanded: open, disabled: !enabled, busy: !!loading }}
      />
      <BottomSheet isVisible={open} onForceCloseModal={() => setOpen(false)}>
        <Options
          title={title}
          options={options}
          chosen={chosen}
          start={index}
          pick={pick}
          close={() => setOpen(false)}
        />
      </BottomSheet>
    </>
  )
}

interface OptionsProps<V> {
  title?: string
  options: ItemProps<V>[]
  chosen?: V
  start: number
  pick(option: ItemProps<V>, at: number): void
  close(): void
}

function Options<V>({ title, options, chosen, start, pick, close }: OptionsProps<V>) {
  const { height } = useWindowDimensions()
  const list = useRef<FlatList>(null)
  // Frozen at mount, so a choice that changes while the list stands doesn't move it. It is -1 when
  // nothing is chosen.
  const [first] = useState(start)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  /** Once, when the rows above it have been laid out: the user scrolls on from there. */
  const showChosen = () => {
    // Also runs when `scrollToIndex` fails because the row isn't measured yet, which tries again
    // 50 ms later. Index 0 needs no jump, and the upper bound matters because the options may have
    // become fewer since mount.
    timer.current = setTimeout(() => {
      if (first > 0 && first < options.length)
        list.current?.scrollToIndex({ index: first, viewPosition: 0.5, animated: false })
    }, 50)
  }
  // Keeps the function out of the effect's dependencies. It is made anew on each render, so as a
  // dependency it would start the jump again each time.
  const showAtFirst = useEffectEvent(showChosen)
  useEffect(() => {
    showAtFirst()
    // Stops a pending jump, including a retry, when the list goes away.
    return () => clearTimeout(timer.current)
  }, [])
  return (
    <SheetFrame title={title} onClose={close} style={[styles.sheet, { maxHeight: height - 100 }]}>
      {options.length > 0 && (
        <FlatList
          ref={list}
          style={styles.list}
          data={options}
          keyExtractor={(_, at) => String(at)}
          initialNumToRender={Math.max(0, first) + 10}
          onScrollToIndexFailed={showChosen}
          renderItem={({ item, index }) => {
            const selected = item.value === chosen
            return (
              <Touchable
                style={[styles.option, selected && styles.chosen]}
                pressed="shade"
                onPress={() => pick(item, index)}
                accessibilityRole="radio"
                accessibilityState={{ checked: selected }}
              >
                <Text style={[text.body, selected && styles.bold]}>{item.label}</Text>
              </Touchable>
            )
          }}
          ItemSeparatorComponent={Gap}
        />
      )}
    </SheetFrame>
  )
}

const Gap = () => <View style={styles.gap} />

const styles = StyleSheet.create({
  sheet: { backgroundColor: colors.ground },
  list: { flexGrow: 0, flexShrink: 1 },
  option: {
    minHeight: 50,
    justifyContent: 'center',
    paddingHorizontal: space.l,
    paddingVertical: space.s,
    backgroundColor: colors.surface,
  },
  chosen: { backgroundColor: variables.primaryColorOpacity },
  bold: { fontWeight: 'bold' },
  gap: { height: 2 },
})
