import { useIsFocused } from '@react-navigation/native'
import { UploadProgress } from '@/ui/files/UploadProgress'
import type { useOpenFile } from '@/ui/files/useOpenFile'

/** Covers the page that waits for a file to open it, but no other. */
export function OpeningWindow(file: Pick<ReturnType<typeof useOpenFile>, 'percent' | 'cancel'>) {
  return file.percent === undefined ? null : <Window percent={file.percent} cancel={file.cancel} />
}

function Window(file: { percent: number; cancel(): void }) {
  return <UploadProgress upload={{ ...file, running: useIsFocused() }} title="Loading..." />
}
