/*
 * Opens one classroom by the ID in the route and decides how much of it the user gets to see. The
 * record comes from useRecordPage, and lesson plan events patch it through load.change, so header,
 * banner and tabs all draw from the same object. Three flags, each built on the one before, choose
 * the view: not shown gives Opening, a guest gets GuestView, a member whose access is closed gets
 * ArchiveDialog, and the rest get the tabs.
 */
import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect } from 'react'
import { StyleSheet, View } from 'react-native'
import { getClassroomByIDApi } from '@/api/classrooms'
import { ClassroomRole } from '@/core/common/enums'
import { useObservable } from '@/core/hubs/hub'
import { classLessonPlanObervables } from '@/core/hubs/classLessonPlanObervables'
import { sameId } from '@/core/common/ids'
import { clearSelectedMessages } from '@/core/chat/messageSelection'
import { hasAccessLapsed } from '@/core/user/access'
import { setActiveClassroomID } from '@/core/user/session'
import { useWords } from '@/core/user/me'
import { PaymentExpiryInfo } from '@/payments'
import type { ClassroomRecord } from '@/records/classroom'
import { isClassroomIconUpdated, saveClassIconToInternalStorage } from '@/resources'
import { AppStatusBar } from '@/ui/AppStatusBar'
import { useRecordPage } from '@/ui/data/useRecordPage'
import { colors } from '@/ui/design'
import type { ScreenProps } from '@/ui/navigation/routes'
import { TabPages } from '@/ui/TabPages'
import { useIsSqueezed } from '@/ui/useIsSqueezed'
import { isClosedFor } from './archived'
import { isGone } from './noAccess'
import { LiveClassroomHeader } from './live/LiveClassroomHeader'
import { ThirdPartyClass } from './live/ThirdPartyClass'
import { ArchiveBanner } from './page/ArchiveBanner'
import { ArchiveDialog } from './page/ArchiveDialog'
import { ClassroomPageHeader } from './page/ClassroomPageHeader'
import { classroomTabs } from './page/classroomTabs'
import { GuestView } from './page/GuestView'
import { Opening } from './page/Opening'
import { RoundBack } from './page/RoundBack'
import { useStorageAllowed } from './page/useStorageAllowed'
import { StudentPrompts } from './prompts/StudentPrompts'

/** One classroom: what belongs to it in tabs, under the state of its live class. */
export function Classroom({ route }: ScreenProps<'Classroom'>) {
  const words = useWords()
  const { classroom: id, fromPage, notificationAction } = route.params
  const {
    record: classroom,
    load,
    leave,
  } = useRecordPage('classroom', id, getClassroomByIDApi, { final: isGone })
  const { allowed, openSettings } = useStorageAllowed()
  // useCallback keeps the effect the same from render to render. A new function each time would
  // make useFocusEffect run again on every render while the screen is in focus.
  useFocusEffect(useCallback(() => setActiveClassroomID(id), [id]))
  // The effect does nothing but return its cleanup, so the selection is cleared when the ID
  // changes or the screen unmounts, not when it merely loses focus.
  useEffect(() => () => clearSelectedMessages({ kind: 'classroom', id }), [id])

  useObservable(classLessonPlanObervables.getClassroomLessonPlanObservable, ({ courseID, lessonPlan }) => {
    // The event reaches this screen for other classrooms too, hence the check of the ID. An event
    // without a lesson plan sets syllabusID to undefined, which takes the old plan off the record.
    if (sameId(courseID, id)) load.change((old) => ({ ...old, syllabusID: lessonPlan?.id }))
  })

  // Squeezing hides the live class part with display none and does not unmount it, so its
  // components keep their state until there is room again.
  const isSqueezed = useIsSqueezed()
  const isShown = !!classroom && allowed
  const isMember = isShown && classroom.role !== ClassroomRole.GUEST
  // An archived classroom can still be open: a subscriber whose archive time is tomorrow keeps the
  // tabs under the banner, while other members are shut out at once. The time is compared during a
  // render, so passing it changes nothing on screen until the next one.
  const isOpen = isMember && !isClosedFor(classroom)
  // The order of reasons for Opening matters: a classroom that is gone is named before a refused
  // permission, and that before other failures. Only an explicit false counts as refused.
  // StudentPrompts stands outside the choice of views, so a subscriber gets it even when the
  // classroom is closed.
  return (
    <View style={styles.page}>
      <AppStatusBar />
      {isOpen ? (
        <>
          <ClassroomPageHeader classroom={classroom} fromPage={fromPage} leave={leave} />
          {!!classroom.archive && <ArchiveBanner record={classroom} what={words.classroom} />}
          <View style={isSqueezed && styles.hidden}>
            {classroom.role === ClassroomRole.SUBSCRIBER && !!classroom.coursePlan?.planExpiry && (
              <PaymentExpiryInfo courseID={classroom.courseID} containerStyle={styles.plan} />
            )}
            {classroom.disableLiveClass ? (
              <ThirdPartyClass classroom={classroom} />
            ) : (
              <LiveClassroomHeader classroom={classroom} />
            )}
          </View>
          <Pages
            // Whoever has paid to get back in sees what was refused before.
            key={String(hasAccessLapsed(classroom))}
            classroom={classroom}
            toChat={notificationAction === 'classroom_chat'}
          />
        </>
      ) : (
        <>
          <RoundBack onPress={leave} />
          {!isShown ? (
            <Opening
              why={
                load.failed && isGone(load.failed) ? 'gone' : allowed === false ? 'permission' : load.failed
              }
              leave={leave}
              openSettings={openSettings}
              retry={load.reload}
            />
          ) : isMember ? (
            <ArchiveDialog course={false} />
          ) : (
            <GuestView classroom={classroom} leave={leave} />
          )}
        </>
      )}
      {isMember && classroom.role === ClassroomRole.SUBSCRIBER && <StudentPrompts classroom={classroom} />}
    </View>
  )
}

/**
 * The tabs are a component of their own so that the key given above can remount them, and with
 * them the first tab, without touching the header.
 */
function Pages({ classroom, toChat }: { classroom: ClassroomRecord; toChat: boolean }) {
  const { id, icon } = classroom
  const address = icon?.originalFile
  // The stored icon is saved again only when the check finds it stale. Depending on the ID and
  // address alone keeps other changes to the record from repeating the check.
  useEffect(() => {
    void isClassroomIconUpdated(id, address).then(
      (isStale) => isStale && saveClassIconToInternalStorage(id, address),
    )
  }, [id, address])
  return (
    <TabPages
      place="bottom"
      tabs={classroomTabs(classroom)}
      first={toChat ? 'ClassroomMessages' : 'ClassroomResources'}
    />
  )
}

const styles = StyleSheet.create({
  hidden: { display: 'none' },
  page: { flex: 1, backgroundColor: colors.surface },
  plan: { borderRadius: 0, backgroundColor: colors.ground },
})
