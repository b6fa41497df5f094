/** What a report counts, as requests and routes tell it. */
export const CountedBy = { DAYS: 0, SESSION_WISE: 1 } as const
export type Counted = (typeof CountedBy)[keyof typeof CountedBy]
