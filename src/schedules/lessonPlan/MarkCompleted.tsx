/*
 * Asks for a day and a time in a sheet and hands both to the caller as text. The fields start at
 * the current moment and live inside the sheet's content, while the caller owns visibility, the
 * busy state and the actual saving.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { clockText, dayText } from '@/core/common/times'
import { Button } from '@/ui/Button'
import { DateField } from '@/ui/dates/DateField'
import { space } from '@/ui/design'
import { Field } from '@/ui/Field'
import { Pair } from '@/ui/Pair'
import { Sheet } from '@/ui/Sheet'

interface Props {
  busy: boolean
  onSubmit(day: string, clock: string): void
  onClose(): void
}

/** Asks when a topic was covered. */
export const MarkCompleted = ({ visible, ...props }: Props & { visible: boolean }) => (
  <Sheet visible={visible} title="Mark as Completed" busy={props.busy} onClose={props.onClose}>
    <Moment {...props} />
  </Sheet>
)

function Moment({ busy, onSubmit, onClose }: Props) {
  // The initializer runs once, so both fields and the latest day allowed stem from the same moment
  // and do not shift when the sheet draws again.
  const [now] = useState(() => new Date())
  // Submit passes on whatever the two fields hold, so untouched fields report the moment at which
  // the content was mounted.
  const [day, setDay] = useState(dayText(now))
  const [clock, setClock] = useState(clockText(now))
  return (
    <>
      <Field label="Completed On">
        <Pair>
          <DateField value={day} latest={now} onChange={setDay} />
          <DateField mode="time" value={clock} onChange={setClock} />
        </Pair>
      </Field>
      <View style={styles.pair}>
        <Button title="Cancel" kind="outline" style={styles.wide} disabled={busy} onPress={onClose} />
        <Button title="Submit" style={styles.wide} busy={busy} onPress={() => onSubmit(day, clock)} />
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', gap: space.m },
  wide: { flex: 1 },
})
