/*
 * Lists the institution's own payment links under the amount to pay, with a button to copy a link.
 * Nothing is paid or confirmed here: the user takes the link elsewhere, and the sheet just closes
 * through its callback.
 */
import { StyleSheet, Text, View } from 'react-native'
import { copyToClipboard } from '@/core/common/clipboard'
import { money } from '@/core/common/money'
import { useInstitution } from '@/core/user/me'
import type { FeeCalculationRecord } from '@/records/fee'
import { Button } from '@/ui/Button'
import { colors, radius, space, text } from '@/ui/design'
import { Icon, type IconName } from '@/ui/Icon'
import { Sheet } from '@/ui/Sheet'

interface Props {
  visible: boolean
  fee: FeeCalculationRecord
  onRequestClose(): void
}

/** By the payment service's number. */
const icons: IconName[] = ['logo-paypal', 'logo-google', 'phone-portrait-outline', 'wallet-outline']
/**
 * Has the same order as the icons, since one number picks from both: type 1 gives 'logo-google'
 * and 'Google Pay'. A new kind needs an entry at the same place in both lists. A number past the
 * end shows an empty icon box without a label, while its link can still be copied.
 */
const names = ['PayPal', 'Google Pay', 'PhonePe', 'Paytm']

/** Where the institution takes money outside the app. */
export function GatewayNoneDialog({ visible, fee, onRequestClose }: Props) {
  // Without features or options the sheet still opens, with the amount and an empty list.
  const options = useInstitution().features?.paymentOptions ?? []
  // The row key joins type and link, so two links of the same type can stand side by side.
  return (
    <Sheet
      visible={visible}
      title={`Amount Payable - ${money(fee.total, fee.currency)}`}
      onClose={onRequestClose}
    >
      <Text style={text.strong}>Payment Links :</Text>
      {options.map(({ type, paymentLink }) => (
        <View key={`${type} ${paymentLink}`} style={styles.row}>
          <View style={styles.icon} accessible accessibilityRole="image" accessibilityLabel={names[type]}>
            {icons[type] && <Icon name={icons[type]} size={22} color={colors.accent} />}
          </View>
          <Text style={[text.strong, styles.link]} numberOfLines={1}>
            {paymentLink}
          </Text>
          <Button
            small
            kind="outline"
            icon="copy-outline"
            title="Copy"
            onPress={() => void copyToClipboard(paymentLink)}
          />
        </View>
      ))}
    </Sheet>
  )
}

/**
 * The link takes the width left by the icon and button and is cut to one line; copying still takes
 * it whole.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  icon: {
    width: 40,
    height: 40,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.m,
    backgroundColor: colors.ground,
  },
  link: { flex: 1 },
})
