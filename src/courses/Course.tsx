import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { getCourseById, getCourseByUname } from '@/api/courses'
import { ArchiveBanner, ArchiveDialog, isClosedFor, RoundBack } from '@/classroom'
import { CourseRole, CourseTypes } from '@/core/common/enums'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/common/ids'
import { setActiveCourseID } from '@/core/user/session'
import { showToast } from '@/core/common/toast'
import { getLanguage } from '@/core/common/words'
import { PaymentExpiryInfo } from '@/payments'
import type { Id } from '@/records/common'
import type { CourseRecord } from '@/records/course'
import { AppStatusBar } from '@/ui/AppStatusBar'
import { useLoad } from '@/ui/data/useLoad'
import { useReloadOnFocus } from '@/ui/data/useReloadOnFocus'
import { colors } from '@/ui/design'
import { Loaded } from '@/ui/Loaded'
import { closePage, replacePage } from '@/ui/navigation/moves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { TabPages } from '@/ui/TabPages'
import { courseTabs } from './page/courseTabs'
import { PageHeader } from './page/PageHeader'
import { RecordedCourseStudentsPage } from './player/RecordedCourseStudentsPage'

const isGone = ({ message }: { message?: string }) => message === 'Course not found'

/** The page of one course for its members; everybody else gets to read what it is about. */
export function Course({ navigation, route }: ScreenProps<'Course'>) {
  const { course, courseUName } = route.params
  const named = useLoad(['courseNamed', courseUName], () => getCourseByUname(courseUName!), {
    when: !course && !!courseUName,
    final: isGone,
  })
  const id = course ?? named.data?.id
  const leave = () => closePage(navigation, route.key)
  return (
    <View style={styles.page}>
      <AppStatusBar />
      {id === undefined ? (
        <>
          <RoundBack onPress={leave} />
          <Loaded load={named}>{() => null}</Loaded>
        </>
      ) : (
        <CoursePage id={id} navigation={navigation} route={route} />
      )}
    </View>
  )
}

function CoursePage({ id, navigation, route }: ScreenProps<'Course'> & { id: Id }) {
  const { notificationAction, programId: programID } = route.params
  const load = useLoad(['course', id], () => getCourseById(id), { final: isGone })
  useReloadOnFocus(load.reload)
  const leave = () => closePage(navigation, route.key)
  useFocusEffect(useCallback(() => setActiveCourseID(id), [id]))
  useObservable(observables.getCourseObservables, ({ course, delete: gone }) => {
    if (gone && sameId(course.id, id)) leave()
  })

  const wasMissing = !!load.failed && isGone(load.failed)
  const drop = useEffectEvent(() => {
    showToast('Course not found')
    observables.triggerCourseObservable({ delete: true, course: { id }, programID })
  })
  useEffect(() => {
    if (wasMissing) drop()
  }, [wasMissing])

  // A member who was removed meanwhile leaves; a stranger reads what the course is about.
  const [wasMember, setWasMember] = useState(false)
  const role = load.current ? load.data?.role : undefined
  const isMember = !!role && role !== CourseRole.GUEST
  if (isMember && !wasMember) setWasMember(true)
  const turnAway = useEffectEvent(() => {
    if (wasMember) leave()
    else replacePage(navigation, route.key, 'CourseInfo', { course: id })
  })
  useEffect(() => {
    if (role === CourseRole.GUEST) turnAway()
  }, [role])

  if (!load.data || load.data.role === CourseRole.GUEST) {
    return (
      <>
        <RoundBack onPress={leave} />
        <Loaded load={{ ...load, data: undefined }}>{() => null}</Loaded>
      </>
    )
  }
  const { courseType, role: own } = load.data
  if (courseType === CourseTypes.RECORDED && own === CourseRole.SUBSCRIBER)
    return <RecordedCourseStudentsPage course={load.data} load={load} onLeave={leave} />
  return <Members course={load.data} first={notificationAction} />
}

function Members({ course, first }: { course: CourseRecord; first?: string }) {
  const { archive, role } = course
  const isClosed = isClosedFor(course)
  const [isFullScreen, setIsFullScreen] = useState(false)
  useObservable(observables.getContentPlayerFullscreenObservable, setIsFullScreen)
  return (
    <>
      {!isFullScreen && <PageHeader course={course} />}
      {isClosed ? (
        <ArchiveDialog course />
      ) : (
        <>
          {!!archive && (
            <ArchiveBanner record={course} what={getLanguage().course} to={getLanguage().course_small} />
          )}
          {role === CourseRole.SUBSCRIBER && !!course.plan?.planExpiry && (
            <PaymentExpiryInfo courseID={course.id} containerStyle={styles.plan} />
          )}
          <TabPages
            place="bottom"
            bare={isFullScreen}
            tabs={courseTabs(course)}
            first={first === 'course_enquiry' ? 'CourseEnquiries' : 'CourseClassrooms'}
          />
        </>
      )}
    </>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  plan: { borderRadius: 0, backgroundColor: colors.ground },
})
