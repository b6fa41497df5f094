import { useEffect, useState } from 'react'
import type { PickedFileRecord } from '@/records/common'
import { measureMedia } from './measureMedia'

/** The length and the still picture of a picked file, once they are known. */
export function useMeasured(file: PickedFileRecord | undefined): { duration?: number; thumbnail?: string } {
  const [measured, setMeasured] = useState<{
    file: PickedFileRecord
    duration?: number
    thumbnail?: string
  }>()
  useEffect(() => {
    if (!file) return
    let current = true
    void measureMedia(file).then(({ duration, thumbnail }) => {
      if (current)
        setMeasured({ file, duration: duration === undefined ? undefined : Number(duration), thumbnail })
    })
    return () => {
      current = false
    }
  }, [file])
  return measured && measured.file === file ? measured : {}
}
