/*
 * Draws the small picture of a learning path item. outlineLook decides the branch: an item with a
 * sign gets that icon over a gradient of its colour, one without gets its thumbnail under a
 * YouTube logo or a play icon. The children are drawn last and so lie over either, and the
 * caller's style comes after the default, so it can change the size.
 */
import { LinearGradient } from 'expo-linear-gradient'
import type { ReactNode } from 'react'
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native'
import { LearningPathType } from '@/core/common/enums'
import type { LearningPathItemRecord } from '@/records/learningPath'
import { radius } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Picture } from '@/ui/Picture'
import { outlineLook } from './outlineLook'

/**
 * The sign takes size as it is and the other icons are scaled from it: the default of 30 gives a
 * YouTube logo of 18 and a play icon of 25.8.
 */
interface Props {
  item: LearningPathItemRecord
  /** Of the sign in its middle. */
  size?: number
  style?: StyleProp<ViewStyle>
  /** Lies over the picture. */
  children?: ReactNode
}

/** The still of a video, or the sign of what has none. */
export function ItemPicture({ item, size = 30, style, children }: Props) {
  // The sign's colour has to be a six-digit hex value, because two digits of opacity are appended
  // to it below: 33 is 20 percent, 66 is 40 and 80 about 50. A colour name would break the
  // gradient.
  const { sign } = outlineLook(item)
  return (
    <View style={[styles.picture, style]}>
      {sign ? (
        <>
          <LinearGradient
            colors={[`${sign.color}33`, `${sign.color}66`, `${sign.color}80`]}
            start={{ x: 0, y: 0 }}
            end={{ x: 1, y: 1 }}
            style={StyleSheet.absoluteFill}
          />
          <Icon name={sign.icon} size={size} color={sign.color} />
        </>
      ) : (
        <>
          <Picture uri={item.file?.thumbnail} />
          {item.type === LearningPathType.YOUTUBE_VIDEO ? (
            <View style={styles.site}>
              <Icon name="logo-youtube" size={size * 0.6} color="#fe0000" />
            </View>
          ) : (
            <Icon name="play-circle" size={size * 0.86} color="#fff" />
          )}
        </>
      )}
      {children}
    </View>
  )
}

const styles = StyleSheet.create({
  picture: {
    width: 90,
    height: 60,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    borderRadius: radius.s,
    backgroundColor: '#fff',
  },
  site: { padding: 2, borderRadius: 4, backgroundColor: '#fff' },
})
