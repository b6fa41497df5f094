import type { PushData, PushKind } from '@/records/push'

/** What a table with an entry for each kind of push says of this one; nothing of a kind that is unknown. */
export const ofPush = <T>(table: Record<PushKind, T>, { type }: PushData): T | undefined =>
  type !== undefined && Object.hasOwn(table, type) ? table[type as PushKind] : undefined
