/** What is wrong with the day and the time at which an assessment is to open; both are the device's own. */
export function wrongSchedule(day: string, time: string, now = new Date()): string {
  if (!day) return 'Select a date to make assessment public'
  if (!time) return 'Select a time to make assessment public'
  return new Date(`${day}T${time}:00`) < now ? 'Select a time after current time' : ''
}
