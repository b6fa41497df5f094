import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { calculateChangePaymentFeeApi, calculateDirectPaymentFeeApi } from '@/api/feeCollection'
import { ClassroomPaymentType, CourseTypes } from '@/core/common/enums'
import { showFailure, showToast } from '@/core/common/toast'
import { somethingWrong, unsent } from '@/core/services/failure'
import { useObservable } from '@/core/hubs/hub'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import { sameId } from '@/core/common/ids'
import { money, twoDecimals } from '@/core/common/money'
import { clockText, dayText } from '@/core/common/times'
import { ModuleItem } from '@/payments/modules/ModuleItem'
import { moduleOrder, pruned, toggled } from '@/payments/modules/selection'
import { taxesOf, breakdown } from '@/payments/road/breakdown'
import { FeeBlocks } from '@/payments/road/FeeBlocks'
import { sayPaidAlready } from '@/payments/road/settle'
import { StudentHead } from '@/payments/StudentHead'
import { useAsk } from '@/ui/ask'
import { Button } from '@/ui/Button'
import { CircularLoader } from '@/ui/CircularLoader'
import { useAction } from '@/ui/data/useAction'
import { useLoad } from '@/ui/data/useLoad'
import { DateField } from '@/ui/dates/DateField'
import { colors, radius, space, text } from '@/ui/design'
import { showFirstMessage } from '@/ui/firstMessage'
import { FormField } from '@/ui/FormField'
import { Loaded } from '@/ui/Loaded'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { useUnsavedWork } from '@/ui/navigation/useUnsavedWork'
import { fullName } from '@/ui/people/PersonRow'
import { Pair } from '@/ui/Pair'
import { Screen } from '@/ui/Screen'
import {
  choiceOf,
  choicesBody,
  dueBounds,
  main,
  noDay,
  wrongChoice,
  type Choice,
  type Choices,
} from './choices'
import { owed } from './owed'
import { CategoryFee } from './CategoryFee'
import { PartChoice } from './PartChoice'
import { countPayments, recordFee } from './recordFee'

