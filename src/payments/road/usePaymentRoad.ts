import { NavigationContext } from '@react-navigation/native'
import { use, useEffect, useRef, useState } from 'react'
import { calculateCourseFeeApi } from '@/api/coursePurchase'
import { CourseTypes } from '@/core/common/enums'
import { showFailure } from '@/core/common/toast'
import { getCourse } from '@/core/kept/cache'
import { failureText, somethingWrong, unsent } from '@/core/services/failure'
import { sessionNumber } from '@/core/user/session'
import { gateways } from '@/payments/gateways'
import type { Order } from '@/payments/gateways/gateway'
import { boughtBy } from '@/payments/modules/selection'
import { PurchaseCancelled } from '@/platform/storePurchase'
import type { ApiErrorRecord } from '@/records/common'
import type { CourseRecord } from '@/records/course'
import type { FeeCalculationRecord, PaymentGateway } from '@/records/fee'
import type { ModuleFeeTreeRecord } from '@/records/learningPath'
import { confirm } from '@/ui/ask'
import { useAction } from '@/ui/data/useAction'
import { useMoves } from '@/ui/navigation/useMoves'
import { takeMoney } from './orders'
import { proofs, type Taken } from './proofs'
import { isPaidAlready, paidState } from './settle'
import { pagePatience, payOnce, useIsUnderWay } from './underWay'

/** What an order or a checkout that came to nothing says; recorded courses have the words of all other failures. */
const orderFailed = 'Something went wrong. Try again later'

export interface PaymentOptions {
  course: CourseRecord
  /** What is bought of a recorded course, where that is settled beforehand. */
  modules?: ModuleFeeTreeRecord
  /** What an order names besides the coupon and the modules, when it isn't a first purchase. */
  order?: Order['more']
  /** The page is there for this purchase alone: it gives way to the course, or to the page for cards. */
  ownPage?: boolean
  /** The services know what is due without being told. */
  isRenewal?: boolean
  /** Runs as soon as the payment is through. */
  paid?(): void
  /** Where cards are taken, if not on the page for a single payment; `shown` is the course that the payer saw. */
  card?(fee: FeeCalculationRecord, shown: CourseRecord): boolean
  /** Returns whether it has dealt with a refused calculation. */
  refused?(error: ApiErrorRecord): boolean
}

/**
 * The one way in which fees are paid: the server says what is owed and which of its ways the payment takes. Draw
 * `PaymentSheets` with what this returns.
 */
