import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { archiveClassroomApi } from '@/api/archives'
import { getClassroomByIDApi } from '@/api/classrooms'
import { ArchiveDetails } from '@/classroom/archive/ArchiveDetails'
import { noAccessText } from '@/classroom/noAccess'
import { ArchiveBanner } from '@/classroom/page/ArchiveBanner'
import { RoundBack } from '@/classroom/page/RoundBack'
import { isTeaching } from '@/classroom/roles'
import { ClassroomRole } from '@/core/enums'
import { useObservable } from '@/core/hub'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/ids'
import { getEnterprise } from '@/core/session'
import { variables } from '@/core/theme'
import { getDayV1 } from '@/core/times'
import { getLanguage } from '@/core/words'
import type { ClassroomRecord } from '@/records/classroom'
import { AppStatusBar } from '@/ui/AppStatusBar'
import { useAction } from '@/ui/data/useAction'
import { useLoad } from '@/ui/data/useLoad'
import { colors, radius, space, text } from '@/ui/design'
import { Loaded } from '@/ui/Loaded'
import { closePage } from '@/ui/navigation/moves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Rating } from '@/ui/Rating'
import { Screen } from '@/ui/Screen'
import { Sheet } from '@/ui/Sheet'
import { ClassroomIcon } from './ClassroomIcon'
import { CountsInfo } from './CountsInfo'
import { ExitClassroomControlls } from './ExitClassroomControlls'
import { InfoMenu } from './InfoMenu'
import { LiveClassUrlInfo } from './LiveClassUrlInfo'
import { ShareClassroom } from './ShareClassroom'
import { useInfoEntries } from './useInfoEntries'

/** What a classroom is, and everything that can be done with it. */
export function ClassroomInfo({ navigation, route }: ScreenProps<'ClassroomInfo'>) {
  const { classroom: id } = route.params
  const load = useLoad(['classroom', id], () => getClassroomByIDApi(id))
  const leave = () => closePage(navigation, route.key)
  useObservable(observables.getClassroomObservables, ({ channel, delete: gone }) => {
    if (gone && sameId(channel.id, id)) leave()
  })
  useObservable(observables.getPaymentPlanUpdateObservable, ({ id: courseID, paymentPlan }) =>
    load.change((old) => (sameId(courseID, old.courseID) ? { ...old, coursePlan: paymentPlan } : old)),
  )
  return (
    <View style={styles.page}>
      <AppStatusBar />
      <RoundBack onPress={leave} />
      <Loaded load={load} missing={`${getLanguage().classroom} Not Found`}>
        {(classroom) => <Info classroom={classroom} />}
      </Loaded>
    </View>
  )
}

function Info({ classroom }: { classroom: ClassroomRecord }) {
  const { id, name, time, role, archive, stars, ratedUsers, disableLiveClass } = classroom
  const [words] = useState(getLanguage)
  const [isArchiving, setIsArchiving] = useState(false)
  const { top } = useSafeAreaInsets()
  const entries = useInfoEntries(classroom, () => setIsArchiving(true))
  const archiving = useAction((archiveTime: string | null) => archiveClassroomApi(id, { archiveTime }), {
    cover: true,
    saved: () => observables.triggerClassroomObservables({ delete: true, channel: classroom }),
  })
  const isMember = role !== ClassroomRole.GUEST
  const band = getEnterprise().welcomePage?.banner?.backgroundColor ?? variables.primaryColor
  return (
    <Screen scroll ground={colors.ground} contentStyle={styles.contents}>
      <View style={[styles.band, { paddingTop: top + 64, backgroundColor: band }]}>
        <ClassroomIcon classroom={classroom} />
        <View style={styles.names}>
          <Text style={styles.name}>{name}</Text>
          <Text style={styles.since}>Created on - {getDayV1(time)}</Text>
          <Rating rating={stars} ratedUsers={ratedUsers} color="#fff" size={15} people />
        </View>
      </View>
      {!!archive && <ArchiveBanner classroom={classroom} to="course" />}
      <View style={styles.sections}>
        {isMember && <CountsInfo classroom={classroom} />}
        {isTeaching(role) && disableLiveClass && <LiveClassUrlInfo classroom={classroom} />}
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
            setIsArchiving(false)
            archiving.start(lastDay)
          }}
        />
      </Sheet>
    </Screen>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  contents: { padding: 0, gap: 0 },
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.xl,
    paddingHorizontal: space.l,
    paddingBottom: space.xl,
    borderBottomLeftRadius: radius.l,
    borderBottomRightRadius: radius.l,
  },
  names: { flex: 1, gap: space.xs },
  name: { fontSize: 22, lineHeight: 28, fontWeight: '700', color: '#fff' },
  since: { fontSize: 14, lineHeight: 20, color: '#fff' },
  sections: { gap: space.l, padding: space.l },
  centred: { textAlign: 'center' },
})
