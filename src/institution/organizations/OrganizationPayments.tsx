import { StyleSheet, Text, View } from 'react-native'
import { useRecord } from '@/core/kept/cache'
import { BankCard } from '@/payments'
import { colors, radius, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { goTo } from '@/ui/navigation/moves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Screen } from '@/ui/Screen'
import { Touchable } from '@/ui/Touchable'

/** Where an organisation's money goes, and the way to what its students have paid. */
export function OrganizationPayments({ navigation, route }: ScreenProps<'OrganizationPayments'>) {
  const { organizationId } = route.params
  const held = useRecord('organizationBank', organizationId)
  const account = held?.name ? held : undefined
  return (
    <Screen scroll title="Payments" ground={colors.ground}>
      <View style={styles.panel}>
        <View>
          <Text style={text.heading}>Bank Account</Text>
          <Text style={text.small}>Payments from your organization will credit to this bank account.</Text>
        </View>
        <BankCard
          account={account}
          missing="To receive payments from this organization, Please add your bank account details."
          onPress={() =>
            goTo(navigation, 'AddBankAccount', {
              isForEdit: !!account,
              screenName: 'organization',
              organizationId,
            })
          }
        />
      </View>
      <Touchable
        style={[styles.panel, styles.row]}
        onPress={() => goTo(navigation, 'StudentPayments', { organizationId })}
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
