/*
 * Draws the top of a profile: a cover, a round picture that hangs over the cover's lower edge, and
 * the name with the ways to reach the person. It holds no state; pictures, busy flags and extra
 * content come in as props. The picture is taken out of the layout's flow, so the strip beside it
 * keeps its room free, and `side`, `rim` and `overlap` must agree between the two. `CoverBack` is
 * a separate round button, which the caller places itself.
 */
import { Image } from 'expo-image'
import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { variables } from '@/core/common/theme'
import { os } from '@/platform/os'
import { Avatar } from '@/ui/Avatar'
import { CircularLoader } from '@/ui/CircularLoader'
import { colors, column, radius, shadow, space, text, touch } from '@/ui/design'
import { Icon, type IconName } from '@/ui/Icon'
import { fullName } from '@/ui/people/PersonRow'
import { Touchable } from '@/ui/Touchable'

/**
 * The picture without its rim. With a rim of 3 on both sides it takes 78 + 2 * 3 = 84.
 */
const side = 78
const rim = 3
/** How far the picture reaches up into the cover. */
const overlap = 40

/**
 * Every field may be missing: without a username or phone that line is left out, and the others
 * move up.
 */
export interface ProfilePerson {
  firstName?: string
  lastName?: string
  username?: string
  phone?: string
  /**
   * Adds the lock beside the name and changes nothing else in the head.
   */
  profileLocked?: boolean
}

interface Props {
  person: ProfilePerson
  /**
   * Without it the cover shows its plain background colour at the same height.
   */
  cover?: string
  coverHeight: number
  picture?: string
  /**
   * Lays a loader over the cover, whose image stays in view meanwhile. The image fills the cover
   * absolutely, so it doesn't push the loader off the centre.
   */
  isCoverBusy?: boolean
  /**
   * The same for the picture; the loader stretches over the whole avatar.
   */
  isPictureBusy?: boolean
  /** Floats over the top of the cover. */
  over?: ReactNode
  /** Stands at the right, under the cover. */
  action?: ReactNode
  /** Follows the ways to reach the person. */
  children?: ReactNode
}

/** Cover, picture and name at the top of a profile. */
export function ProfileHead(props: Props) {
  // `over` is drawn after the cover and therefore lies above it. It must be positioned absolutely
  // by the caller: in the normal flow it would push the column down, and the picture with it.
  const { person, cover, coverHeight, picture, over, action, children } = props
  return (
    <View style={styles.head}>
      <View style={[styles.cover, { height: coverHeight }]}>
        {!!cover && <Image source={cover} style={StyleSheet.absoluteFill} contentFit="cover" />}
        {props.isCoverBusy && <CircularLoader size="large" color="red" />}
      </View>
      {over}
      <View style={styles.column}>
        <View style={styles.strip}>{action}</View>
        <View style={styles.picture}>
          <Avatar uri={picture} size={side} />
          {props.isPictureBusy && <CircularLoader style={StyleSheet.absoluteFill} color="red" />}
        </View>
        <View style={styles.texts}>
          <View style={styles.line}>
            <Text style={[text.title, styles.name]} accessibilityRole="header">
              {fullName(person)}
            </Text>
            {person.profileLocked && (
              <View accessible accessibilityRole="image" accessibilityLabel="Locked profile">
                <Icon name="lock-closed" size={16} color={colors.soft} />
              </View>
            )}
          </View>
          <Line icon="mail" words={person.username} />
          <Line icon="call" words={person.phone} />
          {children}
        </View>
      </View>
    </View>
  )
}

/**
 * An empty or missing text gives null instead of an empty row, so the gap of `texts` isn't counted
 * for it.
 */
const Line = ({ icon, words }: { icon: IconName; words?: string }) =>
  words ? (
    <View style={styles.line}>
      <Icon name={icon} size={14} color={colors.faint} />
      <Text style={[text.small, styles.name]} numberOfLines={1}>
        {words}
      </Text>
    </View>
  ) : null

/** The way back over a cover. */
export const CoverBack = ({ onPress }: { onPress(): void }) => (
  <Touchable style={styles.round} onPress={onPress} accessibilityLabel="Back">
    <Icon name={os === 'ios' ? 'chevron-back' : 'arrow-back'} size={22} color="#fff" />
  </Touchable>
)

/**
 * Of the picture's 84, 40 lie on the cover and 44 below it. The strip is at least those 44 plus
 * `space.xs` high, which makes the texts start beneath the picture even without an `action`. The
 * radius `side` is more than half of 84, so the rim is a full circle.
 */
const styles = StyleSheet.create({
  head: {
    paddingBottom: space.l,
    borderBottomLeftRadius: radius.l,
    borderBottomRightRadius: radius.l,
    backgroundColor: colors.surface,
    ...shadow.card,
  },
  cover: { alignItems: 'center', justifyContent: 'center', backgroundColor: variables.primaryPalette1 },
  column: { width: '100%', maxWidth: column, alignSelf: 'center' },
  strip: {
    minHeight: side + 2 * rim - overlap + space.xs,
    alignItems: 'flex-end',
    paddingHorizontal: space.l,
    paddingTop: space.s,
  },
  picture: {
    position: 'absolute',
    top: -overlap,
    left: 20,
    borderWidth: rim,
    borderColor: '#fff',
    borderRadius: side,
    backgroundColor: '#fff',
  },
  texts: { gap: 2, paddingHorizontal: 20, paddingTop: space.xs },
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  // A word that is longer than the line breaks.
  name: { flexShrink: 1, minWidth: 0 },
  round: {
    width: touch,
    height: touch,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: touch / 2,
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
})
