import { useEffect, useRef, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { joinCourseApi } from '@/api/coursePurchase'
import { getCourseById, getCourseByUname } from '@/api/courses'
import { saveCourse } from '@/core/cache'
import { ClassroomPackage, CourseRole } from '@/core/enums'
import { asFailure, failureText, somethingWrong } from '@/core/failure'
import { observables } from '@/core/hubs/observables'
import { getEnterprise, sessionNumber } from '@/core/session'
import { showToast } from '@/core/toast'
import { getLanguage } from '@/core/words'
import { hideKeyboard } from '@/platform/keyboard'
import type { CourseRecord } from '@/records/course'
import { Button } from '@/ui/Button'
import { colors, radius, shadow, space, text } from '@/ui/design'
import { FormField } from '@/ui/FormField'
import { goTo, push, replacePage } from '@/ui/navigation/moves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Screen } from '@/ui/Screen'
import { readReference } from './readReference'

/** Joins the course that a tutor's link or code names. */
export function JoinCourse({ navigation, route }: ScreenProps<'JoinCourse'>) {
  const [words] = useState(getLanguage)
  const { course, course_small, classroom_small } = words
  const [inputLink, setInputLink] = useState(String(route.params?.classroomId ?? ''))
  const [message, setMessage] = useState('')
  const [busy, setBusy] = useState(false)
  const open = useRef(true)
  useEffect(() => {
    open.current = true
    return () => void (open.current = false)
  }, [])

  const join = async (found: CourseRecord) => {
    const session = sessionNumber
    try {
      const { course: joined } = await joinCourseApi(found.id)
      if (session !== sessionNumber) return
      observables.triggerCourseObservable({ course: joined, delete: false })
      saveCourse(joined)
      if (open.current) replacePage(navigation, route.key, 'Course', { course: joined.id })
    } catch {
      if (open.current) showToast(somethingWrong)
    }
  }

  const onJoinBtnClick = async () => {
    if (busy) return
    const reference = readReference(inputLink, getEnterprise().domainName, words)
    if ('message' in reference) return setMessage(reference.message)
    setBusy(true)
    try {
      const found = await ('uName' in reference
        ? getCourseByUname(reference.uName)
        : getCourseById(reference.id))
      if (!open.current) return
      if (found.role !== CourseRole.GUEST) setMessage(`You are already a member of this ${course_small}`)
      else if (found.paymentPlan === ClassroomPackage.FREE) await join(found)
      else {
        saveCourse(found)
        hideKeyboard()
        // It takes a moment to go.
        await new Promise((resolve) => setTimeout(resolve, 300))
        if (open.current) push(navigation, 'CourseInfo', { course: found.id })
      }
    } catch (error) {
      // An address that can't be asked for names nothing.
      const isWrong = !asFailure(error).status && failureText(error) === somethingWrong
      const wrong = `Enter a valid url or ${course_small} id`
      setMessage(isWrong ? wrong : failureText(error, `Enter a valid ${classroom_small} link`))
    } finally {
      setBusy(false)
    }
  }

  return (
    <Screen scroll title={`Join ${course}`} ground={colors.ground}>
      <View style={styles.card}>
        <Text style={styles.heading}>{`${course} Link or Code`}</Text>
        <Text
          style={text.small}
        >{`Ask your tutor for the ${course_small} url or code, then enter it here`}</Text>
        <FormField
          placeholder={`Enter ${course_small} link or code here`}
          autoFocus
          autoCapitalize="none"
          returnKeyType="done"
          value={inputLink}
          onChange={(typed) => {
            setInputLink(typed)
            setMessage('')
          }}
          message={message}
        />
        <Text style={styles.terms}>
          {`Joining a ${course_small} indicates you agree with our `}
          <Text
            style={styles.link}
            accessibilityRole="link"
            onPress={() => goTo(navigation, 'PrivacyPolicy')}
          >
            terms and conditions
          </Text>
          .
        </Text>
        <Button title="Join" busy={busy} onPress={() => void onJoinBtnClick()} />
      </View>
    </Screen>
  )
}

const styles = StyleSheet.create({
  card: {
    gap: space.l,
    padding: space.l,
    borderRadius: radius.l,
    backgroundColor: colors.surface,
    ...shadow.card,
  },
  heading: { ...text.heading, fontWeight: 'bold', color: colors.accent },
  terms: { ...text.note, textAlign: 'center' },
  link: { fontWeight: 'bold', textDecorationLine: 'underline', color: colors.accent },
})
