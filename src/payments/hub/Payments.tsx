import { StyleSheet, Text, View } from 'react-native'
import { BankAccountDetails } from '@/payments/bank/BankAccountDetails'
import { colors, radius, space, text } from '@/ui/design'
import { Icon, type IconName } from '@/ui/Icon'
import { useMoves } from '@/ui/navigation/useMoves'
import { Screen } from '@/ui/Screen'
import { Touchable } from '@/ui/Touchable'
import { PaymentMethods } from './PaymentMethods'

/** What the user pays with, and what was paid. */
export function Payments() {
  const moves = useMoves()
  return (
    <Screen title="Payments" scroll ground={colors.ground}>
      <PaymentMethods />
      <BankAccountDetails />
      <Entry
        icon="receipt-outline"
        title="Payments"
        note="View your recent payments."
        onPress={() => moves.goTo('AllPayments')}
      />
      <Entry
        icon="repeat-outline"
        title="Subscriptions"
        note="View your subscriptions."
        onPress={() => moves.goTo('Subscriptions')}
      />
    </Screen>
  )
}

const Entry = ({
  icon,
  title,
  note,
  onPress,
}: {
  icon: IconName
  title: string
  note: string
  onPress(): void
}) => (
  <Touchable style={styles.entry} pressed="shade" onPress={onPress}>
    <Icon name={icon} size={24} color={colors.accent} />
    <View style={styles.texts}>
      <Text style={text.strong}>{title}</Text>
      <Text style={text.small}>{note}</Text>
    </View>
    <Icon name="chevron-forward" size={20} color={colors.faint} />
  </Touchable>
)

const styles = StyleSheet.create({
  entry: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    padding: space.l,
    borderRadius: radius.l,
    backgroundColor: colors.surface,
  },
  texts: { flex: 1 },
})
