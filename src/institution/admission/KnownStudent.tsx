/*
 * Shows the outcome of a lookup below the field that started it: a loader while searching, then
 * the person found with a button to select them. Selecting passes the whole record to the caller,
 * which decides what to take from it.
 */
import { StyleSheet, View } from 'react-native'
import type { KnownStudentRecord } from '@/records/admission'
import { Button } from '@/ui/Button'
import { CircularLoader } from '@/ui/CircularLoader'
import { colors, radius, space } from '@/ui/design'
import { PersonRow } from '@/ui/people/PersonRow'

interface Props {
  /**
   * Decides which contact stands in the row, so the user sees the one that matched what was typed.
   */
  by: 'email' | 'phone'
  /**
   * Takes precedence over searching: once there is a student, the loader isn't shown.
   */
  student?: KnownStudentRecord
  searching: boolean
  onSelect(student: KnownStudentRecord): void
}

/** The student who has the address or number that was typed; they can be admitted in place of somebody new. */
export function KnownStudent({ by, student, searching, onSelect }: Props) {
  // With neither a result nor a search under way, nothing is drawn and no empty box remains.
  if (!student && !searching) return null
  return (
    <View style={styles.box}>
      {student ? (
        <>
          <PersonRow
            person={{
              firstName: student.firstName,
              lastName: student.lastName,
              profilePic: student.profilePicture,
              ...(by === 'email' ? { email: student.email } : { phone: student.phone?.phone }),
            }}
          />
          <Button
            small
            kind="outline"
            icon="person-add-outline"
            title="Select this user"
            style={styles.button}
            onPress={() => onSelect(student)}
          />
        </>
      ) : (
        <CircularLoader />
      )}
    </View>
  )
}

/**
 * The minimum height already holds for the loader, so the box changes less when the person takes
 * its place.
 */
const styles = StyleSheet.create({
  box: { minHeight: 72, justifyContent: 'center', borderRadius: radius.m, backgroundColor: colors.ground },
  button: { alignSelf: 'flex-end', margin: space.m, marginTop: 0 },
})
