/*
 * Draws the head of a recorded course's page over its cover picture and shrinks it with the scroll
 * offset that the page passes in. Two heights, high at the top and low after scrolling by high,
 * are worked out from the screen, the safe area and the measured words; height and left margin are
 * interpolated between them. A listener on the same offset switches the name to one line halfway.
 * Who may run the course also gets a menu for changing the pictures.
 */
import { mayInCourse } from '@/core/user/rights'
import { Image } from 'expo-image'
import { LinearGradient } from 'expo-linear-gradient'
import { useEffect, useState } from 'react'
import { Animated, StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { getDayV1 } from '@/core/common/times'
import { recordedCourseCover } from '@/images'
import type { CourseRecord } from '@/records/course'
import { Avatar } from '@/ui/Avatar'
import { CircularLoader } from '@/ui/CircularLoader'
import { colors, column, radius, space, touch } from '@/ui/design'
import { useSteadyFile } from '@/ui/files/useSteadyFile'
import { Icon } from '@/ui/Icon'
import { Menu } from '@/ui/Menu'
import { Picture } from '@/ui/Picture'
import { Rating } from '@/ui/Rating'
import { useCoursePictures } from './useCoursePictures'

/**
 * The page owns the offset and moves it. Height and margin are layout styles, which the native
 * driver can't animate, so it has to be driven from JavaScript.
 */
interface Props {
  course: CourseRecord
  /** How far the page has scrolled. */
  offset: Animated.Value
}

/**
 * Space below the icon and words, and above them where they fill the header; the sums for the
 * heights count on it.
 */
const rim = 10
/** The name in one line, and what stands below it. */
const fewWords = 67

/**
 * Clamping holds the end values, so pulling the page down past its top (a negative offset) doesn't
 * make the header higher, nor does scrolling further make it lower.
 */
const range = (from: number, to: number, distance: number) => ({
  inputRange: [0, distance],
  outputRange: [from, to],
  extrapolate: 'clamp' as const,
})

/** The cover of a recorded course with its icon and name; it becomes lower as the page scrolls. */
export function CoverHeader({ course, offset }: Props) {
  const { name, time, language, stars, ratedUsers, role } = course
  const { top, left, right } = useSafeAreaInsets()
  const { width, height: screen, fontScale } = useWindowDimensions()
  // Large letters need more than the usual height.
  const [words, setWords] = useState({ width, height: 0 })
  // The tallest words measured at this width count, so a name cut to one line doesn't take height
  // away again. After the device is turned the old measure counts as 0 until the new layout
  // arrives. Words of 120 under an inset of 47 need 120 + 20 + 47 = 187.
  const least = (words.width === width ? words.height : 0) + 2 * rim + top
  // On a screen 800 high with an inset of 24 this gives about 229, and low about 145; at 360
  // without an inset the fixed minimums win, with 150 and 112.
  const high = Math.max(screen / 3.5, 150, least)
  const low = Math.max(screen / 5.5, 112 + top, least)
  const height = offset.interpolate(range(high, low, high))
  // It begins where the column below does.
  const edge = Math.max(left + rim, (width - column) / 2 + space.l)
  // The icon makes room for the way back, which stays where it is.
  const back = touch + space.m
  // How far the icon must move right to clear the back button. It is 0 on wide screens, where the
  // centred column already begins beyond the button.
  const aside = Math.max(0, left + rim + back - edge)
  // 110 is the icon's 100 plus the rim below it: if they reach up to the back button even at full
  // height, the icon stands aside from the start instead of moving there during the scroll.
  const isLow = high < top + back + 110
  const marginLeft = offset.interpolate(range(isLow ? aside : 0, aside, high))
  const icon = useSteadyFile(course.icon)
  const cover = useSteadyFile(course.coverPhoto)
  const { entries, isCoverBusy, isIconBusy } = useCoursePictures(course)
  const runs = mayInCourse(role, 'run')
  // Once the page has scrolled, the name has one line, on low screens beside the menu.
  const meetsMenu = runs && low - rim - fewWords * fontScale < top + space.s + touch
  // React skips the update while the value stays the same, so the many scroll events redraw the
  // header only when the halfway point is crossed.
  const [isScrolled, setIsScrolled] = useState(false)
  // The callback holds the value of high it was made with, so it is registered anew when that
  // changes, and the former one is removed.
  useEffect(() => {
    const id = offset.addListener(({ value }) => setIsScrolled(value > high / 2))
    return () => offset.removeListener(id)
  }, [offset, high])
  return (
    <Animated.View style={[styles.header, { height }]}>
      {cover?.thumbnail ? (
        <Picture uri={cover.originalFile} />
      ) : (
        <Image source={recordedCourseCover} contentFit="cover" style={StyleSheet.absoluteFill} />
      )}
      <LinearGradient style={StyleSheet.absoluteFill} colors={['rgba(0,0,0,0.2)', 'rgba(0,0,0,0.65)']} />
      {runs && (
        <View style={[styles.menu, { top: top + space.s, right: right + space.m }]}>
          <Menu entries={entries} label="Change pictures" />
        </View>
      )}
      <Animated.View style={[styles.foot, { marginLeft, paddingHorizontal: edge }]}>
        <View>
          <Avatar uri={icon?.thumbnail} name={name} time={time} size={100} corner={radius.m} />
          {isIconBusy && <CircularLoader style={styles.iconBusy} color="#fff" />}
        </View>
        <View
          style={styles.words}
          onLayout={({ nativeEvent: { layout } }) =>
            setWords((old) =>
              old.width === width && old.height >= layout.height ? old : { width, height: layout.height },
            )
          }
        >
          <Text
            style={[styles.name, meetsMenu && isScrolled && styles.besideMenu]}
            numberOfLines={isScrolled ? 1 : 2}
            accessibilityRole="header"
          >
            {name}
          </Text>
          <Text style={styles.note}>Created on - {getDayV1(time, 'dd MMMM yyyy')}</Text>
          <View style={styles.line}>
            {!!language && (
              <View style={styles.language}>
                <Icon name="globe-outline" size={15} color="#fff" />
                <Text style={[styles.note, styles.languages]} numberOfLines={1}>
                  {language}
                </Text>
              </View>
            )}
            <Rating rating={stars} ratedUsers={ratedUsers} color="#fff" size={14} people />
          </View>
        </View>
      </Animated.View>
      {isCoverBusy && <CircularLoader size={35} style={styles.busy} />}
    </Animated.View>
  )
}

const shadow = { textShadowColor: 'rgba(0,0,0,0.6)', textShadowRadius: 4 }

/**
 * The menu is drawn before the foot, so it needs its zIndex to stay above it and get the touches.
 */
const styles = StyleSheet.create({
  header: { width: '100%', overflow: 'hidden', backgroundColor: colors.disabled },
  menu: {
    position: 'absolute',
    zIndex: 1,
    width: touch,
    borderRadius: touch / 2,
    backgroundColor: 'rgba(0,0,0,0.4)',
  },
  foot: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    flexDirection: 'row',
    alignItems: 'flex-end',
    gap: space.m,
    padding: rim,
  },
  iconBusy: { ...StyleSheet.absoluteFill, borderRadius: radius.m, backgroundColor: 'rgba(0,0,0,0.4)' },
  words: { flex: 1, gap: 2 },
  name: { fontSize: 20, lineHeight: 25, fontWeight: '700', color: '#fff', ...shadow },
  note: { fontSize: 13, lineHeight: 18, color: '#fff', ...shadow },
  besideMenu: { marginRight: touch + space.s },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6 },
  language: { flexDirection: 'row', alignItems: 'center', gap: 6, maxWidth: '100%' },
  languages: { flexShrink: 1 },
  busy: { ...StyleSheet.absoluteFill },
})
