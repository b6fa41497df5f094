/** How long a class took, as reports word it; `seconds` that don't fill a minute are left out. */
export function durationText(seconds = 0): string {
  const hours = Math.floor(seconds / 3600)
  const minutes = Math.floor((seconds % 3600) / 60)
  if (!hours) return minutes ? (minutes === 1 ? '1 min' : `${minutes} mins `) : `${Math.floor(seconds)} sec`
  const unit = hours === 1 ? 'hr' : 'hrs'
  if (minutes) return `${hours} ${unit} ${minutes} mins`
  return hours === 1 ? '1 hr' : `${hours}hrs`
}
