/*
 * Holds the three sheets that the payment method screen opens over itself: choosing among saved
 * methods, consenting to a bank debit, and explaining the deposits that verify an account. They
 * keep no state of their own; the parent decides what is visible and acts on the callbacks. Props
 * that a sheet doesn't use itself are spread on to Sheet, so visibility and closing reach it
 * unchanged.
 */
import { StyleSheet, Text, View } from 'react-native'
import { useInstitution } from '@/core/user/me'
import { PaymentMethodItem } from '@/payments/hub/PaymentMethodItem'
import type { Deposits } from '@/platform/cards'
import type { PaymentMethodRecord } from '@/records/payment'
import { Button } from '@/ui/Button'
import { colors, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Sheet } from '@/ui/Sheet'

interface Closing {
  visible: boolean
  onClose(): void
}

/**
 * The parent passes the methods without the one in use. When onNew is absent, the button for a new
 * card isn't drawn.
 */
interface ChoiceProps extends Closing {
  methods: readonly PaymentMethodRecord[]
  onSelect(method: PaymentMethodRecord): void
  /** None while a new card is being typed. */
  onNew?(): void
}

/** What else can be paid with. */
export const MethodChoice = ({ methods, onSelect, onNew, ...closing }: ChoiceProps) => (
  <Sheet title="Select Payment Method" {...closing}>
    {methods.map((method) => (
      <PaymentMethodItem
        key={method.id}
        paymentMethod={method}
        showSelectButton
        onSelectPaymentMethod={() => onSelect(method)}
      />
    ))}
    {onNew && <Button kind="outline" icon="add-circle-outline" title="Add New Card" onPress={onNew} />}
  </Sheet>
)

/**
 * The text quotes the title of the button beneath it, so "Continue" must be changed in both places
 * or the payer consents to a button that isn't there.
 */
const mandate = (name: string) =>
  `By clicking "Continue", you authorize ${name} to debit the bank account specified for any amount owed for charges arising from your use of ${name}’ services and/or purchase of products from ${name}, pursuant to ${name}’ website and terms, until this authorization is revoked. You may amend or cancel this authorization at any time by providing notice to ${name} with 30 (thirty) days notice.\nIf you use ${name}’ services or purchase additional products periodically pursuant to ${name}’ terms, you authorize ${name} to debit your bank account periodically. Payments that fall outside of the regular debits authorized above will only be debited after your authorization is obtained.`

/** The payer allows the bank account to be debited. */
export const Mandate = ({ onContinue, ...closing }: Closing & { onContinue(): void }) => {
  // The name goes into the sentences of the mandate; a missing one leaves them with gaps, not with
  // "undefined".
  const institution = useInstitution()
  return (
    <Sheet {...closing}>
      <Text style={text.small}>{mandate(institution.name ?? '')}</Text>
      <Button title="Continue" onPress={onContinue} />
    </Sheet>
  )
}

/**
 * There is no separate flag for visibility: the sheet is open as long as a kind of deposit is set,
 * and the kind also picks between one deposit and two.
 */
interface DepositsProps extends Omit<Closing, 'visible'> {
  kind?: Deposits
  /**
   * The number as typed, of which the last four characters are shown: "000123456789" appears as
   * "xxxx 6789", and one shorter than four appears whole.
   */
  account: string
  /**
   * Pressed as an acknowledgement, apart from onClose, so the parent can do more than hide the
   * sheet.
   */
  onDone(): void
}

/** The account is verified by what comes in there. */
export const DepositsNotice = ({ kind, account, onDone, onClose }: DepositsProps) => (
  <Sheet visible={!!kind} onClose={onClose}>
    <View style={styles.head}>
      <Icon name="checkmark-circle" size={56} color={colors.success} />
      <Text style={text.heading}>Micro-deposits initiated</Text>
      <Text style={styles.text}>
        Expect{kind === 'descriptorCode' ? ' a $0.01 deposit ' : ' two deposits '}to the account ending in
        xxxx {account.slice(-4)} in 1-2 business days and an email with additional instructions to verify your
        bank account.
      </Text>
    </View>
    <Button title="Done" onPress={onDone} />
  </Sheet>
)

const styles = StyleSheet.create({
  head: { alignItems: 'center', gap: 12 },
  text: { ...text.small, textAlign: 'center' },
})
