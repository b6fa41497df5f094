/**
 * Writes a number of bytes in the largest unit of 1024 steps that it fills.
 */
const units = ['Bytes', 'KB', 'MB', 'GB', 'TB', 'PB', 'EB', 'ZB', 'YB']

/** "1.5 KB" */
export function formatBytes(size: number): string {
  if (!size) return '0 Bytes'
  const unit = Math.floor(Math.log(size) / Math.log(1024))
  // Number drops the zeros that toFixed leaves: 1536 / 1024 is "1.50" and shows as 1.5.
  return `${Number((size / 1024 ** unit).toFixed(2))} ${units[unit]}`
}
