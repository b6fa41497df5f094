import { useRef, useState } from 'react'
import { StyleSheet, Text, View, type TextInput } from 'react-native'
import type { OtherRegions } from '@/records/fee'
import { Button } from '@/ui/Button'
import { space, text } from '@/ui/design'
import { patterns } from '@/ui/form/patterns'
import { FormField } from '@/ui/FormField'
import { Sheet } from '@/ui/Sheet'

interface Props {
  visible: boolean
  title: string
  amounts: OtherRegions
  editable: boolean
  /** 0 is refused, too. */
  above0: boolean
  onClose(amounts: OtherRegions): void
}

export const isAmount = (typed: string, above0: boolean): boolean =>
  patterns.money.test(typed) && (!above0 || Number(typed) > 0)

/** An amount in every currency. It closes once each of them can be taken. */
export function AmountsSheet({ visible, title, amounts, editable, above0, onClose }: Props) {
  const [typed, setTyped] = useState<Readonly<Record<string, string>>>({})
  const [wrong, setWrong] = useState<string>()
  const fields = useRef(new Map<string, TextInput | null>())
  function proceed() {
    const changes = Object.entries(typed)
    const refused = changes.find(([, amount]) => !isAmount(amount, above0))?.[0]
    setWrong(refused)
    if (refused) return fields.current.get(refused)?.focus()
    setTyped({})
    const changed = changes.map(([code, amount]) => [code, { amount: Number(amount) }])
    onClose(changes.length ? { ...amounts, ...Object.fromEntries(changed) } : amounts)
  }
  return (
    <Sheet visible={visible} title={title} onClose={proceed}>
      {Object.entries(amounts).map(([code, { amount }], at) => (
        <View key={code} style={styles.row}>
          <Text style={styles.code}>
            {String(at + 1).padStart(2, '0')}.{'  '}
            <Text style={text.strong}>{code}</Text>
          </Text>
          <View style={styles.field}>
            <FormField
              ref={(input) => void fields.current.set(code, input)}
              placeholder="0"
              keyboard="decimal"
              disabled={!editable}
              value={typed[code] ?? String(amount)}
              onChange={(value) => {
                setTyped({ ...typed, [code]: value })
                if (wrong === code) setWrong(undefined)
              }}
              message={wrong === code ? 'Enter a valid score' : undefined}
            />
          </View>
        </View>
      ))}
      <Button title={editable ? 'Continue' : 'Go Back'} onPress={proceed} />
    </Sheet>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  code: { ...text.body, flex: 1 },
  field: { flex: 1 },
})
