import { useState, type ReactNode } from 'react'
import { StyleSheet, Text, View, type StyleProp, type TextStyle } from 'react-native'
import { variables } from '@/core/common/theme'

type Content = ReactNode | readonly ReactNode[]

interface Props {
  text?: Content
  numberOfLines: number
  textStyle?: StyleProp<TextStyle>
  /** Shows the whole text elsewhere, in place of opening it here. */
  onViewMorePressed?: () => void
  /** Both are told how many pixels the cut hides. */
  afterExpand?: (hidden: number) => void
  afterCollapse?: (hidden: number) => void
}

const pieces = (content: Content): readonly ReactNode[] => (Array.isArray(content) ? content : [content])

function same(a: Content, b: Content): boolean {
  const [left, right] = [pieces(a), pieces(b)]
  return left.length === right.length && left.every((piece, at) => piece === right[at])
}

interface Whole {
  of: Content
  lines: number
  width: number
  /** For another width, the former one until it is measured: the button under it stays, and doesn't change the width. */
  height?: number
  isMeasured?: boolean
  /** Each measuring has a copy of its own: one that kept its size would not report it again. */
  round: number
}

/** A text cut to a few lines, with "View More" under it when there is more. */
export function ViewMoreText(props: Props) {
  const { text, numberOfLines, textStyle, onViewMorePressed, afterExpand, afterCollapse } = props
  const [open, setOpen] = useState(false)
  const [box, setBox] = useState({ width: 0, height: 0 })
  // The height of the whole text, measured on a hidden copy; whatever is drawn anew with the same contents keeps it.
  const [whole, setWhole] = useState<Whole>()
  if (!whole || whole.lines !== numberOfLines || whole.width !== box.width || !same(whole.of, text)) {
    const isSame = !!whole && same(whole.of, text)
    setWhole({
      of: text,
      lines: numberOfLines,
      width: box.width,
      height: isSame ? whole.height : undefined,
      round: (whole?.round ?? 0) + 1,
    })
    if (whole && !isSame) setOpen(false)
  }
  const more = whole?.height !== undefined && (open || whole.height > box.height + 1)

  if ((text ?? '') === '' || (Array.isArray(text) && !text.length)) return null
  const toggle = () => {
    if (!open && onViewMorePressed) return onViewMorePressed()
    setOpen(!open)
    ;(open ? afterCollapse : afterExpand)?.((whole?.height ?? box.height) - box.height)
  }
  return (
    <View>
      <Text
        style={textStyle}
        numberOfLines={open ? undefined : numberOfLines}
        onLayout={({ nativeEvent: { layout } }) =>
          setBox(open ? { ...box, width: layout.width } : { width: layout.width, height: layout.height })
        }
      >
        {text as ReactNode}
      </Text>
      {whole && !whole.isMeasured && box.width > 0 && (
        <Text
          key={whole.round}
          style={[textStyle, styles.whole]}
          onLayout={({ nativeEvent: { layout } }) =>
            setWhole({ ...whole, height: layout.height, isMeasured: true })
          }
          aria-hidden
        >
          {text as ReactNode}
        </Text>
      )}
      {more && (
        <Text style={styles.toggle} onPress={toggle} accessibilityRole="button">
          {open ? 'View Less' : 'View More'}
        </Text>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  whole: { position: 'absolute', left: 0, right: 0, top: 0, opacity: 0, pointerEvents: 'none' },
  toggle: {
    alignSelf: 'flex-end',
    // As high as a finger needs, part of it over the end of the text.
    marginTop: -8,
    paddingVertical: 14,
    paddingLeft: 16,
    fontSize: 12,
    lineHeight: 16,
    fontWeight: '500',
    color: variables.primaryPalette1,
  },
})
