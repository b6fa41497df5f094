/*
 * Shows what an organisation's students paid in a period, if wanted for one course or one student,
 * and exports it as a spreadsheet. Period, course and student go into both the key and the request
 * of the paged list, so changing one of them asks for other rows. Text in the search box puts
 * FoundStudents in the place of the filters and the payments; choosing somebody there sets the
 * student and clears the text, which brings the payments back, now for that student. The download
 * collects the payments first and then posts them to the sheet's address.
 */
import { startOfMonth } from 'date-fns/startOfMonth'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import {
  getAdminPanelPaymentsHistoryApi,
  getOrgCoursesCreatedByUserApi,
  paymentsSheetAddress,
} from '@/api/adminPayments'
import { dayText } from '@/core/common/times'
import { useWords } from '@/core/user/me'
import { PaymentRow } from '@/payments'
import type { Id } from '@/records/common'
import type { PaymentRecord } from '@/records/fee'
import { useAction } from '@/ui/data/useAction'
import { useLoad } from '@/ui/data/useLoad'
import { pageSize, usePagedList } from '@/ui/data/usePagedList'
import { DateRangeBar } from '@/ui/dates/DateRangeBar'
import { isValidDatePeriod } from '@/ui/dates/period'
import { colors, inColumn, radius, space, text, touch } from '@/ui/design'
import { FileLoaderIndicator } from '@/ui/files/FileLoaderIndicator'
import { useReport } from '@/ui/files/useReport'
import { HeaderButton } from '@/ui/HeaderButton'
import { Icon } from '@/ui/Icon'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { useLeaveGuard } from '@/ui/navigation/useLeaveGuard'
import { Notice } from '@/ui/Notice'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { PersonRow } from '@/ui/people/PersonRow'
import { RNPicker, RNPickerItem } from '@/ui/RNPicker'
import { Screen } from '@/ui/Screen'
import { SearchBox } from '@/ui/SearchBox'
import { Touchable } from '@/ui/Touchable'
import { FoundStudents, type Student } from './FoundStudents'

/** Stands for no course in the picker, and is never sent. */
const everyCourse = '-1'

