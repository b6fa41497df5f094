/*
 * Fits a classroom's subscriber to ManagedStudent by giving it the service calls, the wording and
 * the event that belong to a classroom. A button press runs through useStudentLeaving to `archive`
 * or `remove` below, and a success ends in `gone`. That event is what takes the student off the
 * list in ClassroomSubscribers; nothing here touches the list itself.
 */
import { mayInClassroom } from '@/core/user/rights'
import { isAccessDisabled } from '@/core/user/access'
import { StyleSheet, Text, View } from 'react-native'
import { archiveStudentInClassroomApi } from '@/api/archives'
import { removeSubscriberFromClassroomApi } from '@/api/classroomMembers'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import { useInstitution, useWords } from '@/core/user/me'
import type { ClassroomRecord } from '@/records/classroom'
import type { ClassroomSubscriberRecord } from '@/records/people'
import { colors } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { fullName } from '@/ui/people/PersonRow'
import { ManagedStudent } from './ManagedStudent'

interface Props {
  subscriber: ClassroomSubscriberRecord
  classroom: ClassroomRecord
}

/** A student of a classroom, with what its staff can do about them. */
export function SubscriberListItem({ subscriber, classroom }: Props) {
  const institution = useInstitution()
  const words = useWords()
  const { id } = subscriber
  // Decides two things: without this right `manage` stays undefined, so neither the buttons nor
  // the archive sheet exist, and the profile then depends on the institution's
  // `disableProfileNavigation`.
  const isAdmin = mayInClassroom(classroom.role, 'run')
  return (
    <ManagedStudent
      student={subscriber}
      hasProfile={isAdmin || !institution.features?.disableProfileNavigation}
      manage={
        isAdmin
          ? {
              extend: `To extend ${fullName(subscriber)}’s access please `,
              from: `this ${words.classroom_small}`,
              // The time is passed on as it is chosen, and may be null.
              archive: (archiveTime) => archiveStudentInClassroomApi(classroom.id, id, { archiveTime }),
              remove: () => removeSubscriberFromClassroomApi(classroom.id, id),
              removed: 'Removed successfully',
              // Runs after a saved removal as well as after a saved archiving, so both leave the
              // list in the same way. `channelID` has to be this classroom's id, since
              // ClassroomSubscribers ignores events with another one.
              gone: () =>
                ClassroomPageObservables.triggerSubscriberFromRequest({
                  delete: true,
                  channelID: classroom.id,
                  user: subscriber,
                }),
            }
          : undefined
      }
      notes={
        isAccessDisabled(subscriber) && (
          <View style={styles.line}>
            <Icon name="warning" size={14} color={colors.danger} />
            <Text style={styles.disabled}>Access Disabled</Text>
          </View>
        )
      }
    />
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  disabled: { fontSize: 13, fontWeight: '600', color: colors.danger },
})
