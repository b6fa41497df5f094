/*
 * Runs one screen for three tasks, told apart by the route's type: saving a method, subscribing to
 * a course fee and paying an invoice. The bill, the saved methods and the payment steps live in
 * hooks, while the form here holds what is typed for a new method. A saved method, when there is
 * one, takes the place of the typed details and locks their fields. Pressing the button checks the
 * form and passes its values to the method hook, which may come back to ask for the bank mandate
 * or to announce deposits before the screen closes.
 */
import { useEffect, useRef, useState } from 'react'
import { StyleSheet, Text, View, type TextInput } from 'react-native'
import { getUserAddressApi } from '@/api/contactDetails'
import { cardProviderScript } from '@/core/services/env'
import { somethingWrong } from '@/core/services/failure'
import { money } from '@/core/common/money'
import { publishableKey } from '@/core/common/publishableKey'
import { auth, useSession } from '@/core/user/session'
import { dayText, serverTime } from '@/core/common/times'
import { PaymentMethodItem } from '@/payments/hub/PaymentMethodItem'
import { PaymentMethodTypes } from '@/payments/hub/methodTypes'
import { PaymentNote } from '@/payments/road/PaymentSheets'
import { ProcessingSheet } from '@/payments/road/ProcessingSheet'
import { SubscriptionType } from '@/payments/subscriptionType'
import { useCards, type Deposits } from '@/platform/cards'
import { os } from '@/platform/os'
import type { PaymentMethodRecord } from '@/records/payment'
import { useAsk } from '@/ui/ask'
import { Button } from '@/ui/Button'
import { CircularLoader } from '@/ui/CircularLoader'
import { useLoad } from '@/ui/data/useLoad'
import { colors, radius, space, text } from '@/ui/design'
import { PlaceFields } from '@/ui/form/PlaceFields'
import { useForm } from '@/ui/form/useForm'
import { FormField } from '@/ui/FormField'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Screen } from '@/ui/Screen'
import { Duration } from './Duration'
import { methodChecks, newMethod, placeOf } from './methodForm'
import { DepositsNotice, Mandate, MethodChoice } from './MethodSheets'
import { NewMethod } from './NewMethod'
import { useBill } from './useBill'
import { useMethod } from './useMethod'
import { useSavedMethods } from './useSavedMethods'
import { useSentForMethod } from './useSentForMethod'

/**
 * Indexed by the numeric route type, so the order here has to follow the values of
 * SubscriptionType.
 */
const titles = ['Add Payment Method', 'Subscribe to Payment', 'Pay Invoice']

/**
 * Brings a saved record into the shape of the form's fields, so that the same inputs can show
 * either. A record without a type counts as a card, and missing billing details become empty
 * strings.
 */
const detailsOf = ({ type, billingDetails = {} }: PaymentMethodRecord) => ({
  kind: type ?? PaymentMethodTypes.CARD,
  name: billingDetails.name ?? '',
  email: billingDetails.email ?? '',
  phone: type === PaymentMethodTypes.CARD ? (billingDetails.phone ?? '') : '',
})

