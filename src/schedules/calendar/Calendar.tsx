/*
 * Shows a month or a year under a header with two options, and keeps the chosen view in storage
 * for the next visit. Nothing is drawn below the header until storage has answered. Picking a
 * month in the year view hands it to the month view through `start`, and that choice is stored
 * like a press on the header.
 */
import { useEffect, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { storage } from '@/core/kept/storage'
import { AppStatusBar } from '@/ui/AppStatusBar'
import type { MonthYear } from '@/ui/dates/useMonthYear'
import { colors } from '@/ui/design'
import { Header } from '@/ui/Header'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'
import { useMoves } from '@/ui/navigation/useMoves'
import { CalendarMonthView } from './CalendarMonthView'
import { CalendarYearView } from './CalendarYearView'

const views = [
  { view: 'month', label: 'Month', icon: 'today' },
  { view: 'year', label: 'Year', icon: 'calendar' },
] as const
type Choice = (typeof views)[number]['view']

/** The calendar by month or by year, as it was last looked at. */
export function Calendar() {
  const moves = useMoves()
  // Undefined means that storage hasn't answered yet: neither option is checked and neither view
  // is mounted, so the month doesn't load just to be replaced by the year.
  const [view, setView] = useState<Choice>()
  // Months count from 1 here, while `getMonth()` counts from 0: in January it gives 0, which is
  // kept as 1.
  const [start, setStart] = useState<MonthYear>(() => {
    const now = new Date()
    return { month: now.getMonth() + 1, year: now.getFullYear() }
  })
  useEffect(() => {
    // `now ??` lets a press that came before storage answered win over the stored view. Anything
    // other than 'year', a missing value included, opens the month.
    const open = (stored?: unknown) => setView((now) => now ?? (stored === 'year' ? 'year' : 'month'))
    storage.get('calendarViewOption').then(open, () => open())
  }, [])
  // The view changes at once; when storing fails, only the memory of the choice is lost.
  const choose = (next: Choice) => {
    setView(next)
    storage.set('calendarViewOption', next).catch(() => undefined)
  }
  return (
    <View style={styles.page}>
      <AppStatusBar />
      <Header
        onBackPress={() => moves.back()}
        middleComponent={{ text: 'Calendar' }}
        rightComponent={views.map((one) => {
          const isChosen = one.view === view
          const ink = isChosen ? colors.accent : '#fff'
          return (
            <Touchable
              key={one.view}
              style={[styles.option, isChosen ? styles.chosen : styles.other]}
              onPress={() => choose(one.view)}
              accessibilityRole="radio"
              accessibilityState={{ checked: isChosen }}
              accessibilityLabel={one.label}
            >
              <Icon name={one.icon} size={20} color={ink} />
              <Text style={[styles.label, { color: ink }]} allowFontScaling={false}>
                {one.label}
              </Text>
            </Touchable>
          )
        })}
      />
      {view === 'month' && <CalendarMonthView start={start} />}
      {view === 'year' && (
        <CalendarYearView
          onItemClick={(month) => {
            // The month view reads `start` only when it mounts, which this switch from the year
            // view brings about, so the picked month has to be set along with it.
            setStart(month)
            choose('month')
          }}
        />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  option: { width: 50, height: 50, alignItems: 'center', justifyContent: 'center', borderRadius: 8 },
  chosen: { backgroundColor: colors.surface },
  /** Small white letters need a darker ground than the header's. */
  other: { backgroundColor: 'rgba(0,0,0,0.2)' },
  label: { fontSize: 12, fontWeight: '600' },
})
