/*
 * Opens the course named by the route and hands it to the page for recorded courses or to the one
 * for all other types. The record from useOpenedCourse drives everything: Loaded shows it, and
 * three effects react to a changed role, a requested demo page and a closed archive. Each effect
 * depends on one plain value and does its work in an effect event, so it reads the latest course
 * without running again on each render.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { isClosedFor, RoundBack } from '@/classroom'
import { RecordedCourseInfo } from '@/courses/recorded/RecordedCourseInfo'
import { useOpenedCourse } from '@/courses/useOpenedCourse'
import { CourseRole, CourseTypes } from '@/core/common/enums'
import { isWhole } from '@/core/kept/cache'
import { showFailure } from '@/core/common/toast'
import { useWords } from '@/core/user/me'
import { AppStatusBar } from '@/ui/AppStatusBar'
import { colors } from '@/ui/design'
import { Loaded } from '@/ui/Loaded'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { LiveCourseInfo } from './LiveCourseInfo'

/** What a course is about, for its members and for everybody who may want to join. */
export function CourseInfo({ navigation, route }: ScreenProps<'CourseInfo'>) {
  const words = useWords()
  const moves = useMoves()
  const { targetPage } = route.params
  const { record: course, load, leave } = useOpenedCourse(route.params)

  // Keeps the first role seen, not the latest one, so that a later role can be compared with the
  // one the reader came with.
  const [was, setWas] = useState(course?.role)
  // Sets state while rendering, for a record that arrives after the first render. Once `was` is
  // filled the condition is false, so this can't loop.
  if (course?.role && !was) setWas(course.role)
  // On the first run the role equals `was` and neither branch applies. GUEST to SUBSCRIBER
  // replaces this page, so going back doesn't return to it; a member who turns GUEST leaves.
  const onRole = useEffectEvent((role: string) => {
    if (!course) return
    // Whoever joins from here goes on to the course; whoever lost it has nothing to read here.
    if (was === CourseRole.GUEST && role === CourseRole.SUBSCRIBER)
      moves.replace('Course', { course: course.id })
    else if (was && was !== CourseRole.GUEST && role === CourseRole.GUEST) leave()
  })
  const role = course?.role
  useEffect(() => {
    if (role) onRole(role)
  }, [role])

  const askDemo = useEffectEvent(() => {
    // Clears the parameter before moving on. Otherwise wantsDemo would stay true in the route, and
    // a fresh mount with the same params would open the demo form again.
    navigation.setParams({ targetPage: undefined })
    moves.goTo('DemoRequest', { course: course! })
  })
  // Waits for the record as well, which is why askDemo may rely on `course!`.
  const wantsDemo = targetPage === 'DemoRequest' && !!course
  useEffect(() => {
    if (wantsDemo) askDemo()
  }, [wantsDemo])

  // Being archived is not enough to be turned away: isClosedFor must also hold for this course.
  const isClosed = !!course?.archive && isClosedFor(course)
  const refuse = useEffectEvent(() => {
    showFailure('You cannot access this course right now')
    leave()
  })
  useEffect(() => {
    if (isClosed) refuse()
  }, [isClosed])

  // What a list told of it may lack its contents and its price.
  const isShort = !!course && !load.failed && !isWhole('course', course.id)
  // An incomplete record is passed on as still loading, without its data, so the pages below don't
  // show a half-filled course. After a failed load isShort is false, and Loaded gets the load as
  // it is.
  return (
    <View style={styles.page}>
      <AppStatusBar />
      <RoundBack onPress={leave} dark={course?.courseType === CourseTypes.RECORDED} />
      <Loaded
        load={isShort ? { ...load, data: undefined, loading: true } : load}
        missing={`${words.course} Not Found`}
      >
        {(shown) =>
          shown.courseType === CourseTypes.RECORDED ? (
            <RecordedCourseInfo course={shown} />
          ) : (
            <LiveCourseInfo course={shown} />
          )
        }
      </Loaded>
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.ground } })
