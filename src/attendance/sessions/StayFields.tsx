import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { clockText } from '@/core/common/times'
import { DateField } from '@/ui/dates/DateField'
import { space } from '@/ui/design'
import { Field } from '@/ui/Field'
import { duringSession, endRefusal, startRefusal, type Stay } from './corrections'

interface Props {
  stay: Stay
  session: Stay
  onChange(stay: Stay): void
}

/** From when to when a student was in class. */
export function StayFields({ stay, session, onChange }: Props) {
  const [refusal, setRefusal] = useState<string>()
  const pick = (which: keyof Stay, refused: typeof startRefusal) => (clock: string) => {
    const time = duringSession(session, clock)
    const why = refused(time, stay, session)
    setRefusal(why)
    if (!why) onChange({ ...stay, [which]: time })
  }
  return (
    <Field message={refusal}>
      <View style={styles.pair}>
        <View style={styles.one}>
          <DateField
            mode="time"
            label="Start Time"
            value={clockText(stay.start)}
            onChange={pick('start', startRefusal)}
          />
        </View>
        <View style={styles.one}>
          <DateField
            mode="time"
            label="End Time"
            value={clockText(stay.end)}
            onChange={pick('end', endRefusal)}
          />
        </View>
      </View>
    </Field>
  )
}

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', gap: space.m, paddingBottom: space.s },
  one: { flex: 1 },
})
