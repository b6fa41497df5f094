import { memo } from 'react'
import { StyleSheet, View } from 'react-native'
import type { ClassroomSubscriberRecord } from '@/records/people'
import { space } from '@/ui/design'
import { FormField } from '@/ui/FormField'
import { fullName, PersonRow } from '@/ui/people/PersonRow'
import { Tick } from '@/ui/Tick'
import type { Mark } from './marks'

interface Props {
  subscriber: ClassroomSubscriberRecord
  mark: Mark
  change(student: ClassroomSubscriberRecord, mark: Mark): void
  markErrorMsg: string
}

/** A student's mark, as it is entered. */
export const SubscriberItem = memo(({ subscriber, mark, change, markErrorMsg }: Props) => (
  <View style={styles.row}>
    <PersonRow
      person={subscriber}
      registerNumber={subscriber.registerNumber}
      action={
        <View style={styles.score}>
          <FormField
            spoken={`Score of ${fullName(subscriber)}`}
            placeholder="0"
            keyboard="decimal"
            value={mark.absent ? '' : String(mark.score || '')}
            onChange={(score) => change(subscriber, { ...mark, score: score || 0 })}
            disabled={mark.absent}
            message={markErrorMsg}
          />
        </View>
      }
    />
    <View style={styles.more}>
      <View style={styles.note}>
        <FormField
          spoken={`Note for ${fullName(subscriber)}`}
          lines={2}
          placeholder="Note..."
          autoCapitalize="sentences"
          value={mark.notes ?? ''}
          onChange={(notes) => change(subscriber, { ...mark, notes })}
        />
      </View>
      <Tick
        label="Mark As Absent"
        spoken={`Mark ${fullName(subscriber)} as absent`}
        checked={mark.absent}
        onPress={() => change(subscriber, { ...mark, absent: !mark.absent, score: 0 })}
      />
    </View>
  </View>
))

const styles = StyleSheet.create({
  row: { paddingBottom: space.m },
  score: { width: 100 },
  more: { flexDirection: 'row', alignItems: 'center', gap: space.m, paddingHorizontal: space.l },
  note: { flex: 1 },
})
