import { useRef } from 'react'
import { StyleSheet, Text, View, type TextInput } from 'react-native'
import { getOrganizationBankDetailsApi, updateOrganizationBankDetailsApi } from '@/api/organizations'
import { getBankDetailsApi, updateBankDetailsApi } from '@/api/payments'
import { readRecord } from '@/core/kept/cache'
import { somethingWrong } from '@/core/services/failure'
import { observables } from '@/core/hubs/observables'
import { triggerBankDetailsObservable } from '@/core/hubs/paymentsPageObservables'
import { auth, setUserBank } from '@/core/user/session'
import type { BankAccountRecord } from '@/records/user'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { text } from '@/ui/design'
import { useRecordForm } from '@/ui/form/useRecordForm'
import { FormField } from '@/ui/FormField'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Screen } from '@/ui/Screen'
import { bankChecks, bankParts, bankValues } from './bankForm'

/** Where the platform pays out what it has collected: for the user, or for an organisation. */
export function AddBankAccount({ route }: ScreenProps<'AddBankAccount'>) {
  const moves = useMoves()
  const { isForEdit, screenName, organizationId } = route.params
  const isOwn = screenName === 'payments'
  const number = useRef<TextInput>(null)
  const again = useRef<TextInput>(null)
  const ifsc = useRef<TextInput>(null)
  const pan = useRef<TextInput>(null)
  const form = useRecordForm(
    ['editedBankAccount', isOwn ? auth.id : organizationId],
    async () => (await (isOwn ? getBankDetailsApi() : getOrganizationBankDetailsApi(organizationId!))) ?? {},
    { read: bankValues, checks: bankChecks, together: bankParts },
  )
  const saving = useAction(
    () =>
      form.save<BankAccountRecord>((values) => {
        const { again: _, ...account } = values
        if (isOwn) return updateBankDetailsApi(account)
        return readRecord('organizationBank', organizationId!, (id) =>
          updateOrganizationBankDetailsApi(id, account),
        )
      }),
    {
      failed: somethingWrong,
      saved(account) {
        if (isOwn) {
          setUserBank(account)
          triggerBankDetailsObservable(account)
        } else observables.triggerOrganizationBankDetailsObservable(account)
      },
      done: () => moves.close(),
    },
  )
  return (
    <Screen
      scroll
      title="Bank Account"
      until={form.until}
      footer={<Button title="Save" busy={saving.busy} onPress={() => saving.start()} />}
    >
      <View>
        <Text style={text.small}>{isForEdit ? 'Update' : 'Add'}</Text>
        <Text style={[text.title, styles.title]}>Bank Account</Text>
      </View>
      <FormField
        label="Account Holder's Name"
        placeholder="Name"
        {...form.field('name')}
        onNext={() => number.current?.focus()}
      />
      <FormField
        ref={number}
        label="Account Number"
        placeholder="Enter Account Number"
        secret="always"
        {...form.field('accountNumber')}
        onNext={() => again.current?.focus()}
      />
      <FormField
        ref={again}
        label="Confirm Account Number"
        placeholder="Re-enter Account Number"
        autoCapitalize="none"
        {...form.field('again')}
        onNext={() => ifsc.current?.focus()}
      />
      <FormField
        ref={ifsc}
        label="IFSC"
        placeholder="Enter IFSC"
        autoCapitalize="none"
        {...form.field('ifsc')}
        onNext={() => pan.current?.focus()}
      />
      <FormField ref={pan} label="PAN" placeholder="Enter PAN" autoCapitalize="none" {...form.field('pan')} />
    </Screen>
  )
}

const styles = StyleSheet.create({ title: { fontWeight: 'bold' } })
