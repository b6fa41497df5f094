/*
 * Puts a configuration into the session without waiting for its copy in storage, whose failure is
 * ignored.
 */
import type { EnterpriseWebConfigRecord } from '@/records/enterprise'
import { setEnterprise } from './session'
import { storage } from '@/core/kept/storage'

export function applyConfiguration(configuration: EnterpriseWebConfigRecord) {
  void storage.set('enterprise', configuration).catch(() => undefined)
  setEnterprise(configuration)
}
