/*
 * Turns what the user typed into a course and then joins it, opens it or explains why not. A press
 * on the button reads the text as a reference, and a bad one ends there with a message. A good one
 * starts a lookup, whose result decides the next step: a course the user already belongs to gives
 * a message, a free one is joined, and any other opens its information page. Joining tells the
 * other lists about the course and then replaces this page with it.
 */
import { useRef, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { joinCourseApi } from '@/api/coursePurchase'
import { getCourseById, getCourseByUname } from '@/api/courses'
import { learn, readRecord } from '@/core/kept/cache'
import { ClassroomPackage, CourseRole } from '@/core/common/enums'
import { failureText } from '@/core/services/failure'
import { observables } from '@/core/hubs/observables'
import { useInstitution, useWords } from '@/core/user/me'
import { hideKeyboard } from '@/platform/keyboard'
import type { Id } from '@/records/common'
import type { CourseRecord } from '@/records/course'
import { useAsk } from '@/ui/ask'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { colors, radius, shadow, space, text } from '@/ui/design'
import { FormField } from '@/ui/FormField'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Screen } from '@/ui/Screen'
import { readReference, type CourseReference } from './readReference'

/**
 * Whatever role isn't that of a guest counts as membership, staff roles included.
 */
const isMember = ({ role }: CourseRecord) => role !== CourseRole.GUEST
const isFree = ({ paymentPlan }: CourseRecord) => paymentPlan === ClassroomPackage.FREE

async function getNamed(uName: string) {
  // The cache's loader hands over a list of records, so the single course is wrapped in one and
  // taken out again.
  const [found] = await learn('course', async () => [await getCourseByUname(uName)])
  return found!
}

async function findCourse(reference: CourseReference) {
  const found = await ('uName' in reference
    ? getNamed(reference.uName)
    : readRecord('course', reference.id, getCourseById))
  if (!isMember(found) && !isFree(found)) {
    // Its page opens once the keyboard has gone.
    hideKeyboard()
    // Gives the keyboard 300 ms to slide away. Members and free courses skip the wait, since they
    // stay on this page or go through a join.
    await new Promise((resolve) => setTimeout(resolve, 300))
  }
  return found
}

/** When only the answer gets lost, the user is a member by then. */
const joinOnce = (id: Id) =>
  joinCourseApi(id).catch(async (error: unknown) => {
    // A failure of this check becomes undefined, so that the error of the join itself is the one
    // reported below.
    const course = await getCourseById(id).catch(() => undefined)
    // Still a guest, or not known: the join did fail. Otherwise the course is returned in the
    // shape that the saved and done handlers expect.
    if (!course || !isMember(course)) throw error
    return { course }
  })

/** Joins the course that a tutor's link or code names. */
export function JoinCourse({ route }: ScreenProps<'JoinCourse'>) {
  const institution = useInstitution()
  const moves = useMoves()
  const words = useWords()
  const { course, course_small, classroom_small } = words
  // The field holds text, so an id given by the route is made a string; without one it starts
  // empty.
  const [inputLink, setInputLink] = useState(String(route.params?.classroomId ?? ''))
  const [message, setMessage] = useState('')
  const ask = useAsk()
  /** An earlier press may have joined it without an answer. */
  const asked = useRef<Id>(undefined)

  const join = useAction(joinOnce, {
    saved: ({ course: joined }) => observables.triggerCourseObservable({ course: joined, delete: false }),
    // Replaces the page, so that going back from the course doesn't lead to the form again.
    done: ({ course: joined }) => moves.replace('Course', { course: joined.id }),
  })
  /** A number alone may also be a classroom's: nobody joins a course without having read its name. */
  const joinFree = async ({ id, name }: CourseRecord, isNumber: boolean) => {
    const question = { title: `Join ${course}`, text: name, yes: 'Join', no: 'Cancel' }
    // For "4711" the name is shown and must be confirmed; "c_4711" or a link goes on without a
    // question.
    if (isNumber && !(await ask(question))) return
    // Noted before the request starts. If its answer gets lost and the user presses again, the
    // lookup finds the same id and goes straight to the join, instead of asking again or saying
    // that the user is already a member.
    asked.current = id
    join.start(id)
  }
  // The search has no use for the second argument; it is there so that the handler for the result
  // receives it.
  const look = (reference: CourseReference, _isNumber: boolean) => findCourse(reference)
  // The order of the cases matters: the earlier attempt is checked before membership, because such
  // an attempt may have made the user a member.
  const lookUp = useAction(look, {
    opens: (found, _reference, isNumber) => {
      if (asked.current === found.id) join.start(found.id)
      else if (isMember(found)) setMessage(`You are already a member of this ${course_small}`)
      else if (isFree(found)) void joinFree(found, isNumber)
      else moves.push('CourseInfo', { course: found.id })
    },
    failed: null,
    undo: (error) => setMessage(failureText(error, `Enter a valid ${classroom_small} link`)),
  })
  // Covers both requests, as a successful lookup can lead straight into a join.
  const busy = lookUp.busy || join.busy
  const onJoinBtnClick = () => {
    // Keyboards put a blank behind what is pasted.
    const typed = inputLink.trim()
    const reference = readReference(typed, institution.domainName, words)
    // "42" gives the id 42 and true, "c_42" gives its id and false. A press during a running
    // request does nothing.
    if ('message' in reference) setMessage(reference.message)
    else if (!busy) lookUp.start(reference, /^\d+$/.test(typed))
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
            // An old message is about the old text, so it goes with the first change.
            setInputLink(typed)
            setMessage('')
          }}
          message={message}
        />
        <Text style={styles.terms}>
          {`Joining a ${course_small} indicates you agree with our `}
          <Text style={styles.link} accessibilityRole="link" onPress={() => moves.goTo('PrivacyPolicy')}>
            {'terms\u00a0and\u00a0conditions'}
          </Text>
          .
        </Text>
        <Button title="Join" busy={busy} onPress={onJoinBtnClick} />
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