export function usePaymentRoad(options: PaymentOptions) {
  const { course, order, ownPage, isRenewal, paid, card, refused } = options
  const moves = useMoves()
  const page = use(NavigationContext)
  const [fee, setFee] = useState<FeeCalculationRecord>({})
  const [chosen, setChosen] = useState<ModuleFeeTreeRecord>()
  /** The course as the payer saw it when asking what it costs. */
  const asked = useRef(course)
  const selection = options.modules ?? chosen
  const [shown, setShown] = useState<'fee' | 'offline'>()
  const paying = useIsUnderWay(course.id)
  const [covers, setCovers] = useState(false)
  /** The payer has been asked for money: until then the payment can be closed, and nothing more comes of it. */
  const [holds, setHolds] = useState(false)
  const giveUp = useRef(() => {})
  const isOpen = useRef(false)
  useEffect(() => {
    isOpen.current = true
    return () => {
      isOpen.current = false
      giveUp.current()
    }
  }, [])
  const close = () => {
    giveUp.current()
    setShown(undefined)
    setCovers(false)
    setHolds(false)
  }
  const show = (calculation: FeeCalculationRecord) => {
    setFee(calculation)
    setShown('fee')
  }

  const calculation = useAction(
    (modules?: ModuleFeeTreeRecord) =>
      calculateCourseFeeApi(
        course.id,
        isRenewal ? {} : { couponCode: '', ...(modules && { lpFeeReq: modules }) },
      ),
    {
      opens(reply, modules) {
        setChosen(modules)
        show(reply)
      },
      failed: (error) => (refused?.(error) ? null : somethingWrong),
    },
  )

  const success = course.courseType === CourseTypes.RECORDED ? 'Payment Success' : 'Success'
  const wordsFor = (gateway: PaymentGateway) =>
    gateway === 'IOS_IN_APP_PURCHASE' ? '' : gateway === 'SKIP_GATEWAY' ? (order ? 'Success' : '') : success

  /** Takes the money and sees to it that it counts, whatever happens to the page, the network or the app. */
  async function through(gateway: PaymentGateway, couponCode: string, current: FeeCalculationRecord) {
    const way = gateways[gateway]
    if (typeof way === 'string' || paying) return
    const session = sessionNumber
    const before = paidState(getCourse(course.id) ?? course)
    let wait: ReturnType<typeof setTimeout> | undefined
    let isGivenUp = false
    const givenUp = new Promise<false>((resolve) => {
      giveUp.current = () => {
        isGivenUp = true
        resolve(false)
      }
    })
    const begin = () => {
      if (isGivenUp) throw new Error('The payment was closed')
      giveUp.current = () => {}
      setHolds(true)
    }
    const work = async () => {
      if (await isPaidAlready(asked.current, boughtBy(selection))) return true
      const payment = { gateway, course: course.id, before, words: wordsFor(gateway) }
      let taken: Taken
      try {
        const wanted = { course, fee: current, couponCode, modules: selection, more: order }
        taken = await takeMoney(payment, wanted, begin)
      } catch (error) {
        if (session === sessionNumber && !isGivenUp) tellRefusal(gateway, error)
        return false
      }
      // Who was signed out while paying tells it at the next sign-in.
      if (session !== sessionNumber) return false
      wait = setTimeout(close, pagePatience)
      await proofs.post(course.id, taken).catch(() => undefined)
      return paidState(getCourse(course.id) ?? course) !== before
    }
    setCovers(true)
    const isPaid = await payOnce(course.id, () => Promise.race([givenUp, work()]))
    clearTimeout(wait)
    if (session !== sessionNumber || isGivenUp) return
    close()
    if (!isPaid || !isOpen.current) return
    paid?.()
    if (!ownPage) return
    // The payer may have gone on to another page meanwhile.
    if (page?.isFocused() === false) moves.close()
    else moves.replaceBoth('Course', { course: course.id })
  }

  function tellRefusal(gateway: PaymentGateway, error: unknown) {
    if (error === unsent) return
    if (gateway !== 'IOS_IN_APP_PURCHASE')
      return showFailure(course.courseType === CourseTypes.RECORDED ? somethingWrong : orderFailed)
    if (error instanceof PurchaseCancelled) return
    const text = error instanceof Error ? error.message : failureText(error)
    void confirm({ title: 'purchase error', text, icon: 'alert-circle-outline', yes: 'Ok' })
  }

  /** "Pay Now", with the coupon in force and what the sheet last showed. */
  function pay(couponCode: string, current: FeeCalculationRecord) {
    const { gateway } = current
    if (!gateway) return
    const way = gateways[gateway]
    if (way === 'outside') {
      setFee(current)
      setShown('offline')
    } else if (way === 'card page') {
      close()
      if (card?.(current, asked.current)) return
      const payment = { fee: current, couponCode, course: asked.current, learningPath: selection }
      if (ownPage) moves.replace('StripePayment', payment)
      else moves.goTo('StripePayment', payment)
    } else {
      const inAppProductID = current.inAppProductID ?? fee.inAppProductID
      void through(gateway, couponCode, { ...current, inAppProductID })
    }
  }

  return {
    fee,
    selection,
    shown,
    /** The page is covered while the payer pays, and the services count it. */
    covers,
    holds,
    paying,
    busy: calculation.busy || paying,
    calculate(modules?: ModuleFeeTreeRecord) {
      asked.current = course
      calculation.start(modules)
    },
    show(calculated: FeeCalculationRecord) {
      asked.current = getCourse(course.id) ?? course
      show(calculated)
    },
    pay,
    close,
  }
}
export type PaymentRoad = ReturnType<typeof usePaymentRoad>
