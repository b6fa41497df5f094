/*
 * Draws the preview of a link, full or compact. Both exported components go through one card and
 * differ only in whether it stands for a video. A press on the card opens the link and then
 * signals through the chat's observables that a message was clicked; what a long press does is
 * left to the caller.
 */
import { StyleSheet, Text, View } from 'react-native'
import { variables } from '@/core/common/theme'
import { openLink } from '@/platform/links'
import type { UrlInfoRecord } from '@/records/chat'
import { ClickableTextTruncate } from '@/ui/ClickableTextTruncate'
import { colors, radius, space, text, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { apiLoaderObservables } from '@/ui/loaders/chat'
import { Picture } from '@/ui/Picture'
import { Touchable } from '@/ui/Touchable'
import { useContentWidth } from './useBubbleWidth'

interface Props {
  urlInfo: UrlInfoRecord
  /** The message that came with the link; shown under the full card when it says more than the link. */
  text?: string
  /** Told by how many pixels that message grows when it is opened or cut again. */
  onGrow?(by: number): void
  /** The compact form, for a message that is still being written. */
  rowView?: boolean
  /**
   * Works on the card and on the caption alike, so that both parts of the message answer to it.
   */
  onLongPress?(): void
  /**
   * Called only from the compact form, as the full card has no close button.
   */
  onClosePressed?(): void
  /** The compact card stands right under a quoted message. */
  replyMessageVisible?: boolean
  /** The compact card stands right above the field of an attachment page. */
  fromDocAttachScreen?: boolean
}

/** The preview of a website. */
export const PostWebisteUrlInfo = (props: Props) => <LinkCard {...props} />
/** The preview of a video on the video site. */
export const PostYoutubeUrlInfo = (props: Props) => <LinkCard {...props} isVideo />

/**
 * `rowView` chooses the form: the full card takes the content width, has its picture on top and
 * may carry a caption; the compact one is a row with a small picture and a close button. Without
 * an image a website shows its host name instead, while a video keeps the picture, with a play
 * sign over it in the full form.
 */
function LinkCard({ isVideo = false, ...props }: Props & { isVideo?: boolean }) {
  const { urlInfo, rowView, onLongPress, replyMessageVisible, fromDocAttachScreen } = props
  const width = useContentWidth()
  // A text that is the link alone, but for spaces around it, gives no caption; with "Look: "
  // before the link, the whole text is shown, link included. A missing text gives none either.
  const caption = !rowView && props.text?.trim() !== urlInfo.url ? props.text : ''

  async function open() {
    await openLink(urlInfo.url ?? '')
    // Reached only once `openLink` has finished without an error.
    apiLoaderObservables.triggerMsgClickedObservable(true)
  }
  return (
    <View
      style={[
        rowView ? styles.row : { width },
        rowView && !replyMessageVisible && styles.gap,
        fromDocAttachScreen && styles.attached,
      ]}
    >
      <Touchable
        style={rowView && styles.link}

        onPress={() => void open()}
        onLongPress={onLongPress}
      >
        <View style={rowView ? styles.smallPicture : styles.picture}>
          {urlInfo.image || isVideo ? (
            <Picture uri={urlInfo.image} />
          ) : (
            <Text style={[styles.host, rowView && styles.smallHost]} numberOfLines={1}>
              {urlInfo.hostName}
            </Text>
          )}
          {isVideo && !rowView && (
            <View style={styles.play}>
              <Icon name="play" color="#fff" />
            </View>
          )}
        </View>
        <View style={styles.texts}>
          <Text style={text.strong} numberOfLines={1}>
            {urlInfo.title}
          </Text>
          {urlInfo.description ? (
            <Text style={text.note} numberOfLines={2}>
              {urlInfo.description}
            </Text>
          ) : null}
        </View>
      </Touchable>
      {rowView && (
        <Touchable style={styles.close} onPress={props.onClosePressed} accessibilityLabel="Drop the preview">
          <Icon name="close" size={20} color={colors.soft} />
        </Touchable>
      )}
      {caption ? (
        <View style={styles.caption}>
          <ClickableTextTruncate
            text={caption}
            numberOfLines={10}
            fontSize={15}
            formatText
            onGrow={props.onGrow}
            onLongPress={onLongPress}
          />
        </View>
      ) : null}
    </View>
  )
}

/**
 * Later entries in a style list win: `smallHost` changes only the font size of `host`, and
 * `attached` squares the lower corners of `row`. Both picture boxes have a fixed height, so a host
 * name takes as much room as a picture.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    overflow: 'hidden',
    borderRadius: radius.s,
    backgroundColor: colors.surface,
  },
  link: { flex: 1, flexDirection: 'row' },
  gap: { marginTop: space.xs },
  attached: { borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
  picture: {
    height: 160,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: radius.s,
    backgroundColor: variables.highlightColor,
  },
  smallPicture: {
    width: 100,
    height: 70,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: colors.line,
    borderRadius: radius.s,
    backgroundColor: variables.highlightColor,
  },
  host: { paddingHorizontal: space.xs, fontSize: 18, fontWeight: 'bold', color: colors.soft },
  smallHost: { fontSize: 12 },
  play: {
    width: 50,
    height: 35,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 10,
    backgroundColor: 'rgba(20,20,20,0.8)',
  },
  texts: { flexShrink: 1, flexGrow: 1, justifyContent: 'center', padding: space.s },
  caption: { paddingHorizontal: 5 },
  close: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
})
