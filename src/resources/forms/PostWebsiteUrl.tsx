/*
 * Renders the preview card of a website in one of three states: an animated placeholder while the
 * first preview loads, the preview itself, or sample words and a globe when there is neither. It
 * keeps no state, so the two props alone decide which is shown.
 */
import { StyleSheet, Text, View } from 'react-native'
import { Animated } from '@/platform/motion'
import type { UrlInfoRecord } from '@/records/chat'
import { colors, radius, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Picture } from '@/ui/Picture'
import { breath } from '@/ui/SkeletonRows'

interface Props {
  /**
   * Takes precedence over showLoader whenever it is present.
   */
  urlInfo?: UrlInfoRecord
  /** The preview is on its way. */
  showLoader: boolean
}

/** What a website looks like among the resources, while its address is being typed. */
export function PostWebsiteUrl({ urlInfo, showLoader }: Props) {
  // Both conditions are needed: while a further preview loads, the one already there stays on
  // screen and does not flicker back to the placeholder.
  if (!urlInfo && showLoader) {
    // Uses the same card and picture styles as the filled card, so nothing below moves when the
    // preview arrives.
    return (
      <Animated.View style={[styles.card, breath]} accessibilityLabel="Loading">
        <View style={[styles.picture, styles.waiting]} />
        <View style={styles.texts}>
          <View style={[styles.bar, styles.waiting]} />
          <View style={[styles.bar, styles.high, styles.waiting]} />
        </View>
      </Animated.View>
    )
  }
  // The picture falls back in steps: the image, then the host name if there is no image, then the
  // globe if there is no preview. The texts test urlInfo and not its fields, so a preview with an
  // empty title shows an empty line and not the word "Title".
  return (
    <View style={styles.card}>
      <View style={styles.picture}>
        {urlInfo?.image ? (
          <Picture uri={urlInfo.image} />
        ) : urlInfo ? (
          <Text style={styles.host} numberOfLines={1}>
            {urlInfo.hostName}
          </Text>
        ) : (
          <Icon name="globe-outline" size={36} color="rgba(0,0,0,0.3)" />
        )}
      </View>
      <View style={styles.texts}>
        <Text style={text.strong} numberOfLines={1}>
          {urlInfo ? urlInfo.title : 'Title'}
        </Text>
        <Text style={text.note} numberOfLines={2}>
          {urlInfo ? urlInfo.description : 'Description'}
        </Text>
      </View>
    </View>
  )
}

/**
 * The fixed height holds both kinds of content: the two bars and their gap take 20 + 30 + 4 = 54
 * of the 80. Where waiting is combined with picture it must come later in the array, or its colour
 * would be overridden.
 */
const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    height: 80,
    overflow: 'hidden',
    borderWidth: 1,
    borderColor: colors.line,
    borderRadius: radius.m,
  },
  picture: { width: 90, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.surface },
  waiting: { backgroundColor: colors.line },
  host: { paddingHorizontal: space.xs, fontWeight: 'bold', color: colors.soft },
  texts: { flex: 1, justifyContent: 'center', gap: 4, paddingHorizontal: space.m },
  bar: { height: 20, borderRadius: radius.s },
  high: { height: 30 },
})
