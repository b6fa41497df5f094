/*
 * Shows a subscriber where their fee plan stands and, when a fee is due, a button that starts the
 * payment. The outer component loads the course and decides whether there is anything to show; the
 * inner one then works with a course and plan that surely exist. The wording comes from planWords,
 * the right to pay from renewal, and the payment itself runs through useRenewal, whose state
 * PaymentSheets displays. A refusal for a lacking address leads to the address page, and coming
 * back with an address starts the calculation again.
 */
import { useState } from 'react'
import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native'
import { getCourseById } from '@/api/courses'
import { ClassroomPackage, CourseRole } from '@/core/common/enums'
import { showToast } from '@/core/common/toast'
import { useMe } from '@/core/user/me'
import { addressText } from '@/payments/road/AddressRequired'
import { PaymentSheets } from '@/payments/road/PaymentSheets'
import { useAddress } from '@/payments/road/useAddress'
import { useProductStore } from '@/payments/road/useProductStore'
import type { Id } from '@/records/common'
import type { CourseRecord } from '@/records/course'
import type { FeePlanRecord } from '@/records/fee'
import { useAsk } from '@/ui/ask'
import { Button } from '@/ui/Button'
import { useLoad } from '@/ui/data/useLoad'
import { useReloadOnFocus } from '@/ui/data/useReloadOnFocus'
import { colors, radius, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { useMoves } from '@/ui/navigation/useMoves'
import { planWords, renewal } from './planWords'
import { useRenewal } from './useRenewal'

interface Props {
  courseID?: Id
  containerStyle?: StyleProp<ViewStyle>
}

/** How far a student has paid for a course, and the way to pay on. */
export function PaymentExpiryInfo({ courseID, containerStyle }: Props) {
  // The load waits until there is a course id, which is what makes the `!` in the loader hold.
  const { data: course } = useLoad(['course', courseID], () => getCourseById(courseID!), {
    when: courseID !== undefined,
  })
  const plan = course?.plan
  // Nothing is drawn while the course is still loading, for a free course, or for anybody whose
  // role isn't subscriber.
  if (!course || course.paymentPlan === ClassroomPackage.FREE || course.role !== CourseRole.SUBSCRIBER)
    return null
  // A plan without an expiry has nothing to count from, so it shows nothing either. The split into
  // two components also keeps the payment hooks from running before the course is there.
  return plan?.planExpiry ? <Plan course={course} plan={plan} style={containerStyle} /> : null
}

function Plan({
  course,
  plan,
  style,
}: {
  course: CourseRecord
  plan: FeePlanRecord
  style?: Props['containerStyle']
}) {
  const me = useMe()
  const moves = useMoves()
  const ask = useAsk()
  const address = useAddress()
  const ready = useProductStore()
  // True from leaving for the address page until the next return to this one; it tells that return
  // apart from any other focus.
  const [isAddingAddress, setIsAddingAddress] = useState(false)
  const { currency, fee } = course

  // Somebody with a locked profile can't add the address themselves, so the question becomes a
  // plain notice with a single OK. Others choose between adding it and cancelling.
  async function askAddress() {
    const isLocked = me.profileLocked
    const yes = await ask({
      title: 'Address Required',
      text: addressText(),
      icon: 'warning-outline',
      tone: 'warning',
      yes: isLocked ? 'OK' : 'Add Address',
      no: isLocked ? undefined : 'Cancel',
    })
    // A yes from a locked profile is just the OK of the notice and must not open the address page.
    if (!yes || isLocked) return
    // Raised before the move, so that the focus on return finds it.
    setIsAddingAddress(true)
    moves.goTo('AddAddress')
  }
  const road = useRenewal({
    course,
    order: { currency, amount: fee },
    // The address refusal is recognised by its exact message text, so a change of that wording
    // would turn the question into a plain toast. The result says whether the user was told
    // something: an empty or missing message gives false.
    refused({ message }) {
      if (message === 'User address required') void askAddress()
      else if (message) showToast(message)
      return !!message
    },
  })

  // Who left to add an address goes on to pay.
  useReloadOnFocus(() => {
    // Lowered before paying goes on, so one trip to the address page starts at most one
    // calculation. Without an address on return, the attempt simply ends here.
    if (!isAddingAddress) return
    setIsAddingAddress(false)
    if (address) road.calculate()
  })

  // Undefined hides the whole payment row; otherwise its lines stand beside the button. The button
  // stays disabled until the product store is ready, and says so in its title.
  const due = renewal(plan)
  const { subscriptionID } = plan
  return (
    <View style={[styles.box, style]}>
      {planWords(plan).map(({ title, text: words, time, tone }) => (
        <View key={`${title} ${words}`} style={styles.line}>
          {tone === 'due' && <Icon name="warning" size={18} color={colors.danger} />}
          <Text style={styles.words}>
            {!!title && <Text style={[styles.strong, tone !== 'plain' && styles[tone]]}>{title} </Text>}
            {words} {!!time && <Text style={[styles.strong, tone === 'due' && styles.due]}>{time}</Text>}
          </Text>
        </View>
      ))}
      {plan.paymentSubscribed && subscriptionID !== undefined && (
        <Button
          small
          kind="outline"
          title="View Subscription Details"
          onPress={() => moves.push('SubscriptionDetails', { subscriptionId: subscriptionID })}
        />
      )}
      {due && (
        <View style={styles.line}>
          <View style={styles.warnings}>
            {due.map((line) => (
              <Text key={line} style={[text.small, styles.due]}>
                {line}
              </Text>
            ))}
          </View>
          <Button
            small
            title={ready ? 'Pay Now' : 'Please wait...'}
            busy={road.busy}
            disabled={!ready}
            onPress={() => road.calculate()}
          />
        </View>
      )}
      <PaymentSheets road={road} courseId={course.id} />
    </View>
  )
}

const styles = StyleSheet.create({
  box: { gap: space.s, padding: space.m, borderRadius: radius.l, backgroundColor: colors.surface },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  words: { ...text.small, flex: 1, color: colors.ink },
  strong: { fontWeight: 'bold' },
  warnings: { flex: 1, gap: space.s },
  due: { color: colors.danger },
  good: { color: colors.accent },
})
