import type { UserRecord } from '@/records/user'

/** A parent's own account, then the children's; a child that comes twice counts once, with its newest record. */
export function accountsOf(parent: UserRecord): UserRecord[] {
  const accounts = new Map<string, UserRecord>()
  for (const account of [parent, ...(parent.children ?? [])]) accounts.set(String(account.id), account)
  return [...accounts.values()]
}
