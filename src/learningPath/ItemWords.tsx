import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import type { LearningPathItemRecord } from '@/records/learningPath'
import { colors, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { outlineLook } from './outlineLook'

interface Props {
  item: LearningPathItemRecord
  /** In place of the item's usual detail. */
  detail?: ReactNode
  /** Follows the detail on its line. */
  beside?: ReactNode
  /** Stands under that line. */
  children?: ReactNode
}

/** What a row of an outline says about its item. */
export function ItemWords({ item, detail, beside, children }: Props) {
  const look = outlineLook(item)
  return (
    <View style={styles.words}>
      <Text style={styles.title} numberOfLines={2}>
        {look.title}
      </Text>
      <View style={styles.line}>
        <Icon name={look.detailIcon} size={14} color={colors.faint} />
        <Text style={text.note}>{detail ?? look.detail}</Text>
        {beside}
      </View>
      {children}
    </View>
  )
}

/** "FREE" or "NEW", in a frame. */
export const ItemMark = ({ word }: { word: string }) => <Text style={styles.mark}>{word}</Text>

const styles = StyleSheet.create({
  words: { flex: 1, gap: 3 },
  title: { fontSize: 15, lineHeight: 20, fontWeight: '700', color: colors.ink },
  line: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6 },
  mark: {
    paddingHorizontal: 6,
    borderWidth: 1,
    borderColor: colors.warning,
    borderRadius: 4,
    fontSize: 10,
    lineHeight: 14,
    fontWeight: '700',
    color: colors.warning,
  },
})
