/*
 * Loads a course by the id in the route and offers what can still be bought of it. The choice goes
 * from ModuleChoice to the payment road, whose sheets stand beside the list. Continue stays
 * disabled until the product store is ready and a signed-in user has an address.
 */
import { getCourseById } from '@/api/courses'
import { isSignedIn } from '@/core/user/session'
import { useWords } from '@/core/user/me'
import { AddressRequired } from '@/payments/road/AddressRequired'
import { PaymentSheets } from '@/payments/road/PaymentSheets'
import { useAddress } from '@/payments/road/useAddress'
import { usePaymentRoad } from '@/payments/road/usePaymentRoad'
import { useProductStore } from '@/payments/road/useProductStore'
import type { CourseRecord } from '@/records/course'
import { useLoad } from '@/ui/data/useLoad'
import { Loaded } from '@/ui/Loaded'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Screen } from '@/ui/Screen'
import { ModuleChoice } from './ModuleChoice'
import { canBeBought } from './selection'

type Page = ScreenProps<'PurchaseModule'>

/** Where a student buys the modules of a course that are still missing. */
export function PurchaseModule(props: Page) {
  const words = useWords()
  const { courseId } = props.route.params
  const load = useLoad(['course', courseId], () => getCourseById(courseId))
  return (
    <Screen title="Select Modules" contentStyle={{ padding: 0 }}>
      <Loaded load={load} missing={`${words.course} Not Found`}>
        {(course) => <Modules {...props} course={course} />}
      </Loaded>
    </Screen>
  )
}

/**
 * Kept apart from the page because usePaymentRoad needs the loaded course, and hooks can't be
 * called conditionally.
 */
function Modules({ course }: Page & { course: CourseRecord }) {
  const address = useAddress()
  const ready = useProductStore()
  // The button and the sheets must share this one road, as the sheets show what calculate has
  // started.
  const road = usePaymentRoad({ course, ownPage: true })
  // Only null counts as lacking; undefined doesn't block the button.
  const lacksAddress = address === null && isSignedIn()
  return (
    <>
      <ModuleChoice
        course={course}
        offered={canBeBought}
        showSaveAmountText
        byCode
        note={lacksAddress && <AddressRequired />}
        busy={road.busy}
        disabled={lacksAddress || !ready}
        onContinue={road.calculate}
      />
      <PaymentSheets road={road} courseId={course.id} coupons />
    </>
  )
}
