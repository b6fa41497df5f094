import { useNavigation } from '@react-navigation/native'
import { endOfDay } from 'date-fns/endOfDay'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { archiveStudentInClassroomApi } from '@/api/archives'
import { removeSubscriberFromClassroomApi } from '@/api/classroomMembers'
import { ArchiveDetails } from '@/classroom/archive/ArchiveDetails'
import { ClassroomRole } from '@/core/enums'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import { getEnterprise } from '@/core/session'
import { serverTime } from '@/core/times'
import { getLanguage } from '@/core/words'
import type { ClassroomRecord } from '@/records/classroom'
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

/** The access holds until the end of its last day. */
export function isAccessDisabled({ disableAfter }: ClassroomSubscriberRecord, now = new Date()): boolean {
  const last = serverTime(disableAfter)
  return !!last && now > endOfDay(last)
}

interface Props {
  subscriber: ClassroomSubscriberRecord
  classroom: ClassroomRecord
}

/** A student of a classroom, with what its staff can do about them. */
export function SubscriberListItem({ subscriber, classroom }: Props) {
  const navigation = useNavigation<AppNavigation>()
  const ask = useAsk()
  const [isOpen, setIsOpen] = useState(false)
  const [isArchiving, setIsArchiving] = useState(false)
  const isAdmin = classroom.role === ClassroomRole.ADMIN
  const hasProfile = isAdmin || !getEnterprise().features?.disableProfileNavigation
  const name = fullName(subscriber)

  const gone = () =>
    ClassroomPageObservables.triggerSubscriberFromRequest({
      delete: true,
      channelID: classroom.id,
      user: subscriber,
    })
  const removal = useAction(() => removeSubscriberFromClassroomApi(classroom.id, subscriber.id), {
    said: 'Removed successfully',
    saved: gone,
    undo: () => setIsOpen(false),
  })
  const archiving = useAction(
    (archiveTime: string | null) =>
      archiveStudentInClassroomApi(classroom.id, subscriber.id, { archiveTime }),
    { good: (reply) => !!reply, saved: gone, undo: () => setIsArchiving(false) },
  )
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

  return (
    <View>
      <PersonRow
        person={subscriber}
        registerNumber={subscriber.registerNumber}
        onPress={hasProfile ? () => setIsOpen(!isOpen) : undefined}
        state={{ expanded: isOpen }}
        notes={
          isAccessDisabled(subscriber) && (
            <View style={styles.line}>
              <Icon name="warning" size={14} color={colors.danger} />
              <Text style={styles.disabled}>Access Disabled</Text>
            </View>
          )
        }
        end={
          hasProfile && <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={20} color={colors.faint} />
        }
      />
      {isOpen && (
        <View style={styles.options}>
          <Button
            small
            kind="outline"
            title="View Profile"
            disabled={removal.busy}
            onPress={() => {
              setIsOpen(false)
              push(navigation, 'UserProfilePublicView', { user: subscriber.id })
            }}
          />
          {isAdmin && (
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
      <Sheet
        visible={isArchiving}
        title="Archive Student"
        busy={archiving.busy}
        onClose={() => setIsArchiving(false)}
      >
        <PersonRow person={{ ...subscriber, email: undefined, phone: undefined }} />
        <ArchiveDetails
          studentPlanEnd="not-available"
          description={`To extend ${name}’s access please `}
          warningMessage={`${name} will be archived from this ${getLanguage().classroom_small}.`}
          messageIfDate={`${name}’s access will be revoked on`}
          onArchiveBtnPressed={archiving.start}
        />
      </Sheet>
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  disabled: { fontSize: 13, fontWeight: '600', color: colors.danger },
  options: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    gap: space.s,
    paddingLeft: 76,
    paddingRight: space.l,
    paddingBottom: space.m,
  },
})
