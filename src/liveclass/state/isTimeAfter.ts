const seconds = (time: Date) => Math.floor(time.getTime() / 1000)

/** Whether b is later than a, to the second. */
export const isTimeAfter = (a: Date, b: Date): boolean => seconds(b) > seconds(a)
