import { StyleSheet, Text, View } from 'react-native'
import type { PersonRecord } from '@/records/people'
import { CheckBox } from '@/ui/CheckBox'
import { colors, space, text } from '@/ui/design'
import { PersonRow } from '@/ui/people/PersonRow'

interface Props {
  student: PersonRecord & { archive?: boolean | string }
  /** What the person already is here; such a row can't be ticked. */
  already?: string
  /** Draws a ticked box beside what the person already is. */
  isIn?: boolean
  checked: boolean
  disabled?: boolean
  onPress(): void
}

/** Somebody who can be ticked in order to be added. */
export function StudentItem({ student, already, isIn, checked, disabled, onPress }: Props) {
  return (
    <PersonRow
      person={student}
      registerNumber={student.regNo}
      onPress={already ? undefined : onPress}
      disabled={disabled}
      state={{ checked }}
      end={
        already ? (
          <View style={styles.end}>
            <View style={styles.words}>
              {!!student.archive && <Text style={styles.archived}>Archived</Text>}
              <Text style={text.note}>{already}</Text>
            </View>
            {isIn && <CheckBox checked disabled />}
          </View>
        ) : (
          <CheckBox checked={checked} disabled={disabled} />
        )
      }
    />
  )
}

const styles = StyleSheet.create({
  end: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  words: { alignItems: 'flex-end' },
  archived: { fontSize: 13, fontWeight: '600', color: colors.danger },
})
