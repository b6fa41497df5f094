/*
 * Shows the details of a classroom together with the actions that the user's role allows, from
 * changing the icon to archiving and deleting. ClassroomInfo loads the record and reloads it on
 * focus, then Loaded hands it to Info, which lays out the sections. Archiving runs from a menu
 * entry to a sheet, from there to the API, and then to the hub. Beside this, useWayBackIn watches
 * the same record and moves on to the classroom when lapsed access returns.
 */
import { mayInClassroom } from '@/core/user/rights'
import { useEffect, useRef, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { archiveClassroomApi } from '@/api/archives'
import { removeClassroomIconApi, updateClassroomIconApi } from '@/api/classroomMembers'
import { getClassroomByIDApi } from '@/api/classrooms'
import { ArchiveDetails } from '@/classroom/archive/ArchiveDetails'
import { isGone, noAccessText } from '@/classroom/noAccess'
import { ArchiveBanner } from '@/classroom/page/ArchiveBanner'
import { RoundBack } from '@/classroom/page/RoundBack'
import { ClassroomRole } from '@/core/common/enums'
import { keyOf, loadAgain } from '@/core/kept/cache'
import { observables } from '@/core/hubs/observables'
import { hasAccessLapsed } from '@/core/user/access'
import { useWords } from '@/core/user/me'
import { PaymentExpiryInfo } from '@/payments'
import type { ClassroomRecord } from '@/records/classroom'
import { AppStatusBar } from '@/ui/AppStatusBar'
import { ChangeableIcon } from '@/ui/ChangeableIcon'
import { useAction } from '@/ui/data/useAction'
import { useRecordPage } from '@/ui/data/useRecordPage'
import { useReloadOnFocus } from '@/ui/data/useReloadOnFocus'
import { colors, space, text } from '@/ui/design'
import { InfoBand } from '@/ui/InfoBand'
import { Loaded } from '@/ui/Loaded'
import type { ScreenProps } from '@/ui/navigation/routes'
import { useMoves } from '@/ui/navigation/useMoves'
import { Rating } from '@/ui/Rating'
import { Screen } from '@/ui/Screen'
import { Sheet } from '@/ui/Sheet'
import { CountsInfo } from './CountsInfo'
import { ExitClassroomControlls } from './ExitClassroomControlls'
import { InfoMenu } from './InfoMenu'
import { LiveClassUrlInfo } from './LiveClassUrlInfo'
import { ShareClassroom } from './ShareClassroom'
import { useInfoEntries } from './useInfoEntries'

const iconSize = { width: 800, height: 800 }

/** What a classroom is, and everything that can be done with it. */
export function ClassroomInfo({ route }: ScreenProps<'ClassroomInfo'>) {
  const words = useWords()
  const { classroom: id } = route.params
  const { record, load, leave } = useRecordPage('classroom', id, getClassroomByIDApi, { final: isGone })
  // Its pages add and remove people.
  useReloadOnFocus(load.reload)
  // Runs on the record as it is, before Loaded decides what to show, and is told through
  // load.current whether that record can be relied on as the newest.
  useWayBackIn(record, load.current)
  // For a classroom that is gone, the data is set to null so that Loaded treats it as missing and
  // not as a record still held. Other failures are passed on unchanged.
  return (
    <View style={styles.page}>
      <AppStatusBar />
      <RoundBack onPress={leave} />
      <Loaded
        load={load.failed && isGone(load.failed) ? { ...load, data: null } : load}
        missing={`${words.classroom} Not Found`}
      >
        {(classroom) => <Info classroom={classroom} />}
      </Loaded>
    </View>
  )
}

/** Whoever came here instead of the classroom goes on to it once the access is back: by a payment, or by staff. */
function useWayBackIn(classroom: ClassroomRecord | undefined, isNewest: boolean) {
  const moves = useMoves()
  // The ref takes its value from the first render alone. If no record was held then, or access
  // lapses only later, it stays false and this hook never moves the user.
  const wasOut = useRef(!!classroom && hasAccessLapsed(classroom))
  useEffect(() => {
    // A record that is not the newest is ignored, since an older copy could show access that no
    // longer holds. The effect runs again when isNewest turns true.
    if (!classroom || !isNewest || !wasOut.current || hasAccessLapsed(classroom)) return
    // Cleared before the move, so a further run of the effect, say after another reload, does not
    // replace the screen a second time.
    wasOut.current = false
    // Replacing, not pushing, takes this page out of the history, so going back from the classroom
    // does not lead here again.
    moves.replace('Classroom', { classroom: classroom.id })
  }, [classroom, isNewest, moves])
}

function Info({ classroom }: { classroom: ClassroomRecord }) {
  const { id, name, time, icon, role, archive, stars, ratedUsers, disableLiveClass } = classroom
  const words = useWords()
  const [isArchiving, setIsArchiving] = useState(false)
  // The entries only open the sheet through this callback. The request is not sent until a choice
  // is confirmed there.
  const entries = useInfoEntries(classroom, () => setIsArchiving(true))
  // The argument is the last day as "yyyy-MM-dd", or null to end access at once, and goes to the
  // API as it comes from ArchiveDetails.
  const archiving = useAction((archiveTime: string | null) => archiveClassroomApi(id, { archiveTime }), {
    cover: true,
    // The event is the same with and without a chosen day: whoever listens is told to drop the
    // classroom, not when its students lose access.
    saved: () => observables.triggerClassroomObservables({ delete: true, channel: classroom }),
  })
  // Guests see no counts and no sharing, and get the text about missing access at the end instead.
  const isMember = role !== ClassroomRole.GUEST
  return (
    <Screen
      scroll
      toEdges
      ground={colors.ground}
      contentStyle={styles.contents}
      head={
        <InfoBand
          name={name}
          time={time}
          icon={
            <ChangeableIcon
              icon={icon}
              name={name}
              time={time}
              canChange={mayInClassroom(role, 'run')}
              title={`${words.classroom} Icon`}
              crop={iconSize}
              part="channelIcon"
              send={(form) => updateClassroomIconApi(id, form)}
              remove={() => removeClassroomIconApi(id)}
              reload={() => loadAgain(keyOf('classroom', id))}
            />
          }
        >
          <Rating rating={stars} ratedUsers={ratedUsers} color="#fff" size={15} people />
        </InfoBand>
      }
    >
      {!!archive && <ArchiveBanner record={classroom} what={words.classroom} to="course" />}
      <View style={styles.sections}>
        {role === ClassroomRole.SUBSCRIBER && !!classroom.coursePlan?.planExpiry && (
          <PaymentExpiryInfo courseID={classroom.courseID} />
        )}
        {isMember && <CountsInfo classroom={classroom} />}
        {mayInClassroom(role, 'teach') && disableLiveClass && <LiveClassUrlInfo classroom={classroom} />}
        <InfoMenu entries={entries} />
        {isMember && !archive && <ShareClassroom classroom={classroom} />}
        <ExitClassroomControlls classroom={classroom} />
        {!isMember && <Text style={[text.body, styles.centred]}>{noAccessText()}</Text>}
      </View>
      <Sheet visible={isArchiving} title={`Archive ${words.classroom}`} onClose={() => setIsArchiving(false)}>
        <ArchiveDetails
          warningMessage={`All students under this ${words.classroom_small} will be archived. `}
          messageIfDate="Access of all students will be revoked on"
          description="To extend the student’s access, please "
          onArchiveBtnPressed={(lastDay) => {
            // The sheet closes before the request starts, so ArchiveDetails needs no busy flag
            // here and its button cannot be pressed again for the same choice.
            setIsArchiving(false)
            archiving.start(lastDay)
          }}
        />
      </Sheet>
    </Screen>
  )
}

/**
 * The scroll contents have no padding, so the archive banner reaches both edges. The sections
 * below it bring their own.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  contents: { padding: 0, gap: 0 },
  sections: { gap: space.l, padding: space.l },
  centred: { textAlign: 'center' },
})
