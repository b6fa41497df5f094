/*
 * Shows twelve-month data of one year as a wrapping grid, with arrows to the neighbouring years
 * above and a legend below. The year lives in state here; stepping it changes the key of the load,
 * which then asks for that year. A pressed month is handed to onItemClick together with the year
 * on show.
 */
import { useState } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { getCalendarYearDataApi } from '@/api/calendar'
import { variables } from '@/core/common/theme'
import { useLoad } from '@/ui/data/useLoad'
import type { MonthYear } from '@/ui/dates/useMonthYear'
import { space } from '@/ui/design'
import { Loaded } from '@/ui/Loaded'
import { Screen } from '@/ui/Screen'
import { CalendarYearMonth } from './CalendarYearMonth'
import { signColors } from './colors'
import { Legend, type Sign } from './Legend'
import { LoaderScreen } from './LoaderScreen'
import { PeriodBar } from './PeriodBar'

/**
 * These repeat the colours that the small months use for their days, so a change of colour there
 * has to be made here too.
 */
const signs: Sign[] = [
  { means: 'Indicates today', box: { backgroundColor: variables.primaryColorOpacity } },
  { means: 'Indicates holiday', number: { color: signColors.holiday } },
  { means: 'Indicates events', number: { color: signColors.eventNumber } },
]

/** How many months stand side by side. */
const monthsInRow = (width: number, height: number) =>
  (width < height ? 2 : 3) + (Math.min(width, height) >= 600 ? 1 : 0)

/** The institution's academic year. A month opens in the user's own calendar. */
export function CalendarYearView({ onItemClick }: { onItemClick(month: MonthYear): void }) {
  const [year, setYear] = useState(() => new Date().getFullYear())
  // The year stands in the key as well as in the request, so that the data of one year is not
  // taken for another's.
  const load = useLoad(['calendarYear', year], () => getCalendarYearDataApi(year))
  const { width, height } = useWindowDimensions()
  // A window of 390 by 844 gives 2 months and "50%", turned on its side 3; one of 800 by 1280
  // gives 2 + 1 = 3. The const assertion keeps the type a percentage, which a style's width
  // demands, instead of any string.
  const share = `${100 / monthsInRow(width, height)}%` as const
  // A month is known by its place in the list, so the list has to begin with January: index 0
  // names it, while onItemClick gets 1.
  return (
    <Screen scroll contentStyle={styles.page}>
      <PeriodBar title={String(year)} unit="year" onStep={(steps) => setYear(year + steps)} />
      <Loaded load={load} skeleton={<LoaderScreen />}>
        {({ months }) => (
          <>
            <View style={styles.months}>
              {months.map((month, index) => (
                <View key={index} style={{ width: share }}>
                  <CalendarYearMonth
                    index={index}
                    month={month}
                    onPress={() => onItemClick({ month: index + 1, year })}
                  />
                </View>
              ))}
            </View>
            <Legend signs={signs} />
          </>
        )}
      </Loaded>
    </Screen>
  )
}

const styles = StyleSheet.create({
  page: { gap: 0, padding: 0, maxWidth: '100%' },
  months: { flexDirection: 'row', flexWrap: 'wrap', paddingHorizontal: space.xs },
})
