import { useNavigation } from '@react-navigation/native'
import { useState, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { ArchiveDetails } from '@/classroom/archive/ArchiveDetails'
import type { ClassroomSubscriberRecord } from '@/records/people'
import { useAsk } from '@/ui/ask'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { colors, space } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { push } from '@/ui/navigation/moves'
import type { AppNavigation } from '@/ui/navigation/routes'
import { fullName, PersonRow } from '@/ui/people/PersonRow'
import { Sheet } from '@/ui/Sheet'

interface Props {
  student: ClassroomSubscriberRecord
  hasProfile: boolean
  /** What only those who run the place may do; left out for others. */
  manage?: {
    /** Stands before the link that chooses the last day of access. */
    extend: string
    /** What the student is archived from: "this classroom". */
    from: string
    archive(archiveTime: string | null): Promise<unknown>
    remove(): Promise<unknown>
    removed: string
    /** The student has left the list. */
    gone(): void
  }
  notes?: ReactNode
}

/** A student in the list of a place, with what its staff can do about them. */
export function ManagedStudent({ student, hasProfile, manage, notes }: Props) {
  const navigation = useNavigation<AppNavigation>()
  const ask = useAsk()
  const [isOpen, setIsOpen] = useState(false)
  const [isArchiving, setIsArchiving] = useState(false)
  const name = fullName(student)
  const removal = useAction(async () => manage?.remove(), {
    said: manage?.removed,
    saved: manage?.gone,
    undo: () => setIsOpen(false),
  })
  const archiving = useAction(async (archiveTime: string | null) => manage?.archive(archiveTime), {
    good: (reply) => !!reply,
    saved: manage?.gone,
    undo: () => setIsArchiving(false),
  })
  async function remove() {
    const yes = await ask({
      title: 'Remove',
      text: `Are you sure you want to remove '${name}'`,
      icon: 'warning-outline',
      tone: 'warning',
      yes: 'Continue',
      no: 'Cancel',
    })
    if (yes) removal.start()
  }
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
              disabled={removal.busy}
              onPress={() => {
                setIsOpen(false)
                push(navigation, 'UserProfilePublicView', { user: student.id })
              }}
            />
          )}
          {manage && (
            <>
              <Button
                small
                kind="outline"
                title="Archive"
                disabled={removal.busy}
                onPress={() => setIsArchiving(true)}
              />
              <Button
                small
                kind="refuse"
                title="Remove Student"
                busy={removal.busy}
                onPress={() => void remove()}
              />
            </>
          )}
        </View>
      )}
      {manage && (
        <Sheet
          visible={isArchiving}
          title="Archive Student"
          busy={archiving.busy}
          onClose={() => setIsArchiving(false)}
        >
          <PersonRow person={{ ...student, email: undefined, phone: undefined }} />
          <ArchiveDetails
            studentPlanEnd="not-available"
            description={manage.extend}
            warningMessage={`${name} will be archived from ${manage.from}.`}
            messageIfDate={`${name}’s access will be revoked on`}
            onArchiveBtnPressed={archiving.start}
          />
        </Sheet>
      )}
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
