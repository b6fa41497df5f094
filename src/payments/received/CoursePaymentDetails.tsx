/*
 * Lists in pages what one student has paid for one course, under a head that names the student.
 * The list is loaded by user and course, and payments announced elsewhere in the app are merged
 * into it while it is shown. Rows are drawn as for a subscriber, which leaves the payer out of
 * each.
 */
import { StyleSheet, View } from 'react-native'
import { getCourseUserFeePaidDetailsApi } from '@/api/feeCollection'
import { useRecord } from '@/core/kept/cache'
import { CourseRole } from '@/core/common/enums'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/common/ids'
import { StudentHead } from '@/payments/StudentHead'
import type { PaymentRecord } from '@/records/fee'
import { useMerge } from '@/ui/data/useMerge'
import { pageSize, usePagedList } from '@/ui/data/usePagedList'
import { space } from '@/ui/design'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Notice } from '@/ui/Notice'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { Screen } from '@/ui/Screen'
import { PaymentRow } from './PaymentRow'

/** What one student has paid for a course, for its staff. */
export function CoursePaymentDetails({ route }: ScreenProps<'CoursePaymentDetails'>) {
  const { subscriber, userId, courseId } = route.params
  const role = useRecord('course', courseId)?.role
  // Both ids are part of the key, so the lists of two students, or of one student in two courses,
  // are kept apart.
  const list = usePagedList<PaymentRecord>({
    key: ['studentPayments', courseId, userId],
    load: (index, size) => getCourseUserFeePaidDetailsApi(userId, courseId, index, size),
    size: pageSize(15, 30),
  })
  // The observable carries payments of other courses and students too, so both ids must match. No
  // announcement takes a payment off the list.
  useMerge(list, observables.getPaymentObservable, {
    mine: ({ courseID, payment }) => sameId(courseID, courseId) && sameId(payment.user?.id, userId),
    record: ({ payment }) => payment,
    gone: () => false,
  })
  return (
    <Screen title="Payments" contentStyle={styles.page}>
      <PagedFlatList
        list={list}
        head={
          <View style={styles.head}>
            <StudentHead student={subscriber} role={role} />
          </View>
        }
        row={(payment) => (
          // Whose payments these are stands above them.
          <PaymentRow payment={payment} courseID={courseId} courseRole={CourseRole.SUBSCRIBER} />
        )}
        empty={<Notice icon="wallet-outline" text="No Payments" />}
      />
    </Screen>
  )
}

const styles = StyleSheet.create({
  page: { padding: 0 },
  head: { padding: space.l },
})
