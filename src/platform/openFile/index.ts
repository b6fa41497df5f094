import blobUtil from 'react-native-blob-util'
import { files } from '@/platform/files'
import { pathOf } from '@/platform/files/paths'
import { fileKind } from '@/platform/mimeTypes'
import { os } from '@/platform/os'

const noApp = (error: unknown) => {
  const { code, message } = error as { code?: string; message?: string }
  return code === 'ENOAPP' || message === 'document is not supported'
}

/** Hands a file to another app; false when none knows its type. */
export async function openElsewhere(file: string, ending: string, _name?: string): Promise<boolean> {
  const kind = fileKind(ending)
  let path = pathOf(file)
  try {
    if (os === 'android') await blobUtil.android.actionViewIntent(path, kind?.type ?? '*/*')
    else {
      // Apple's systems tell a file's type by its name.
      if (kind && !path.toLowerCase().endsWith(`.${kind.ending}`)) {
        const copy = `${files.cacheFolder()}/document.${kind.ending}`
        await files.copy(path, copy)
        path = copy
      }
      await blobUtil.ios.openDocument(path)
    }
    return true
  } catch (error) {
    if (noApp(error)) return false
    throw error
  }
}
