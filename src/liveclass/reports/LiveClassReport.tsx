/*
 * Lets the user choose a period and lists, page by page, the live classes held in it. The period
 * is state here; its two ends are turned into texts that go into both the key of the list and the
 * request. A period that doesn't pass the check shows a notice in place of the list.
 */
import { startOfMonth } from 'date-fns/startOfMonth'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { getOrganizationLiveClassReportApi } from '@/api/liveClass'
import { dayText } from '@/core/common/times'
import { useInstitution } from '@/core/user/me'
import { usePagedList, pageSize } from '@/ui/data/usePagedList'
import { DateRangeBar } from '@/ui/dates/DateRangeBar'
import { isValidDatePeriod, type Period } from '@/ui/dates/period'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Notice } from '@/ui/Notice'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { Screen } from '@/ui/Screen'
import { ClassroomReportItem } from './ClassroomReportItem'

/**
 * Runs from the first moment of the current month to now. Both ends come from one `Date`, so they
 * can't fall into different months at midnight.
 */
function thisMonth(): Period {
  const end = new Date()
  return { start: startOfMonth(end), end }
}

/** The live classes that an organisation has held in a period. */
export function LiveClassReport({ route }: ScreenProps<'LiveClassReport'>) {
  const institution = useInstitution()
  const { organizationId } = route.params
  // The function itself is passed, so React calls it for the first render only and later renders
  // keep what the user chose.
  const [period, setPeriod] = useState(thisMonth)
  const isValid = isValidDatePeriod(period.start, period.end)
  // An end that isn't chosen becomes an empty text, since `dayText` is called only with a date.
  const startDate = period.start ? dayText(period.start) : ''
  const endDate = period.end ? dayText(period.end) : ''
  // The key holds everything here that may change what is listed, except the institution. Another
  // organisation or period is thus a list of its own and not more pages of the former one.
  const list = usePagedList({
    key: ['liveClassReport', organizationId, startDate, endDate],
    load: (index, size) =>
      getOrganizationLiveClassReportApi(
        { broadcasterID: 0, endDate, startDate, enterpriseID: institution.enterpriseID },
        index,
        size,
        organizationId,
      ),
    size: pageSize(10, 30),
    when: isValid,
  })
  // The bar stays in both cases, so a period that was refused can be corrected on the spot.
  return (
    <Screen title="Live Classroom Report">
      <DateRangeBar value={period} onChange={setPeriod} quiet={list.refreshing} />
      {isValid ? (
        <PagedFlatList
          list={list}
          row={(item) => <ClassroomReportItem item={item} />}
          empty="No Data Found"
        />
      ) : (
        <View style={styles.nothing}>
          <Notice text="No Data Found" />
        </View>
      )}
    </Screen>
  )
}

const styles = StyleSheet.create({ nothing: { flex: 1, justifyContent: 'center', paddingBottom: '15%' } })
