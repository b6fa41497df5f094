import { useLayoutEffect, useMemo, useRef } from 'react'
import { StyleSheet, Text, View, type TextStyle } from 'react-native'
import { meetingHost } from '@/core/services/env'
import { openLink } from '@/platform/links'
import { apiLoaderObservables } from './loaders/chat'
import { MarkedText } from './MarkedText'
import { textSegments } from './textLinks'
import { ViewMoreText } from './ViewMoreText'

interface Props {
  text: string
  /** Without it the whole text is shown. */
  numberOfLines?: number
  color?: string
  linkColor?: string
  fontSize?: number
  /** Applies the chat's markup. */
  formatText?: boolean
  showBoldText?: boolean
  /** Told by how many pixels the text grows when it is opened or cut again. */
  onGrow?: (by: number) => void
  /** Also on a link, which a tap opens. */
  onLongPress?: () => void
}

async function open(link: string) {
  if (await openLink(link)) apiLoaderObservables.triggerMsgClickedObservable(true)
}

/** The text of a message: its links can be tapped, and a long one is cut. */
export function ClickableTextTruncate(props: Props) {
  const {
    text,
    numberOfLines,
    color = '#000',
    linkColor = '#0000EE',
    fontSize = 16,
    formatText,
    showBoldText,
    onGrow,
  } = props
  const holds = !!props.onLongPress
  const held = useRef(props.onLongPress)
  useLayoutEffect(() => void (held.current = props.onLongPress))
  // The rows of a chat are drawn often; the same pieces cost no new measuring.
  const pieces = useMemo(
    () =>
      textSegments(text, meetingHost).map((segment, at) => (
        <Text
          key={at}
          style={[segment.link && { color: linkColor }, !formatText && showBoldText && styles.strong]}
          {...(segment.link && {
            onPress: () => void open(segment.text),
            onLongPress: holds ? () => held.current?.() : undefined,
            accessibilityRole: 'link',
          })}
        >
          {formatText ? <MarkedText text={segment.text} /> : segment.text}
        </Text>
      )),
    [text, formatText, showBoldText, holds, linkColor],
  )
  // A short text fits however narrow its place is, and measuring costs time in a long chat.
  const mayBeCut = numberOfLines && (text.includes('\n') || text.length > numberOfLines * 12)
  if (!pieces.length) return null
  const style: TextStyle = { color, fontSize, lineHeight: fontSize + 3, letterSpacing: 0.1 }
  return (
    <View style={styles.box}>
      {mayBeCut ? (
        <ViewMoreText
          text={pieces}
          numberOfLines={numberOfLines}
          textStyle={style}
          afterExpand={onGrow}
          afterCollapse={(hidden) => onGrow?.(-hidden)}
        />
      ) : (
        <Text style={style}>{pieces}</Text>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  box: { padding: 2 },
  strong: { fontWeight: '600' },
})
