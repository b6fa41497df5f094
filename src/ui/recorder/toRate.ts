/** Fewer samples a second, each the mean of those that it stands for: some phones record only at their own rate. */
export function toRate(samples: Int16Array, from: number, to: number): Int16Array {
  if (from <= to) return samples
  const step = from / to
  const mean = (_: unknown, at: number) => {
    const part = samples.subarray(Math.floor(at * step), Math.floor((at + 1) * step))
    return part.reduce((sum, sample) => sum + sample, 0) / part.length
  }
  return Int16Array.from({ length: Math.floor(samples.length / step) }, mean)
}