/** Saves a card or a bank account, subscribes to a course's fee, or pays an invoice. */
export function AddPaymentMethod({ route }: ScreenProps<'AddPaymentMethod'>) {
  const moves = useMoves()
  const { type, productDetails: product } = route.params
  // Saving a method is the one task that charges nothing; the other types need a bill, offer the
  // saved methods and take no new bank account.
  const pays = type !== SubscriptionType.ADD_PAYMENT_METHOD
  const ask = useAsk()
  const source = useCards(useSession(publishableKey), cardProviderScript)
  const { cards } = source
  const bill = useBill(route.params)
  const subscribes = type === SubscriptionType.SUBSCRIBE_TO_PAYMENT
  // The end date is checked just while a subscription is still to be made; once the bill has one,
  // its end is fixed and the picker is disabled.
  const form = useForm(
    () => {
      // A course plan that ends offers its last day as the choice. Without a plan end the field
      // starts empty, and a new subscription can't be submitted until a month is picked.
      const end = serverTime(product?.planEnd)
      return newMethod(end ? dayText(end) : '')
    },
    methodChecks(subscribes && !bill.isMade),
  )
  const { values } = form
  const email = useRef<TextInput>(null)
  const phone = useRef<TextInput>(null)
  const postCode = useRef<TextInput>(null)
  // One state for both sheets, so opening one replaces the other.
  const [sheet, setSheet] = useState<'methods' | 'mandate'>()
  const [deposits, setDeposits] = useState<Deposits>()

  const address = useLoad(['userAddress', auth.id], getUserAddressApi)
  const stored = address.data?.permanentAddress
  const { suggest } = form
  // Remembers which address object was last offered to the form. Running the effect again with the
  // same object does nothing, while a newly loaded one is suggested afresh.
  const filled = useRef<typeof stored>(undefined)
  useEffect(() => {
    if (!stored || filled.current === stored) return
    filled.current = stored
    suggest(placeOf(stored))
  }, [stored, suggest])

  // Tells whether the payer has begun a new method. The address and the end date are left out
  // because they can be filled in from the profile and the plan without any typing.
  const isTyped = values.card || !!(values.name || values.email || values.phone || values.account)
  const methods = useSavedMethods({ pays, isTyped })
  const { usable, saved } = methods
  // The end of a subscription that exists already; where there is one, it is shown instead of the
  // month chosen in the form.
  const fixedEnd = serverTime(bill.end)
  // A saved method is displayed without being copied into the name, email and phone of the form,
  // which keep what was typed there.
  const shown = saved ? detailsOf(saved) : values

  const close = () => moves.close()
  // The store of the phone takes no new card within a payment.
  useSentForMethod(os === 'ios' && methods.isLacking, close)
  // The hook carries the payment and reports back through these callbacks. A failure without a
  // message of its own gets the general text.
  const method = useMethod(route.params, bill.pay, {
    failed: (message) =>
      void ask({
        title: 'Error',
        text: message || somethingWrong,
        icon: 'warning-outline',
        tone: 'danger',
        yes: 'Close',
      }),
    // Submission pauses here: it goes on through confirmAccount when the payer presses Continue in
    // the mandate sheet, and closing that sheet leaves the account unconfirmed.
    askMandate: () => setSheet('mandate'),
    showDeposits: setDeposits,
    close,
  })

  function submit() {
    // The saved method has to be in the form before the check, because its presence switches off
    // the tests for card, account, name, phone and address.
    form.suggest({ saved })
    const valid = form.check()
    // A new method needs the provider's cards object to be loaded; a saved one can be submitted
    // without it.
    if (valid && (cards || saved)) void method.submit(cards, valid)
  }
  const hides = () => setSheet(undefined)
  // Follows what is displayed, not what the form holds, so a saved bank account gets the account
  // holder's label and no phone field even while the form's own kind is card.
  const isCard = shown.kind === PaymentMethodTypes.CARD

  return (
    <Screen
      scroll
      title={titles[type]}
      ground={colors.ground}
      footer={
        <>
          <Button
            title={pays ? 'Subscribe' : 'Save'}
            busy={method.covers || method.paying}
            disabled={methods.loading || bill.loading || (!saved && (!cards || address.loading))}
            onPress={submit}
          />
          <PaymentNote road={method} />
        </>
      }
    >
      {product && (
        <View style={styles.card}>
          <Text style={text.heading}>Product Details</Text>
          <View style={styles.row}>
            <Text style={[text.strong, styles.wide]} numberOfLines={2}>
              {product.name}
            </Text>
            <Text style={styles.price}>{money(bill.total, bill.currency)}</Text>
          </View>
        </View>
      )}
      <View style={styles.card}>
        <View style={styles.row}>
          <Text style={[text.heading, styles.wide]}>Payment Method</Text>
          {pays && !!usable?.length && (
            <Button small kind="outline" title="Change" onPress={() => setSheet('methods')} />
          )}
        </View>
        {methods.loading ? (
          <CircularLoader />
        ) : saved ? (
          <PaymentMethodItem paymentMethod={saved} />
        ) : (
          <NewMethod
            form={form}
            source={source}
            takesAccounts={!pays}
            onCard={() => {
              // Runs when CardBox reports a change, before NewMethod records in the form whether
              // the card is whole.
              method.cardChanged()
              // A card that was begun is lost with its field.
              methods.chooseNew()
            }}
          />
        )}
      </View>
      <View style={styles.card}>
        <Text style={text.heading}>Customer Details</Text>
        <FormField
          label={isCard ? 'Name on Card' : 'Account Holder Name'}
          placeholder={isCard ? 'Enter the name on your card' : 'Enter account holder name'}
          autoCapitalize="words"
          max={60}
          disabled={!!saved}
          {...form.field('name')}
          value={shown.name}
          onNext={() => email.current?.focus()}
        />
        <FormField
          ref={email}
          label="Email"
          placeholder="name@example.com"
          keyboard="email"
          disabled={!!saved}
          {...form.field('email')}
          value={shown.email}
          onNext={() => phone.current?.focus()}
        />
        {isCard && (
          <FormField
            ref={phone}
            label="Phone"
            placeholder="Phone"
            keyboard="phone"
            hint={saved ? undefined : '(Please include country code)'}
            disabled={!!saved}
            {...form.field('phone')}
            value={shown.phone}
          />
        )}
      </View>
      {subscribes && (
        <View style={styles.card}>
          <Duration
            planStart={product?.planStart}
            planEnd={product?.planEnd}
            end={fixedEnd ? dayText(fixedEnd) : values.end}
            isFixed={bill.isMade}
            message={form.messages.end}
            onChange={(end) => form.set({ end })}
          />
        </View>
      )}
      {!saved && !methods.loading && (
        <View style={styles.card}>
          <Text style={text.heading}>Address</Text>
          <PlaceFields place={values} messages={form.messages} onChange={(place) => form.set(place)} />
          <FormField
            label="Street Address"
            placeholder="Enter your street or building"
            autoCapitalize="words"
            max={60}
            {...form.field('streetAddress')}
            onNext={() => postCode.current?.focus()}
          />
          <FormField ref={postCode} label="Post Code" placeholder="Post code" {...form.field('postCode')} />
        </View>
      )}
      <MethodChoice
        visible={sheet === 'methods'}
        methods={usable?.filter((one) => one !== saved) ?? []}
        onClose={hides}
        onSelect={({ id }) => {
          methods.choose(id)
          // Puts the profile's address back over whatever was edited for a new card. With no
          // stored address the place fields become blank.
          form.set(placeOf(stored))
          hides()
        }}
        onNew={
          saved &&
          (() => {
            hides()
            // On iOS a new card is added from the Payments screen, so the choice made here stays
            // as it was.
            if (os === 'ios') return moves.goTo('Payments')
            methods.chooseNew()
            method.cardChanged()
            // Starts the new card with blank customer details. Address and end date aren't part of
            // the patch, so they stay.
            form.set({ kind: PaymentMethodTypes.CARD, card: false, name: '', email: '', phone: '' })
          })
        }
      />
      <Mandate
        visible={sheet === 'mandate'}
        onClose={hides}
        onContinue={() => {
          hides()
          // Takes the values from the form at the moment of consent, as the sheet was opened by an
          // earlier submission.
          if (cards) void method.confirmAccount(cards, form.current())
        }}
      />
      <DepositsNotice
        kind={deposits}
        account={values.account}
        onClose={() => setDeposits(undefined)}
        onDone={() => {
          // Done hides the notice, has the saved methods loaded again so that the new account can
          // appear, and then leaves the screen. Dismissing the notice by its onClose merely hides
          // it.
          setDeposits(undefined)
          method.reloadMethods()
          close()
        }}
      />
      <ProcessingSheet busy={method.covers} />
    </Screen>
  )
}

const styles = StyleSheet.create({
  card: { gap: space.m, padding: space.l, borderRadius: radius.l, backgroundColor: colors.surface },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  wide: { flex: 1 },
  price: { ...text.title, color: colors.accent },
})
