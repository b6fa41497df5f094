/*
 * Puts a plain Map behind `blobFiles`. Tests can reach into `held` to plant or delete bytes by
 * path.
 */
import { blobFiles } from './blobFiles'

export const held = new Map<string, Blob>()

/** Files in memory, for tests: `jest.mock('@/platform/files', () => require('@/platform/files/fake'))`. */
export const files = blobFiles({
  get: async (path) => held.get(path),
  put: async (path, blob) => void held.set(path, blob),
  remove: async (path) => void held.delete(path),
  async removeBelow(folder) {
    for (const path of held.keys()) if (path.startsWith(folder)) held.delete(path)
  },
})
