import { useEffect, useState } from 'react'
import { files } from '@/platform/files'

/** What an image or a player can load, for a file that may lie on the device; none until that is known. */
export function useFileAddress(file: string | undefined): string | undefined {
  const [found, setFound] = useState<{ file: string; address: string }>()
  const isStored = file?.startsWith('/')
  useEffect(() => {
    if (!file || !isStored) return
    let current = true
    files.address(file).then(
      (address) => current && setFound({ file, address }),
      () => undefined,
    )
    return () => {
      current = false
    }
  }, [file, isStored])
  if (!isStored) return file
  return found?.file === file ? found?.address : undefined
}
