/*
 * Shows what stands between a visitor and a course: a closing reason or a request for an address,
 * the terms, and a button. A press by a signed-in student either joins a free course directly or
 * hands over to the parent's payment through onPay; a guest is asked to log in first and is sent
 * to the start page with the course id. Joining goes through useAction, whose result is published
 * to the course observable, so no navigation happens here after success.
 */
import { StyleSheet, Text, View } from 'react-native'
import { joinCourseApi } from '@/api/coursePurchase'
import { getCourseById } from '@/api/courses'
import { ClassroomPackage } from '@/core/common/enums'
import { observables } from '@/core/hubs/observables'
import { readRecord } from '@/core/kept/cache'
import { isSignedIn } from '@/core/user/session'
import { useWords } from '@/core/user/me'
import { AddressRequired } from '@/payments/road/AddressRequired'
import { paidState } from '@/payments/road/settle'
import { useAddress } from '@/payments/road/useAddress'
import type { CourseRecord } from '@/records/course'
import { useAsk } from '@/ui/ask'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { colors, space, text } from '@/ui/design'
import { useMoves } from '@/ui/navigation/useMoves'
import { closedText } from './closedText'

interface Props {
  course: CourseRecord
  /** What the button of a course that costs something says. */
  title: string
  /** The store can sell. */
  ready: boolean
  busy: boolean
  /**
   * Called for a signed-in student and a course that isn't free; a free one goes through join()
   * instead.
   */
  onPay(): void
}

/** The way into a course, for who isn't in it: free ones are entered at once. */
export function JoinFoot({ course, title, ready, busy, onPay }: Props) {
  const moves = useMoves()
  const ask = useAsk()
  const address = useAddress()
  const { course: word, course_small } = useWords()
  const isFree = course.paymentPlan === ClassroomPackage.FREE
  const closed = closedText(course)
  // Compared with null strictly, so an address that is undefined doesn't block the button. Free
  // courses and guests aren't held up for one.
  const lacksAddress = !isFree && isSignedIn() && address === null
  async function join() {
    // A rejection becomes an ordinary value, so that the course can be read again before the
    // failure is reported.
    const reply = await joinCourseApi(course.id).catch((error: unknown) => ({ error }))
    if (reply && 'course' in reply) return reply.course
    // The answer may have been lost after the student was let in.
    const now = await readRecord('course', course.id, getCourseById).catch(() => undefined)
    // A fresh record counts as success when its paid state differs from that of the course this
    // was rendered with; an unchanged state means the join didn't go through.
    if (now && paidState(now) !== paidState(course)) return now
    throw reply && 'error' in reply ? reply.error : {}
  }
  const joining = useAction(join, {
    key: `join ${course.id}`,
    // The page itself goes on to the course.
    saved: (joined) => observables.triggerCourseObservable({ delete: false, course: joined }),
  })

  async function press() {
    // A guest passes this line and gets the question below; declining it does nothing.
    if (isSignedIn()) return isFree ? joining.start() : onPay()
    const yes = await ask({
      title: 'Alert',
      text: `Please login to join this ${course_small}`,
      icon: 'warning-outline',
      tone: 'warning',
      yes: 'Continue',
      no: 'Cancel',
    })
    if (yes)
      moves.goTo('StartPage', {
        toInfoPage: true,
        classroom: course.id,
        course: 'course',
        targetPage: 'JoinControlEnterprise',
      })
  }

  return (
    <View style={styles.foot}>
      {closed ? <Text style={styles.closed}>{closed}</Text> : lacksAddress && <AddressRequired />}
      <Text style={styles.terms}>
        {`Joining a ${course_small} indicates you agree with our `}
        <Text style={styles.link} accessibilityRole="link" onPress={() => moves.goTo('PrivacyPolicy')}>
          {'terms\u00a0and\u00a0conditions.'}
        </Text>
      </Text>
      <Button
        title={isFree ? `Join ${word}` : ready ? title : 'Please wait...'}
        busy={busy || joining.busy}
        disabled={!!closed || lacksAddress || !(isFree || ready)}
        onPress={() => void press()}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  foot: { gap: space.s },
  closed: { ...text.note, textAlign: 'center', color: colors.danger },
  terms: { ...text.note, textAlign: 'center' },
  link: { fontWeight: 'bold', textDecorationLine: 'underline', color: colors.accent },
})
