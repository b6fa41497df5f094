import { View } from 'react-native'
import { roundDecimal } from '@/core/common/money'
import { dayText, serverTime } from '@/core/common/times'
import { DateField } from '@/ui/dates/DateField'
import { Field } from '@/ui/Field'
import { FormField } from '@/ui/FormField'
import { Pair } from '@/ui/Pair'
import { Tick } from '@/ui/Tick'
import type { Choice } from './choices'

interface Props {
  choice: Choice
  total?: number
  /** How far the fee is paid: the rest is due then, unless another day is chosen. */
  planExpiry?: string
  /** When the rest may be due. */
  bounds: { earliest?: Date; latest?: Date }
  message?: string
  onChange(choice: Choice): void
}

/** All of a fee, in amounts that can be paid: never more than it is. */
function payable(total: number): string {
  const rounded = roundDecimal(total)
  return String(rounded > total ? roundDecimal(rounded - 0.01) : rounded)
}

/** Takes a part of a fee, or gives up what isn't paid. */
export function PartChoice({ choice, total, planExpiry, bounds, message, onChange }: Props) {
  const { partial, amount, due, writeOff } = choice
  const day = serverTime(planExpiry)
  return (
    <View>
      <Tick
        label="Write Off"
        checked={writeOff}
        onPress={() => onChange({ ...choice, writeOff: !writeOff })}
      />
      <Tick
        label="Partial Payment"
        checked={partial}
        onPress={() =>
          onChange({
            ...choice,
            partial: !partial,
            amount: partial || total === undefined ? '' : payable(total),
            due: partial || !day ? '' : dayText(day),
          })
        }
      />
      {partial && (
        <Field message={message}>
          <Pair>
            <FormField
              label="Fee"
              placeholder="Enter fee amount"
              keyboard="decimal"
              value={amount}
              onChange={(typed) => onChange({ ...choice, amount: typed })}
            />
            <DateField
              label="Due Date"
              placeholder="Select"
              value={due}
              {...bounds}
              onChange={(chosen) => onChange({ ...choice, due: chosen })}
            />
          </Pair>
        </Field>
      )}
    </View>
  )
}