/** What the students of an organisation have paid, and the same as a spreadsheet. */
export function StudentPayments({ route }: ScreenProps<'StudentPayments'>) {
  const moves = useMoves()
  const { organizationId } = route.params
  const words = useWords()
  // Starts as the current month so far: opened on 14 May, it runs from 1 May to that moment. The
  // function runs on the first render only, so later renders don't move the end.
  const [period, setPeriod] = useState(() => {
    const now = new Date()
    return { start: startOfMonth(now), end: now }
  })
  const [course, setCourse] = useState<Id>(everyCourse)
  const [student, setStudent] = useState<Student>()
  const [typed, setTyped] = useState('')
  // Requests, keys and FoundStudents take courseId, while `course` is for the picker alone, which
  // needs a real value for its row of all courses.
  const courseId = course === everyCourse ? undefined : course
  // The same two texts go into the list's key, the request, the sheet's address and the file name,
  // so that all of them speak of one period.
  const [from, to] = [dayText(period.start), dayText(period.end)]
  // An invalid period holds back the request through `when`, hides the list and disables the
  // download.
  const isValid = isValidDatePeriod(period.start, period.end)

  // Besides index and size, the key names each value that `load` reads, so the rows of one choice
  // don't pass for those of another. A new filter has to go into both. The row id joins course and
  // order: order 12 of courses 'a' and 'b' gives 'a 12' and 'b 12', where 12 alone would clash.
  // Without an orderID the payment's own id takes its place.
  const payments = usePagedList<PaymentRecord>({
    key: ['organizationPayments', organizationId, from, to, courseId, student?.id],
    load: (index, size) =>
      getAdminPanelPaymentsHistoryApi(index, size, organizationId, courseId, student?.id, {
        from,
        gstPaid: null,
        to,
      }),
    size: pageSize(10, 30),
    // Each course numbers its own orders.
    id: ({ course, orderID, id }) => `${course?.id} ${orderID ?? id}`,
    when: isValid,
    onRefresh: 'empty',
  })
  // The picker stays hidden until this brings at least one course. The payments don't wait for it,
  // and cover all courses until one is picked.
  const courses = useLoad(['payingCourses', organizationId], () =>
    getOrgCoursesCreatedByUserApi(organizationId),
  )
  // Active only while there is text in the box. Its callback empties the box, which closes the
  // results and shows the payments again.
  useLeaveGuard(typed !== '', () => setTyped(''), { isWork: false })

  const report = useReport()
  // A download has two steps: payments.all gathers the rows, then `done` posts them to get the
  // file. `done` doesn't wait for the report, so the indicator below looks at both busy flags to
  // cover the whole time.
  const collecting = useAction(payments.all, {
    done: (all) =>
      void report.get({
        url: paymentsSheetAddress(organizationId, from, to),
        name: `student-payments-${from}_${to}.xlsx`,
        post: all,
      }),
  })
  return (
    <Screen
      title="Student Payments"
      right={
        <HeaderButton
          label="Download"
          icon="download-outline"
          disabled={!isValid || !payments.rows.length}
          onPress={() => collecting.start()}
        />
      }
    >
      {!typed && (
        <>
          <DateRangeBar
            value={period}
            onChange={({ start, end }) => start && end && setPeriod({ start, end })}
            quiet={payments.refreshing}
          />
          {!!courses.data?.length && (
            <View style={[styles.edges, styles.choice]}>
              <RNPicker
                title={`Select ${words.course}`}
                value={course}
                onValueChange={(id) => {
                  setCourse(id)
                  // FoundStudents searches within the chosen course, so a student found in the
                  // former one may have no place in the new one. Keeping them could leave the list
                  // empty for no visible reason.
                  setStudent(undefined)
                }}
              >
                <RNPickerItem<Id> label={`All ${words.courses}`} value={everyCourse} />
                {courses.data.map(({ id, name = '' }) => (
                  <RNPickerItem key={id} label={name} value={id} />
                ))}
              </RNPicker>
            </View>
          )}
        </>
      )}
      {student ? (
        <View style={styles.edges}>
          <View style={styles.student}>
            <PersonRow
              person={student}
              end={
                <Touchable
                  style={styles.close}
                  onPress={() => setStudent(undefined)}
                  accessibilityLabel="Show all students"
                >
                  <Icon name="close" size={22} color={colors.soft} />
                </Touchable>
              }
            />
          </View>
        </View>
      ) : (
        <SearchBox
          value={typed}
          onChange={setTyped}
          placeholder="Search student"
          style={[styles.field, !!typed && styles.alone]}
        />
      )}
      {typed ? (
        <FoundStudents
          typed={typed}
          organizationId={organizationId}
          courseId={courseId}
          onChoose={(person) => {
            setStudent(person)
            // `typed` decides between the results and the payments, so clearing it is what closes
            // the results. As a student is now set, their row with its close button takes the
            // place of the search box.
            setTyped('')
          }}
        />
      ) : (
        isValid && (
          <PagedFlatList
            list={payments}
            row={(payment) => (
              <Payment payment={payment} open={(id) => moves.push('Course', { course: id })} />
            )}
            empty={<Notice icon="wallet-outline" text="No Data Found" />}
          />
        )
      )}
      {(collecting.busy || report.busy) && (
        <FileLoaderIndicator type="download" onForceCloseModal={report.hide} />
      )}
    </Screen>
  )
}

/**
 * The line for the course is drawn only if the payment carries one. The press hands the course's
 * id to `open`, which leaves the navigation to StudentPayments.
 */
function Payment({ payment, open }: { payment: PaymentRecord; open(course: Id): void }) {
  const words = useWords()
  const { course } = payment
  return (
    <PaymentRow payment={payment}>
      {course && (
        <Touchable style={styles.course} onPress={() => open(course.id)}>
          <Text style={text.small}>{words.course}</Text>
          <Text style={styles.name} numberOfLines={1}>
            {course.name}
          </Text>
          <Icon name="chevron-forward" size={16} color={colors.accent} />
        </Touchable>
      )}
    </PaymentRow>
  )
}

/**
 * While results are shown the date bar above the search box is gone, so `alone` gives the box a
 * margin at the top and drops the one at the bottom.
 */
const styles = StyleSheet.create({
  edges: { ...inColumn, paddingHorizontal: space.l },
  choice: { marginBottom: space.m },
  field: { marginHorizontal: space.l, marginBottom: space.m },
  alone: { marginTop: space.m, marginBottom: 0 },
  student: { borderRadius: radius.m, backgroundColor: colors.ground },
  close: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
  course: { flexDirection: 'row', alignItems: 'center', gap: space.xs, minHeight: touch },
  name: { flexShrink: 1, fontSize: 15, fontWeight: '600', color: colors.accent },
})
