import { format } from 'date-fns/format'
import { useState, type ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { colors, inColumn, radius, space, text, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Problem } from '@/ui/Problem'
import { Touchable } from '@/ui/Touchable'
import { DateTimeSheet } from './DateTimeSheet'
import { isValidDatePeriod, periodCaption, periodTooLong, type Period } from './period'

interface Props {
  value: Period
  onChange(value: Period): void
  /** The last day that can be chosen; today when left out. */
  latest?: Date
  /** No limit of 90 days, and the start may lie after the end. */
  free?: boolean
  /** Hides the line that tells the period, while its results load. */
  quiet?: boolean
  disabled?: boolean
  /** The end can only be chosen after the start. */
  startFirst?: boolean
  /** Stands at the end of the row. */
  children?: ReactNode
}

/** Two days between which a report is drawn. */
export function DateRangeBar(props: Props) {
  const { value, onChange, latest, free, quiet, startFirst, children } = props
  const [open, setOpen] = useState<'start' | 'end'>()
  const [today, setToday] = useState(() => new Date())
  const last = latest ?? today
  const { start, end } = value
  const close = (picked?: Date) => {
    setOpen(undefined)
    if (picked && open) onChange({ ...value, [open]: picked })
  }
  const wrong = !free && start && end && !isValidDatePeriod(start, end)
  const day = (which: 'start' | 'end') => {
    const disabled = props.disabled || (which === 'end' && startFirst && !start)
    const date = value[which]
    const words = date ? format(date, 'dd MMM yyyy') : which === 'start' ? 'Start Date' : 'End Date'
    return (
      <Touchable
        style={[styles.day, disabled && styles.disabled]}
        onPress={() => {
          // The page may have been open since yesterday.
          setToday(new Date())
          setOpen(which)
        }}
        disabled={disabled}
        accessibilityLabel={`${which === 'start' ? 'From' : 'To'} ${words}`}
      >
        <Icon name="calendar-outline" size={18} color={colors.soft} />
        <Text style={styles.date}>{words}</Text>
      </Touchable>
    )
  }
  return (
    <View style={styles.bar}>
      <View style={styles.days}>
        {day('start')}
        <Text style={text.small}>to</Text>
        {day('end')}
        {children}
      </View>
      {wrong ? (
        <Problem>{periodTooLong}</Problem>
      ) : (
        !quiet &&
        start &&
        end && (
          <Text style={text.small}>
            {periodCaption(value).map(({ text: words, strong }) => (
              <Text key={words} style={strong && styles.strong}>
                {words}
              </Text>
            ))}
          </Text>
        )
      )}
      <DateTimeSheet
        visible={!!open}
        mode="date"
        title={open === 'end' ? 'To' : 'From'}
        value={(open && value[open]) ?? last}
        earliest={open === 'end' && !free ? (start ?? last) : undefined}
        latest={open === 'start' && !free && end && end < last ? end : last}
        onClose={close}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { ...inColumn, gap: space.s, padding: space.l },
  days: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  day: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    minHeight: touch,
    paddingHorizontal: space.s,
    paddingVertical: space.xs,
    borderWidth: 1,
    borderColor: colors.edge,
    borderRadius: radius.m,
  },
  disabled: { opacity: 0.5 },
  date: { fontSize: 15, color: colors.ink },
  strong: { fontWeight: 'bold', color: colors.ink },
})