/** Records a fee that a student has paid outside the app. */
export function AddFeeReceived({ route }: ScreenProps<'AddFeeReceived'>) {
  const moves = useMoves()
  const { subscriber, course, learningPathMap } = route.params
  const isLive = course.courseType === CourseTypes.LIVE
  const isByModules = course.paymentType === ClassroomPaymentType.MODULE_WISE
  const name = fullName(subscriber)
  const ask = useAsk()
  const [tree, setTree] = useState(learningPathMap)
  const [choices, setChoices] = useState<Choices>({})
  const [now] = useState(() => new Date())
  const [day, setDay] = useState(() => dayText(now))
  const [time, setTime] = useState(() => clockText(now))
  const [notes, setNotes] = useState('')
  const [isAsked, setIsAsked] = useState(false)

  const modules = tree && (isByModules ? pruned(tree) : tree)
  const bought = isLive ? undefined : JSON.stringify(modules)
  const load = useLoad(
    ['directFee', course.id, subscriber.id, bought],
    async () => {
      // What is paid after the count shows in the next one.
      const payments = await countPayments(course.id, subscriber.id)
      const asked = modules && !isLive ? { lpFeeReq: modules } : {}
      return { ...(await calculateDirectPaymentFeeApi(course.id, subscriber.id, asked)), payments }
    },
    { fresh: true, keep: true, settle: 100 },
  )
  const fee: Partial<NonNullable<typeof load.data>> = load.data ?? {}
  const wrong = isLive ? wrongChoice(choices, fee) : undefined
  const collection = {
    ...choicesBody(choices, fee),
    currency: fee.currency,
    notes,
    userID: subscriber.id,
    time: `${day}T${time}:00`,
  }
  const hasChosen = Object.keys(choices).length > 0
  useUnsavedWork(hasChosen || !!notes || tree !== learningPathMap)
  const changed = useLoad(
    ['amountToPay', course.id, subscriber.id, JSON.stringify(choicesBody(choices, fee))],
    () => calculateChangePaymentFeeApi(course.id, subscriber.id, collection),
    { when: isLive && hasChosen && !wrong && !!load.data, fresh: true, keep: true, settle: 300 },
  )
  const sums = isLive && hasChosen ? { ...fee, ...changed.data } : fee
  const asksAgain = isLive && hasChosen && !wrong
  const isUnder = (one: Pick<typeof load, 'current' | 'failed'>) => !one.current && !one.failed
  const isReckoning = isUnder(load) || (asksAgain && isUnder(changed))
  const failed = load.failed ?? (asksAgain ? changed.failed : undefined)

  const choose = (id: string | number) => (choice: Choice) => setChoices({ ...choices, [String(id)]: choice })
  const messageFor = (id: string | number) =>
    wrong?.id === id && (isAsked || wrong.message !== noDay) ? wrong.message : undefined

  /** How many payments the user knows of. */
  const known = useRef<number>(undefined)
  /** A colleague may have recorded the same money, the student has paid in the app, or an answer was lost. */
  function sayPaid() {
    sayPaidAlready()
    // The modules to choose from are those that were unpaid.
    if (!isLive) moves.close()
  }
  const collecting = useAction(
    async (body: object, shown: number) => {
      const payments = await countPayments(course.id, subscriber.id)
      if (payments <= shown) return recordFee(course, subscriber.id, body, payments)
      known.current = payments
      sayPaid()
      load.reload()
      throw unsent
    },
    {
      // A page that is opened anew must not record the same fee again.
      key: `collect ${course.id} ${subscriber.id}`,
      said: 'Fee added successfully',
      failed: somethingWrong,
      saved(user) {
        known.current = Infinity
        if (user)
          ClassroomPageObservables.triggerCourseSubscriberObservable({
            delete: false,
            courseID: course.id,
            user,
          })
      },
      done: () => moves.close(),
    },
  )
  const { payments } = fee
  const compare = useEffectEvent((now: number) => {
    if (now > (known.current ?? now)) sayPaid()
    known.current = Math.max(known.current ?? now, now)
  })
  useEffect(() => {
    if (payments !== undefined && !collecting.busy) compare(payments)
  }, [payments, collecting.busy])
  useObservable(
    ClassroomPageObservables.getCourseSubscriberObservable,
    ({ courseID, user, delete: gone }) => {
      if (!sameId(courseID, course.id) || !sameId(user.id, subscriber.id)) return
      if (!gone) return load.reload()
      showToast('Student not found')
      moves.close()
    },
  )
  async function submit() {
    setIsAsked(true)
    if (wrong) return showFirstMessage()
    if (isByModules && !modules?.lPids.length) return showFailure('Please select atleast one module')
    const { currency, userID } = collection
    const paidOn = { notes, userID, currency, time: `${collection.time}Z` }
    const body = isLive
      ? { ...collection, ...paidOn }
      : {
          ...paidOn,
          feeCollected: twoDecimals(fee.total ?? 0),
          lpFeeCalculateReq: modules && pruned(modules),
        }
    const yes = await ask({
      title: 'Fee Collection',
      text: `Are you sure ${name} has paid ${money(sums.total, sums.currency, 'plain')} ?`,
      icon: 'warning-outline',
      tone: 'warning',
      yes: 'Continue',
      no: 'Cancel',
    })
    if (yes) collecting.start(body, payments!)
  }

  // The former total says nothing about the modules that are ticked now.
  const block = owed(load.current ? fee : { ...fee, total: undefined }, course, tree)
  const { feeCategories = {}, feeFrom, feeTo } = fee
  const { balanceFeeInfo } = feeCategories
  const planEnd = subscriber.plan?.planEnd
  // The blocks of the other fees are those that the student sees, too.
  const others = breakdown({
    ...fee,
    feeCategories: { otherFeeCategories: feeCategories.otherFeeCategories },
  })
  return (
    <Screen
      scroll
      title="Fee Collection"
      ground={colors.ground}
      footer={
        <View style={styles.foot}>
          {!failed ? (
            <Sum
              label="Grand Total"
              // Nobody knows it while an amount can't be taken.
              value={wrong ? '–' : money(sums.total, sums.currency)}
              busy={isReckoning}
            />
          ) : (
            !!load.data && (
              <View style={styles.sum}>
                <Text style={styles.failed}>The amount could not be calculated</Text>
                <Button
                  small
                  kind="outline"
                  title="Try again"
                  onPress={load.failed ? load.reload : changed.reload}
                />
              </View>
            )
          )}
          <Button
            title="Submit"
            busy={collecting.busy}
            disabled={isReckoning || !!failed}
            onPress={() => void submit()}
          />
        </View>
      }
    >
      <StudentHead student={subscriber} role={course.role} />
      <Loaded load={load}>
        {() => (
          <>
            {block && !(isByModules && !modules?.lPids.length) && (
              <View style={styles.card}>
                <FeeBlocks blocks={[block]} />
                {isLive && (
                  <PartChoice
                    choice={choiceOf(choices, main)}
                    total={feeCategories.total}
                    planExpiry={feeCategories.planExpiry}
                    bounds={dueBounds({ feeFrom, feeTo, balanceFeeInfo }, planEnd)}
                    message={messageFor(main)}
                    onChange={choose(main)}
                  />
                )}
              </View>
            )}
            {(feeCategories.otherFeeCategories ?? []).map((category, at) => (
              <View key={category.id} style={[styles.card, styles.folding]}>
                <CategoryFee
                  block={others[at]!}
                  isBalance={category.balanceFeePayment}
                  choice={choiceOf(choices, category.id)}
                  total={category.total}
                  planExpiry={category.planExpiry}
                  bounds={dueBounds(category, planEnd)}
                  message={messageFor(category.id)}
                  onChange={choose(category.id)}
                />
              </View>
            ))}
          </>
        )}
      </Loaded>
      {isByModules &&
        tree?.lPids.map((module) => (
          <ModuleItem
            key={module.id}
            module={module}
            onPriceUpdated={({ id, value }) =>
              setTree(toggled(tree, moduleOrder(course.learningPath ?? { id: course.id }), id, value))
            }
          />
        ))}
      <View style={styles.card}>
        <Pair>
          <DateField label="Paid on *" value={day} latest={now} onChange={setDay} />
          <DateField mode="time" label="Time" value={time} onChange={setTime} />
        </Pair>
        <FormField
          label="Note"
          placeholder="Write something..."
          lines={3}
          value={notes}
          onChange={setNotes}
        />
      </View>
      {!failed && ((!isLive && taxesOf(sums.gst) > 0) || !!sums.writeOffAmount) && (
        <View style={styles.card}>
          {!isLive && taxesOf(sums.gst) > 0 && (
            <Sum label="GST" value={money(taxesOf(sums.gst), sums.currency)} busy={isReckoning} />
          )}
          {!!sums.writeOffAmount && (
            <Sum
              label="Total Write Off"
              value={money(sums.writeOffAmount, sums.currency)}
              busy={isReckoning}
            />
          )}
        </View>
      )}
    </Screen>
  )
}

const Sum = ({ label, value, busy }: { label: string; value: string; busy: boolean }) => (
  <View style={styles.sum}>
    <Text style={text.strong}>{label}</Text>
    {busy ? <CircularLoader /> : <Text style={styles.amount}>{value}</Text>}
  </View>
)

const styles = StyleSheet.create({
  card: { gap: space.m, padding: space.l, borderRadius: radius.l, backgroundColor: colors.surface },
  folding: { paddingVertical: space.s },
  foot: { gap: space.s },
  failed: { ...text.small, flex: 1, color: colors.danger },
  sum: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', minHeight: 28 },
  amount: { ...text.heading, fontWeight: 'bold', color: colors.accent },
})
