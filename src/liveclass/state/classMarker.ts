import { storage } from '@/core/kept/storage'

const text = () => Math.random().toString(36).slice(2)
export const newMarker = () => text() + text()

/**
 * Tells the others in a class that the same user is back, also after the app was closed. It opens nothing, and goes
 * with the session.
 */
export async function classMarker(): Promise<string> {
  const held = await storage.get('classMarker')
  if (held) return held
  const fresh = newMarker()
  await storage.set('classMarker', fresh).catch(() => undefined)
  return fresh
}
