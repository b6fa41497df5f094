import { files } from '@/platform/files'
import { measure } from '@/platform/measure'
import type { PickedFileRecord } from '@/records/common'

const measured = new WeakMap<PickedFileRecord, Promise<PickedFileRecord>>()

async function run(file: PickedFileRecord): Promise<PickedFileRecord> {
  const isVideo = file.type.includes('video')
  if (!isVideo && !file.type.includes('audio')) return file
  try {
    const { duration, still } = await measure(await files.address(file.fileCopyUri ?? file.uri), isVideo)
    if (Number.isFinite(duration)) file.duration = Math.round(duration)
    if (still) file.thumbnail = still
  } catch {
    // The services find out themselves what this device can't play.
  }
  return file
}

/**
 * Writes the length in whole seconds of a picked video or audio file into its record, and a still picture of a
 * video; once for each record. A form waits for it before it sends the file.
 */
export function measureMedia(file: PickedFileRecord): Promise<PickedFileRecord> {
  const running = measured.get(file) ?? run(file)
  measured.set(file, running)
  return running
}
