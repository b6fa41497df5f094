import { addYears } from 'date-fns/addYears'
import { eachMonthOfInterval } from 'date-fns/eachMonthOfInterval'
import { endOfMonth } from 'date-fns/endOfMonth'
import { format } from 'date-fns/format'
import { parseISO } from 'date-fns/parseISO'
import { startOfMonth } from 'date-fns/startOfMonth'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { dayText, serverTime } from '@/core/common/times'
import { colors, radius, space, text } from '@/ui/design'
import { Field } from '@/ui/Field'
import { RNPicker, RNPickerItem } from '@/ui/RNPicker'

interface Props {
  planStart?: string
  planEnd?: string
  /** "yyyy-MM-dd" */
  end: string
  message?: string
  /** The subscription exists: it ends when it was asked to. */
  isFixed?: boolean
  onChange(end: string): void
}

const nameOf = (month: Date) => format(month, 'MMMM yyyy')
/** A course without an end can be subscribed for so long. */
const most = 5

/** Until which month the card goes on paying. */
export function Duration({ planStart, planEnd, end, message, isFixed, onChange }: Props) {
  const [now] = useState(() => new Date())
  const first = serverTime(planStart) ?? now
  const last = serverTime(planEnd)
  const months = eachMonthOfInterval({ start: first, end: last ?? addYears(first, most) })
  // A month is paid to its end, the last one as long as the plan lasts.
  const dayOf = (month: Date) => dayText(last && +startOfMonth(last) === +month ? last : endOfMonth(month))
  return (
    <Field label="Duration" message={message}>
      <View style={styles.row}>
        <View style={styles.first}>
          <Text style={[text.body, styles.soft]}>{nameOf(first)}</Text>
        </View>
        <View style={styles.half}>
          <RNPicker
            title="Select"
            value={end}
            // That of a former subscription may be none of these.
            selectedItemLabel={end && nameOf(parseISO(end))}
            onValueChange={onChange}
            enabled={!isFixed}
          >
            {months.map((month) => (
              <RNPickerItem key={+month} label={nameOf(month)} value={dayOf(month)} />
            ))}
          </RNPicker>
        </View>
      </View>
    </Field>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.s },
  half: { flex: 1 },
  first: {
    justifyContent: 'center',
    minHeight: 50,
    paddingHorizontal: space.m,
    borderRadius: radius.m,
    backgroundColor: colors.disabled,
  },
  soft: { color: colors.soft },
})
