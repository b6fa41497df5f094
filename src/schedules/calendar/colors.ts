import { colors } from '@/ui/design'

/** What a colour says in the calendar. */
export const signColors = {
  border: '#f5f5f5',
  holiday: colors.danger,
  events: '#faecc6',
  /** In the year, where days are only numbers. */
  eventNumber: '#1f5fd0',
  classes: '#f4a261',
  missedClasses: colors.danger,
} as const
