import { Image } from 'expo-image'
import { StyleSheet, Text, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { getAppIcon } from '@/core/common/appIcon'
import { cardProviderScript } from '@/core/services/env'
import { manifest } from '@/core/user/manifest'
import { money } from '@/core/common/money'
import { publishableKey } from '@/core/common/publishableKey'
import { user, useSession } from '@/core/user/session'
import { variables } from '@/core/common/theme'
import { PaymentNote } from '@/payments/road/PaymentSheets'
import { ProcessingSheet } from '@/payments/road/ProcessingSheet'
import { useAddressLoad } from '@/payments/road/useAddress'
import { useCards } from '@/platform/cards'
import { Button } from '@/ui/Button'
import { colors, radius, space, touch } from '@/ui/design'
import { Field } from '@/ui/Field'
import { useForm } from '@/ui/form/useForm'
import { FormField } from '@/ui/FormField'
import { Icon } from '@/ui/Icon'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Screen } from '@/ui/Screen'
import { Touchable } from '@/ui/Touchable'
import { CardBox } from './CardBox'
import { cardChecks, type CardValues } from './cardForm'
import { useCardPayment } from './useCardPayment'

const typedUser = (): CardValues => ({
  name: [user.firstName, user.lastName].filter(Boolean).join(' '),
  email: user.username ?? '',
  phone: user.phone ?? '',
  card: false,
})

/** One payment by card. */
export function StripePayment({ navigation, route }: ScreenProps<'StripePayment'>) {
  const moves = useMoves()
  const { fee, course } = route.params
  const { top } = useSafeAreaInsets()
  const source = useCards(useSession(publishableKey), cardProviderScript)
  const { cards } = source
  const { address, isDue } = useAddressLoad()
  const form = useForm(typedUser, cardChecks)
  const close = () => moves.close()
  const payment = useCardPayment(route.params, {
    refused: (card) => form.say({ card }),
    changed: (now) => navigation.setParams({ fee: now }),
    done: close,
  })

  function proceed() {
    const values = form.check()
    if (!values || !cards) return
    const { card: _, ...person } = values
    const { town, countryCode, state, postCode, streetAddress } = address ?? {}
    void payment.pay(cards, {
      ...person,
      address: { city: town, country: countryCode, state, postalCode: postCode, line1: streetAddress },
    })
  }

  return (
    <View style={styles.page}>
      <View style={[styles.head, { paddingTop: top + space.l }]}>
        <Image source={getAppIcon(manifest.appName)} style={styles.icon} />
        <View style={styles.titles}>
          <Text style={styles.app}>{manifest.appName}</Text>
          <Text style={styles.text}>Credit towards {course.name}</Text>
          <Text style={styles.amount}>{money(fee.total, fee.currency, 'joined')}/-</Text>
        </View>
        <Touchable style={styles.close} onPress={close} accessibilityLabel="Close">
          <Icon name="close" size={24} color="#fff" />
        </Touchable>
      </View>
      <Screen
        scroll
        footer={
          <>
            <Button
              title="PROCEED"
              busy={payment.covers || payment.paying}
              disabled={!cards || isDue}
              onPress={proceed}
            />
            <PaymentNote road={payment} />
          </>
        }
      >
        <FormField label="Name on Card" placeholder="Name" autoComplete="name" {...form.field('name')} />
        <FormField label="Email" placeholder="Email" keyboard="email" {...form.field('email')} />
        <FormField
          label="Phone"
          placeholder="Phone"
          keyboard="phone"
          hint="(Please include country code)"
          {...form.field('phone')}
        />
        <Field label="Card Information" message={form.messages.card}>
          <CardBox source={source} onChange={(card) => form.set({ card })} />
        </Field>
      </Screen>
      <ProcessingSheet busy={payment.covers} />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  head: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    gap: space.m,
    padding: space.l,
    backgroundColor: variables.primaryDark,
  },
  icon: { width: 56, height: 56, borderRadius: radius.m, backgroundColor: '#fff' },
  titles: { flex: 1, gap: 2 },
  app: { fontSize: 18, lineHeight: 24, fontWeight: 'bold', color: '#fff' },
  text: { fontSize: 14, lineHeight: 20, color: '#fff' },
  amount: { fontSize: 20, lineHeight: 26, fontWeight: 'bold', color: '#fff' },
  close: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
})
