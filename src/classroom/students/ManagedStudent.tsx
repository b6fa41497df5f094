/*
 * Draws one student as a row that unfolds into buttons for the profile, archiving and removal.
 * What the buttons do comes from outside: `manage` carries the calls and wording of the place, and
 * useStudentLeaving turns them into actions and a sheet. The sheet stands beside the options, not
 * inside them, so folding the row doesn't take it away.
 */
import { useState, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { ClassroomSubscriberRecord } from '@/records/people'
import { Button } from '@/ui/Button'
import { colors, space } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { useMoves } from '@/ui/navigation/useMoves'
import { PersonRow } from '@/ui/people/PersonRow'
import { useStudentLeaving, type Leaving } from './useStudentLeaving'

/**
 * `hasProfile` and `manage` are independent: the first gives the profile button and the arrow, the
 * second the buttons for archiving and removal.
 */
interface Props {
  student: ClassroomSubscriberRecord
  hasProfile: boolean
  /** What only those who run the place may do; left out for others. */
  manage?: Leaving
  notes?: ReactNode
}

/** A student in the list of a place, with what its staff can do about them. */
export function ManagedStudent({ student, hasProfile, manage, notes }: Props) {
  const moves = useMoves()
  // Each row keeps its own state, so several students can be unfolded at the same time.
  const [isOpen, setIsOpen] = useState(false)
  // Called even without `manage`, because hooks must run on every render; the sheet is then
  // undefined. The last argument folds the row when a removal has failed.
  const leaving = useStudentLeaving(student, manage, () => setIsOpen(false))
  // A row with neither a profile nor staff options has nothing to unfold, so it gets no press
  // handler.
  const opens = hasProfile || !!manage
  return (
    <View>
      <PersonRow
        person={student}
        registerNumber={student.registerNumber}
        onPress={opens ? () => setIsOpen(!isOpen) : undefined}
        state={{ expanded: isOpen }}
        notes={notes}
        end={
          hasProfile && <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={20} color={colors.faint} />
        }
      />
      {isOpen && (
        <View style={styles.options}>
          {hasProfile && (
            <Button
              small
              kind="outline"
              title="View Profile"
              disabled={leaving.busy}
              onPress={() => {
                // Folds the row before the profile opens, so that it isn't still unfolded on
                // coming back to the list.
                setIsOpen(false)
                moves.push('UserProfilePublicView', { user: student.id })
              }}
            />
          )}
          {manage && (
            <>
              <Button
                small
                kind="outline"
                title="Archive"
                disabled={leaving.busy}
                onPress={leaving.archive}
              />
              <Button
                small
                kind="refuse"
                title="Remove Student"
                busy={leaving.busy}
                onPress={leaving.remove}
              />
            </>
          )}
        </View>
      )}
      {leaving.sheet}
    </View>
  )
}

const styles = StyleSheet.create({
  options: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: space.s,
    paddingLeft: 76,
    paddingRight: space.l,
    paddingBottom: space.m,
  },
})
