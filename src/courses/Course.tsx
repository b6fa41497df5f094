/*
 * Opens one course and decides by the reader's role what is drawn: the player page for a
 * subscriber of a recorded course, the tabbed pages for other members, and a loading view for
 * guests until they are sent elsewhere. The opened record feeds both the role check and the pages,
 * while the course id is also put into the session as the active one.
 */
import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { ArchiveBanner, ArchiveDialog, isClosedFor, RoundBack } from '@/classroom'
import { CourseRole, CourseTypes } from '@/core/common/enums'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { setActiveCourseID } from '@/core/user/session'
import { useWords, useInstitution } from '@/core/user/me'
import { PaymentExpiryInfo } from '@/payments'
import type { CourseRecord } from '@/records/course'
import { AppStatusBar } from '@/ui/AppStatusBar'
import { colors } from '@/ui/design'
import { Loaded } from '@/ui/Loaded'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { TabPages } from '@/ui/TabPages'
import { courseTabs } from './page/courseTabs'
import { PageHeader } from './page/PageHeader'
import { RecordedCourseStudentsPage } from './player/RecordedCourseStudentsPage'
import { useOpenedCourse } from './useOpenedCourse'

/** The page of one course for its members; everybody else gets to read what it is about. */
export function Course({ route }: ScreenProps<'Course'>) {
  const moves = useMoves()
  const { record: course, load, leave } = useOpenedCourse(route.params)
  // The route may come without a course id; then it is known only once the record is there.
  const id = route.params.course ?? course?.id
  // Runs at each focus, so coming back from another course's page makes this one active again. An
  // unknown id is skipped, which keeps it from overwriting the active one with undefined.
  useFocusEffect(useCallback(() => void (id !== undefined && setActiveCourseID(id)), [id]))

  // A member who was removed meanwhile leaves; a stranger reads what the course is about.
  const [wasMember, setWasMember] = useState(false)
  // The role counts only when the load is current, so an outdated record turns nobody away.
  const role = load.current ? course?.role : undefined
  const isMember = !!role && role !== CourseRole.GUEST
  // Set while rendering and never reset: once a member has been seen, a later change to guest is
  // known as a removal.
  if (isMember && !wasMember) setWasMember(true)
  // An effect event sees the newest `wasMember` and `id` without making the effect below depend on
  // them; that effect runs again only when the role changes.
  const turnAway = useEffectEvent(() => {
    if (wasMember) leave()
    else moves.replace('CourseInfo', { course: id! })
  })
  useEffect(() => {
    if (role === CourseRole.GUEST) turnAway()
  }, [role])

  // Looks at the record's role even before the load is current, so a member sees the held record
  // at once, while a guest's record is never drawn.
  const shown = course?.role === CourseRole.GUEST ? undefined : course
  const isPlayed =
    shown?.courseType === CourseTypes.RECORDED && shown.role === CourseRole.SUBSCRIBER && !isClosedFor(shown)
  return (
    <View style={styles.page}>
      <AppStatusBar />
      {!shown ? (
        <>
          <RoundBack onPress={leave} />
          <Loaded load={{ ...load, data: undefined }}>{() => null}</Loaded>
        </>
      ) : isPlayed ? (
        <RecordedCourseStudentsPage course={shown} load={load} onLeave={leave} />
      ) : (
        <Members course={shown} first={route.params.notificationAction} />
      )}
    </View>
  )
}

/**
 * Shows a closed course as its header and the archive dialog, without tabs. An archived course
 * that is not closed for the reader keeps its tabs under a banner.
 */
function Members({ course, first }: { course: CourseRecord; first?: string }) {
  const words = useWords()
  const isCollege = !!useInstitution().features?.enableCollegeHierarchy
  const { archive, role } = course
  const isClosed = isClosedFor(course)
  const [isFullScreen, setIsFullScreen] = useState(false)
  // The content player tells of full screen through this hub; the header then goes and the tabs
  // are drawn bare.
  useObservable(observables.getContentPlayerFullscreenObservable, setIsFullScreen)
  return (
    <>
      {!isFullScreen && <PageHeader course={course} />}
      {isClosed ? (
        <ArchiveDialog course />
      ) : (
        <>
          {!!archive && <ArchiveBanner record={course} what={words.course} to={words.course_small} />}
          {role === CourseRole.SUBSCRIBER && !!course.plan?.planExpiry && (
            <PaymentExpiryInfo courseID={course.id} containerStyle={styles.plan} />
          )}
          <TabPages
            place="bottom"
            bare={isFullScreen}
            tabs={courseTabs(course, words, isCollege)}
            first={first === 'course_enquiry' ? 'CourseEnquiries' : 'CourseStudents'}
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
