import type { LiveClassReportRecord } from '@/records/liveClass'

export type Attendant = NonNullable<LiveClassReportRecord['participants']>[number]

/** Whoever comes back after a lost connection is told of again: each person counts once. */
export function attendants({ participants = [] }: LiveClassReportRecord): Attendant[] {
  const seen = new Set<string>()
  return participants.filter(({ participantID }) => {
    const isNew = !seen.has(String(participantID))
    seen.add(String(participantID))
    return isNew
  })
}
