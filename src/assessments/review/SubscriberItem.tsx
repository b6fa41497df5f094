/*
 * Shows one student with a score field, a note field and an absence tick. The row keeps its own
 * copy of the mark and hands each change on to its parent, so typing redraws the row without
 * waiting for new props. Being memoised, it is drawn again for its parent only when a prop changes
 * by reference, which makes a stable change callback worth keeping.
 */
import { memo, useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import type { ClassroomSubscriberRecord } from '@/records/people'
import { space } from '@/ui/design'
import { FormField } from '@/ui/FormField'
import { fullName, PersonRow } from '@/ui/people/PersonRow'
import { Tick } from '@/ui/Tick'
import type { Mark } from './marks'

interface Props {
  subscriber: ClassroomSubscriberRecord
  /** What had been entered when it was last drawn. */
  entered: Mark
  /**
   * Gets the whole mark after every edit, not just the field that was edited.
   */
  change(student: ClassroomSubscriberRecord, mark: Mark): void
  markErrorMsg: string
}

/** A student's mark, as it is entered. */
export const SubscriberItem = memo(function SubscriberItem(props: Props) {
  const { subscriber, markErrorMsg } = props
  // Only the first value of the prop is used. A later one doesn't replace what the row holds
  // unless the row is mounted anew.
  const [mark, setMark] = useState(props.entered)
  // State and parent get the same object, which keeps the two in step. Callers spread the present
  // mark into it so that the other fields survive.
  const change = (next: Mark) => {
    setMark(next)
    props.change(subscriber, next)
  }
  // The note's basis grows with the system font size: at a scale of 1.5 it is 165 instead of 110,
  // so the tick wraps below it sooner than the note gets squeezed.
  const { fontScale } = useWindowDimensions()
  const name = fullName(subscriber)
  return (
    <View style={styles.row}>
      <PersonRow
        person={subscriber}
        registerNumber={subscriber.registerNumber}
        action={
          <View style={styles.score}>
            <FormField
              spoken={`Score of ${name}`}
              placeholder="0"
              keyboard="decimal"
              value={mark.absent ? '' : String(mark.score || '')}
              onChange={(score) => change({ ...mark, score: score || 0 })}
              disabled={mark.absent}
              message={markErrorMsg}
            />
          </View>
        }
      />
      <View style={styles.more}>
        <View style={[styles.note, { flexBasis: 110 * fontScale }]}>
          <FormField
            spoken={`Note for ${name}`}
            lines={2}
            placeholder="Note..."
            autoCapitalize="sentences"
            value={mark.notes ?? ''}
            onChange={(notes) => change({ ...mark, notes })}
          />
        </View>
        <Tick
          label="Mark As Absent"
          spoken={`Mark ${name} as absent`}
          checked={mark.absent}
          onPress={() => change({ ...mark, absent: !mark.absent, score: 0 })}
        />
      </View>
    </View>
  )
})

const styles = StyleSheet.create({
  row: { paddingBottom: space.m },
  score: { width: 100 },
  more: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: space.m,
    paddingHorizontal: space.l,
  },
  note: { flexGrow: 1, flexShrink: 1 },
})
