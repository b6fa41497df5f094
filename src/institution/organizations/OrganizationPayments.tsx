/*
 * Shows the bank account that an organisation's payments go to, above a row that opens what its
 * students have paid. The organisation's id comes in as a route parameter; usePayoutAccount reads
 * the account for it, and Loaded draws the bank card either with that account or without one.
 * Pressing the card leads to AddBankAccount in both cases, and pressing the row hands the same id
 * to StudentPayments.
 */
import { StyleSheet, Text, View } from 'react-native'
import { BankCard } from '@/payments'
import type { BankAccountRecord } from '@/records/user'
import { colors, radius, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Loaded } from '@/ui/Loaded'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Screen } from '@/ui/Screen'
import { Touchable } from '@/ui/Touchable'
import { usePayoutAccount } from './usePayoutAccount'

/** Where an organisation's money goes, and the way to what its students have paid. */
export function OrganizationPayments({ route }: ScreenProps<'OrganizationPayments'>) {
  const moves = useMoves()
  const { organizationId } = route.params
  const load = usePayoutAccount(organizationId)
  // Serves twice: as the child that Loaded calls with the account, and, called with nothing, as
  // the content for a missing one. `!!account` then tells AddBankAccount which case it is: false
  // for a first account, true for changing the one that is there.
  const card = (account?: BankAccountRecord) => (
    <BankCard
      account={account}
      missing="To receive payments from this organization, Please add your bank account details."
      onPress={() =>
        moves.goTo('AddBankAccount', {
          isForEdit: !!account,
          screenName: 'organization',
          organizationId,
        })
      }
    />
  )
  return (
    <Screen scroll title="Payments" ground={colors.ground}>
      <View style={styles.panel}>
        <View>
          <Text style={text.heading}>Bank Account</Text>
          <Text style={text.small}>Payments from your organization will credit to this bank account.</Text>
        </View>
        <Loaded load={load} missing={card()}>
          {card}
        </Loaded>
      </View>
      <Touchable
        style={[styles.panel, styles.row]}
        onPress={() => moves.goTo('StudentPayments', { organizationId })}
      >
        <Icon name="wallet-outline" size={22} color={colors.soft} />
        <Text style={[text.body, styles.wide]}>Student Payments</Text>
        <Icon name="chevron-forward" size={20} color={colors.faint} />
      </Touchable>
    </Screen>
  )
}

const styles = StyleSheet.create({
  panel: { gap: space.m, padding: space.l, borderRadius: radius.l, backgroundColor: colors.surface },
  row: { flexDirection: 'row', alignItems: 'center' },
  wide: { flex: 1 },
})
