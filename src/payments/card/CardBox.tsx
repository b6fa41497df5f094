import { StyleSheet, Text, View } from 'react-native'
import { networkFailed } from '@/core/services/failure'
import { CardField, type CardSource } from '@/platform/cards'
import { Button } from '@/ui/Button'
import { CircularLoader } from '@/ui/CircularLoader'
import { colors, radius, space, text, touch } from '@/ui/design'

interface Props {
  source: CardSource
  /** Whether a whole card has been typed. */
  onChange(card: boolean): void
}

/** Where a card is typed, once the provider can take it. */
export const CardBox = ({ source: { cards, retry }, onChange }: Props) => (
  <View style={styles.box}>
    {cards ? (
      <CardField cards={cards} onChange={onChange} />
    ) : retry ? (
      <View style={styles.failed}>
        <Text style={[text.small, styles.why]}>{networkFailed}</Text>
        <Button small kind="outline" title="Try again" onPress={retry} />
      </View>
    ) : (
      <CircularLoader style={styles.loading} />
    )}
  </View>
)

const styles = StyleSheet.create({
  box: { paddingHorizontal: space.m, borderWidth: 1, borderColor: colors.edge, borderRadius: radius.m },
  loading: { height: touch },
  failed: { flexDirection: 'row', alignItems: 'center', gap: space.m, paddingVertical: space.xs },
  why: { flex: 1 },
})
