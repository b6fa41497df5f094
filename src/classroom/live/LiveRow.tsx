import type { ReactNode } from 'react'
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { colors, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'

interface Props {
  title: string
  words?: string
  /** Only the second line tells how the class stands. */
  isState?: boolean
  onPress?(): void
  /** The buttons at its end. */
  children?: ReactNode
}

/** The row under a classroom's header that tells how its live class stands. */
export function LiveRow({ title, words, isState, onPress, children }: Props) {
  const { fontScale, height } = useWindowDimensions()
  const { left, right } = useSafeAreaInsets()
  const row = [styles.row, { paddingLeft: space.l + left, paddingRight: space.l + right }]
  // Where there is little room, the page below needs it.
  const isRoomy = isState || (fontScale < 1.4 && height > 600)
  const contents = (
    <>
      <Icon name="radio-outline" size={24} color={colors.danger} />
      <View style={styles.contents}>
        <View style={[styles.middle, { flexBasis: 130 * fontScale }]}>
          <Text style={styles.title}>{title}</Text>
          {words && isRoomy ? <Text style={text.note}>{words}</Text> : null}
        </View>
        {children && <View style={styles.end}>{children}</View>}
      </View>
    </>
  )
  if (!onPress) return <View style={row}>{contents}</View>
  return (
    <Touchable style={row} pressed="shade" onPress={onPress}>
      {contents}
    </Touchable>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 60,
    paddingVertical: space.s,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.line,
    backgroundColor: colors.surface,
  },
  /** The buttons stand below large letters. */
  contents: { flex: 1, flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: space.m },
  middle: { flexGrow: 1, flexShrink: 1, gap: 1 },
  end: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s, marginLeft: 'auto' },
  title: { fontSize: 15, lineHeight: 20, fontWeight: '600', color: colors.ink },
})
