import { StyleSheet, View } from 'react-native'
import { Badge } from '@/ui/Badge'
import { Icon, type IconName } from '@/ui/Icon'

/** How much waits behind a card, on the corner of a glyph; nothing for none. */
export function CardBadge({ icon, count }: { icon: IconName; count?: number }) {
  if (!count || count < 0) return null
  return (
    <View style={styles.box}>
      <Icon name={icon} size={17} color="#fff" />
      <View style={styles.count}>
        <Badge count={count} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  // The number lies over the glyph's corner, so the row that holds both is no higher than the glyph.
  box: { flexDirection: 'row', alignItems: 'flex-end', height: 18 },
  count: { marginLeft: -7, marginBottom: 3 },
})
