import { useNavigation } from '@react-navigation/native'
import { fetchFile, isHere, stopFetching, useDeviceFile } from '@/core/kept/deviceFiles'
import { safeFileName } from '@/core/kept/safeFileName'
import { failureText } from '@/core/services/failure'
import { showFailure, showToast } from '@/core/common/toast'
import { files } from '@/platform/files'
import { getFileIDFromUrl } from './fileIds'
import { openInApp, openOnDevice, type OpenedFile } from './openFile'

export interface Opening {
  /** Where the device keeps it. Without a place it is fetched each time, to where the system may clean up. */
  place?: string
  /** From the device alone: also what the app could show from afar is kept first. */
  fromDevice?: boolean
  /** Runs before a download; false ends it. */
  prepare?(): Promise<boolean>
  /** What the user reads when it can't be fetched. */
  failed?(error: unknown): string
}

/** What has just arrived is seen to be there before something covers it; a window needs as long to fade out. */
const settled = 800

const isRemote = (uri: string) => /^https?:/i.test(uri)

/** Nobody needs it again: two files of one name lie apart. */
const passingPlace = ({ uri, title }: OpenedFile) =>
  `${files.cacheFolder()}/${safeFileName(getFileIDFromUrl(uri))}/${safeFileName(title)}`

/**
 * Opens a file by its type: in the page for it, else in another app, after a download where that is needed. Meanwhile
 * `percent` is set. Only the page that asked is covered: whoever has gone on reads that the file is there.
 */
export function useOpenFile(file: OpenedFile, opening: Opening = {}) {
  const { place, fromDevice, prepare, failed = failureText } = opening
  const navigation = useNavigation()
  const path = place ?? passingPlace(file)
  const { state, percent } = useDeviceFile(path)
  const isComing = state === 'coming'

  const show = async () => {
    const local = { ...file, uri: path }
    if (!(await openInApp(local))) await openOnDevice(local)
  }
  async function open() {
    if (isComing) return
    const isThere = !!place && (await isHere(place))
    if (isThere) return show()
    if (!fromDevice && (await openInApp(file))) return
    if (!isRemote(file.uri)) return openOnDevice(file)
    if (prepare && !(await prepare())) return
    const arrived = await fetchFile({ url: file.uri, target: path }).catch((error: unknown) =>
      showFailure(failed(error)),
    )
    if (!arrived) return
    await new Promise((done) => setTimeout(done, settled))
    if (navigation.isFocused()) await show()
    else showToast(`${file.title} downloaded!`)
  }
  return {
    isHere: state === 'here',
    /** False also before anybody has looked. */
    isAbsent: state === 'absent',
    isComing,
    percent: isComing ? percent : undefined,
    open: () => void open(),
    cancel: () => stopFetching(path),
  }
}
