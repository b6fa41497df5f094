import { LinearGradient } from 'expo-linear-gradient'
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { getBankDetailsApi } from '@/api/payments'
import { manifest } from '@/core/user/manifest'
import { auth, setUserBank, userBank, useSession } from '@/core/user/session'
import { getColorGradient } from '@/core/common/theme'
import { useInstitution } from '@/core/user/me'
import type { BankAccountRecord } from '@/records/user'
import { Button } from '@/ui/Button'
import { useLoad } from '@/ui/data/useLoad'
import { colors, radius, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Loaded } from '@/ui/Loaded'
import { useMoves } from '@/ui/navigation/useMoves'

const [first = '', second = '', ...others] = getColorGradient(manifest.appName)

/** The account that receives a teacher's fees; only the platform's own institution pays them out. */
export function BankAccountDetails() {
  const moves = useMoves()
  const isPaidOut = useInstitution().enterpriseID === 'TAVRIN'
  const held = useSession(() => userBank)
  // The app asks at its start; until there is an answer nobody is told to add one.
  const load = useLoad(['bankAccount', auth.id], getBankDetailsApi, { when: isPaidOut && !held })
  if (!isPaidOut) return null
  const { appName } = manifest
  const card = (account?: BankAccountRecord) => (
    <BankCard
      account={account}
      missing={`To receive payments from ${appName}, Please add your bank account details.`}
      onPress={() => {
        if (account) setUserBank(account)
        moves.goTo('AddBankAccount', { isForEdit: !!account, screenName: 'payments' })
      }}
    />
  )
  return (
    <View style={styles.panel}>
      <View>
        <Text style={text.heading}>Bank Account</Text>
        <Text style={text.small}>
          If you are a teacher, please add your bank account to receive payments from {appName}.
        </Text>
      </View>
      <Loaded load={held ? { ...load, data: held } : load} missing={card()}>
        {(known) => card(known.accountNumber ? known : undefined)}
      </Loaded>
    </View>
  )
}

interface Card {
  account?: BankAccountRecord | null
  missing: string
  onPress(): void
}

/** A bank account as it is known, or the way to give one. */
export function BankCard({ account, missing, onPress }: Card) {
  const { fontScale } = useWindowDimensions()
  return (
    <LinearGradient
      style={styles.card}
      colors={[first, second, ...others]}
      start={{ x: 0, y: 0 }}
      end={{ x: 1, y: 1 }}
    >
      {account ? (
        rows.map(([label, field]) => (
          <View key={field} style={styles.row}>
            <Text style={styles.label}>{label}</Text>
            <Text style={[styles.value, { flexBasis: beside * fontScale }]}>: {account[field]}</Text>
          </View>
        ))
      ) : (
        <View style={styles.missing}>
          <Icon name="warning-outline" size={24} color="#fff" />
          <Text style={styles.value}>{missing}</Text>
        </View>
      )}
      <Button small kind="outline" title={account ? 'Edit Details' : 'Add Bank Account'} onPress={onPress} />
    </LinearGradient>
  )
}

const rows = [
  ['Name', 'name'],
  ['Account Number', 'accountNumber'],
  ['IFSC', 'ifsc'],
  ['PAN', 'pan'],
] as const

/** With less room beside their names, as with large letters, the values stand below them. */
const beside = 120

const styles = StyleSheet.create({
  panel: { gap: space.m, padding: space.l, borderRadius: radius.l, backgroundColor: colors.surface },
  card: { gap: space.s, padding: space.l, borderRadius: radius.l },
  row: { flexDirection: 'row', flexWrap: 'wrap' },
  label: { minWidth: 130, fontSize: 15, lineHeight: 22, color: '#fff' },
  value: { flex: 1, fontSize: 15, lineHeight: 22, fontWeight: '600', color: '#fff' },
  missing: { flexDirection: 'row', alignItems: 'center', gap: space.m },
})
