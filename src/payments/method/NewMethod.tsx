/*
 * Lets the payer enter a payment method from scratch, as a card or as a US bank account. The tiles
 * switch the form's kind, and that kind decides which inputs appear below them. Card details are
 * typed into the provider's CardBox, from which the form learns just whether a card is complete,
 * while account details are ordinary form fields. All values live in the parent's form, so nothing
 * typed into the account fields is held here.
 */
import { useRef } from 'react'
import { StyleSheet, Text, View, type TextInput } from 'react-native'
import { useInstitution } from '@/core/user/me'
import { CardBox } from '@/payments/card/CardBox'
import { PaymentMethodTypes } from '@/payments/hub/methodTypes'
import type { CardSource } from '@/platform/cards'
import { colors, radius, space, text } from '@/ui/design'
import { Field } from '@/ui/Field'
import type { useForm } from '@/ui/form/useForm'
import { FormField } from '@/ui/FormField'
import { Icon } from '@/ui/Icon'
import { Tick } from '@/ui/Tick'
import { Touchable } from '@/ui/Touchable'
import type { MethodValues } from './methodForm'

/**
 * Derived from the hook itself, so the type of the form follows any change to useForm or
 * MethodValues.
 */
export type MethodForm = ReturnType<typeof useForm<MethodValues>>

interface Props {
  form: MethodForm
  source: CardSource
  /**
   * False within a payment, where a new method can be a card but not a bank account.
   */
  takesAccounts: boolean
  /**
   * Tells the parent that the card field changed, so it can drop a saved choice and any earlier
   * card.
   */
  onCard(): void
}

/**
 * Shown in this order. The const assertion keeps each kind a literal type, which lets it be
 * written straight into the form.
 */
const tiles = [
  { kind: PaymentMethodTypes.CARD, icon: 'card-outline', label: 'Card' },
  { kind: PaymentMethodTypes.US_BANK_ACCOUNT, icon: 'business-outline', label: 'US Bank Account (ACH)' },
] as const

/** A card or a bank account that the provider doesn't know yet. */
export function NewMethod({ form, source, takesAccounts, onCard }: Props) {
  const { kind } = form.values
  // An institution that lists no methods gets no tiles, yet the inputs below still follow the
  // form's kind, which starts as card.
  const offered = useInstitution().stripePaymentMethods ?? []
  // A tile needs the institution's offer and the parent's leave: with both kinds offered and
  // takesAccounts false, the card tile alone remains.
  const shown = tiles.filter((tile) => offered.includes(tile.kind) && (takesAccounts || tile.kind === 'card'))
  return (
    <>
      {shown.length > 0 && (
        <View style={styles.row}>
          {shown.map((tile) => (
            <Touchable
              key={tile.kind}
              style={[styles.tile, tile.kind === kind && styles.chosen]}
              accessibilityRole="radio"
              accessibilityState={{ checked: tile.kind === kind }}
              onPress={() => {
                // The provider's field begins anew, too.
                if (tile.kind !== kind)
                  form.set({ kind: tile.kind, card: false }, 'account', 'again', 'routing', 'name')
              }}
            >
              <Icon name={tile.icon} size={26} color={colors.accent} />
              <Text style={styles.label}>{tile.label}</Text>
            </Touchable>
          ))}
        </View>
      )}
      {kind === PaymentMethodTypes.CARD ? (
        <Field label="Card" message={form.messages.card}>
          <CardBox
            source={source}
            onChange={(card) => {
              // The parent is told first and the flag is written after it, so the form ends with
              // the latest state of the card field.
              onCard()
              form.set({ card })
            }}
          />
        </Field>
      ) : (
        <Account form={form} />
      )}
    </>
  )
}

/**
 * Inputs for a bank account. The first number is masked as soon as its confirmation has any
 * content, so it has to be entered a second time from its source and not copied by eye. Whether
 * the two agree is judged by the form's checks, not here.
 */
function Account({ form }: { form: MethodForm }) {
  // These references move the focus on from the account number to its confirmation and then to the
  // routing number.
  const again = useRef<TextInput>(null)
  const routing = useRef<TextInput>(null)
  return (
    <>
      <FormField
        label="Account Number"
        placeholder="Enter bank account number"
        keyboard="digits"
        max={60}
        secret={form.values.again ? 'always' : undefined}
        {...form.field('account')}
        onNext={() => again.current?.focus()}
      />
      <FormField
        ref={again}
        label="Confirm Account Number"
        placeholder="Re-enter bank account number"
        keyboard="digits"
        {...form.field('again')}
        onNext={() => routing.current?.focus()}
      />
      <FormField
        ref={routing}
        label="Routing Number"
        placeholder="Enter bank routing number"
        max={60}
        {...form.field('routing')}
      />
      <Field label="Account Type">
        <View style={styles.row}>
          {(['Individual', 'Company'] as const).map((holder) => (
            <Tick
              key={holder}
              radio
              label={holder}
              checked={form.values.holder === holder}
              onPress={() => form.set({ holder })}
            />
          ))}
        </View>
      </Field>
    </>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.m },
  tile: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 4,
    minHeight: 76,
    padding: space.s,
    borderWidth: 1,
    borderColor: colors.edge,
    borderRadius: radius.m,
  },
  chosen: { borderColor: colors.accent, backgroundColor: colors.ground },
  label: { ...text.small, textAlign: 'center', color: colors.accent },
})
