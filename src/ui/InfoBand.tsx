import type { ReactNode } from 'react'
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { variables } from '@/core/common/theme'
import { getDayV1 } from '@/core/common/times'
import { useInstitution } from '@/core/user/me'
import { column, radius, space } from './design'

interface Props {
  name?: string
  time?: string
  /** How the day is written, where it differs from the usual. */
  pattern?: string
  icon: ReactNode
  /** Stands under the name. */
  children?: ReactNode
}

/** The coloured top of an information page, with the picture, the name and since when there is such a thing. */
export function InfoBand({ name, time, pattern, icon, children }: Props) {
  const { top } = useSafeAreaInsets()
  const { width } = useWindowDimensions()
  const backgroundColor = useInstitution().welcomePage?.banner?.backgroundColor ?? variables.primaryColor
  return (
    <View style={[styles.band, { paddingTop: top + 64 }]}>
      <View style={[styles.colour, { width, marginLeft: -width / 2, backgroundColor }]} />
      {icon}
      <View style={styles.names}>
        <Text style={styles.name} numberOfLines={3} accessibilityRole="header">
          {name}
        </Text>
        <Text style={styles.since}>Created on - {getDayV1(time, pattern)}</Text>
        {children}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  band: {
    width: '100%',
    maxWidth: column,
    alignSelf: 'center',
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xl,
    paddingHorizontal: space.l,
    paddingBottom: space.xl,
  },
  /** Reaches from edge to edge, also where the page is a column in the middle. */
  colour: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: '50%',
    borderBottomLeftRadius: radius.l,
    borderBottomRightRadius: radius.l,
  },
  names: { flex: 1, gap: space.xs },
  name: { fontSize: 22, lineHeight: 28, fontWeight: '700', color: '#fff' },
  since: { fontSize: 14, lineHeight: 20, color: '#fff' },
})
