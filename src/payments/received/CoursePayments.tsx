/*
 * Lists a course's payments in pages, with two views in one component. Staff choose a month and
 * year, which become part of both the list's key and the request; a student's list has neither.
 * Announced payments are merged in if they belong to the view, and a student's list is also loaded
 * anew when the plan's expiry changes.
 */
import { useEffect, useRef } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { getCoursePaymentsApi } from '@/api/feeCollection'
import { CourseRole } from '@/core/common/enums'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/common/ids'
import type { CourseRecord } from '@/records/course'
import type { PaymentRecord } from '@/records/fee'
import { refreshList } from '@/ui/data/lists'
import { useMerge } from '@/ui/data/useMerge'
import { pageSize, usePagedList } from '@/ui/data/usePagedList'
import { MonthPickers } from '@/ui/dates/MonthPickers'
import { useMonthYear } from '@/ui/dates/useMonthYear'
import { space, text } from '@/ui/design'
import { Notice } from '@/ui/Notice'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { PaymentRow } from './PaymentRow'

const firstYear = 2020

/** The payments made in a course: a month of them for its staff, a student's own all together. */
export function CoursePayments({ course }: { course: CourseRecord }) {
  const { id, role } = course
  const isStudent = role === CourseRole.SUBSCRIBER
  const period = useMonthYear(firstYear)
  const { month, year, monthName } = period
  // Empty for a student, so that spreading it adds nothing to the key or the call.
  const asked = isStudent ? ([] as const) : ([month, year] as const)
  const list = usePagedList<PaymentRecord>({
    key: ['coursePayments', id, ...asked],
    load: (index, size) => getCoursePaymentsApi(id, index, size, ...asked),
    size: pageSize(10, 30),
    // Payments are told apart by their order, and by their own id where they have none.
    id: ({ orderID, id: own }) => orderID ?? own,
  })
  // The month is padded to match the start of a payment's time: March 2026 gives "2026-03".
  const written = `${year}-${String(month).padStart(2, '0')}`
  useMerge(list, observables.getPaymentObservable, {
    mine: ({ courseID, payment }) =>
      sameId(courseID, id) && (isStudent || !!payment.time?.startsWith(written)),
    record: ({ payment }) => payment,
    gone: () => false,
  })
  // Students hear of a payment by their plan, whoever has made or recorded it.
  const paidUntil = course.plan?.planExpiry
  // Holds the expiry last seen. It starts with the current one, so opening the page doesn't
  // refresh the list.
  const known = useRef(paidUntil)
  useEffect(() => {
    if (known.current !== paidUntil && isStudent) refreshList('coursePayments', id)
    known.current = paidUntil
  }, [paidUntil, isStudent, id])
  const head = isStudent ? undefined : (
    <View style={styles.head}>
      <MonthPickers {...period} />
      <Text style={text.small}>
        Showing Payments of {monthName} {year}
      </Text>
    </View>
  )
  return (
    <PagedFlatList
      list={list}
      head={head}
      row={(payment) => <PaymentRow payment={payment} courseID={id} courseRole={role} />}
      empty={<Notice icon="wallet-outline" text={`No payments on ${monthName} ${year}`} />}
    />
  )
}

const styles = StyleSheet.create({ head: { gap: space.s, padding: space.l } })
