/*
 * Turns policy texts, written as plain data, into native text and views. Policy walks the blocks
 * in order and draw picks the layout from the property that a block carries, handing paragraphs to
 * Words and marked lines to Row. Positions serve as keys, which suits texts that do not change
 * order while shown. Sub-headings with an anchor report their layout to the caller, who decides
 * what to do with it.
 */
import { Fragment, type ReactNode } from 'react'
import { StyleSheet, Text, View, type LayoutChangeEvent } from 'react-native'
import { colors, space, text } from '@/ui/design'

/** A paragraph; with a lead, its first words are bold. */
export type Paragraph = string | { lead: string; text: string }
/**
 * A block is told apart by its property name alone, so a new kind needs a name of its own and a
 * branch in draw.
 */
export type Block =
  | { heading: string }
  | { sub: string; anchor?: string }
  | Paragraph
  | { list: Paragraph[]; /** Belongs to the last row of the list above. */ inner?: true }
  | { numbered: (string | { lead: string; items: string[]; end: string })[] }

interface Props {
  blocks: readonly Block[]
  onAnchor?(anchor: string, event: LayoutChangeEvent): void
}

/** Draws a text of headings, paragraphs and lists. */
export const Policy = ({ blocks, onAnchor }: Props) => (
  <>
    {blocks.map((block, at) => (
      <Fragment key={at}>{draw(block, onAnchor)}</Fragment>
    ))}
  </>
)

/**
 * The string test has to come first, because the in operator throws on a string. After the other
 * branches only numbered is left, which the last return relies on.
 */
function draw(block: Block, onAnchor: Props['onAnchor']): ReactNode {
  if (typeof block === 'string' || 'lead' in block) return <Words paragraph={block} />
  if ('heading' in block) {
    return (
      <Text style={styles.heading} accessibilityRole="header">
        {block.heading}
      </Text>
    )
  }
  // The anchor is copied to a constant so that it is still known to be a string inside the
  // callback. Without an anchor or a listener no layout handler is attached.
  if ('sub' in block) {
    const { anchor } = block
    return (
      <Text
        style={styles.sub}
        accessibilityRole="header"
        onLayout={anchor && onAnchor ? (event) => onAnchor(anchor, event) : undefined}
      >
        {block.sub}
      </Text>
    )
  }
  if ('list' in block) {
    return (
      <View style={[styles.list, block.inner && styles.inner]}>
        {block.list.map((item, at) => (
          <Row key={at} mark="•">
            <Words paragraph={item} />
          </Row>
        ))}
      </View>
    )
  }
  // Numbers come from the position: the first clause gets "01. " and the tenth "10. ". Nested
  // items count from "1." and use their own text as key, so the items of one clause must differ.
  return block.numbered.map((clause, at) => (
    <Row key={at} mark={`${String(at + 1).padStart(2, '0')}. `}>
      {typeof clause === 'string' ? (
        <Words paragraph={clause} />
      ) : (
        <>
          <Words paragraph={clause.lead} />
          {clause.items.map((item, place) => (
            <Row key={item} mark={`${place + 1}.`}>
              <Words paragraph={item} />
            </Row>
          ))}
          <Words paragraph={clause.end} />
        </>
      )}
    </Row>
  ))
}

/**
 * Lead and text are joined without a separator, so the space between them must be part of one of
 * the two strings.
 */
const Words = ({ paragraph }: { paragraph: Paragraph }) =>
  typeof paragraph === 'string' ? (
    <Text style={styles.paragraph}>{paragraph}</Text>
  ) : (
    <Text style={styles.paragraph}>
      <Text style={styles.lead}>{paragraph.lead}</Text>
      {paragraph.text}
    </Text>
  )

const Row = ({ mark, children }: { mark: string; children: ReactNode }) => (
  <View style={styles.row}>
    <Text style={styles.mark}>{mark}</Text>
    <View style={styles.item}>{children}</View>
  </View>
)

/**
 * The padding of inner adds up the list padding, the minimum width of a mark (22) and the row gap,
 * so that nested bullets start under the text of the outer list. Change it together with those
 * three.
 */
const styles = StyleSheet.create({
  heading: {
    fontSize: 20,
    lineHeight: 27,
    fontWeight: 'bold',
    letterSpacing: 0.5,
    color: colors.ink,
    paddingTop: space.xl,
  },
  sub: { fontSize: 15, lineHeight: 21, fontWeight: 'bold', color: colors.ink, paddingTop: space.m },
  paragraph: { fontSize: 15, lineHeight: 23, color: colors.ink },
  lead: { fontWeight: 'bold' },
  list: { gap: space.s, paddingLeft: space.s },
  inner: { paddingLeft: space.s + 22 + space.s },
  row: { flexDirection: 'row', gap: space.s },
  mark: { ...text.small, lineHeight: 23, minWidth: 22 },
  item: { flex: 1, gap: space.s },
})
