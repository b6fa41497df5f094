import { pickFolder } from '@/platform/folder'
import type { StorageSettingsRecord } from '@/records/enterprise'
import { storage } from './storage'

let held: StorageSettingsRecord | undefined
let asking: Promise<StorageSettingsRecord> | undefined

/** Keeps where saved files go on Android, and whether the user is asked each time. */
export function setStorageSettings(location: string, askWhereToSave: boolean): StorageSettingsRecord {
  held = { location, askWhereToSave }
  void storage.set('storageSettings', held).catch(() => undefined)
  return held
}

async function find(): Promise<StorageSettingsRecord> {
  const stored = await storage.get('storageSettings')
  held ??= stored
  return held ?? setStorageSettings(await pickFolder(), false)
}

/** The settings; the first time the user chooses a folder. Rejects when none is chosen. */
export async function getStorageSettings(): Promise<StorageSettingsRecord> {
  if (held) return held
  // Two files saved at once must not open two pickers.
  asking ??= find().finally(() => (asking = undefined))
  return asking
}
