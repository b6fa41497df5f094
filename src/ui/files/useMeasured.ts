import { useEffect, useState } from 'react'
import type { PickedFileRecord } from '@/records/common'
import { measureMedia } from './measureMedia'

interface Measured {
  duration?: number
  thumbnail?: string
  /** It is known now what can be found out. */
  isMeasured?: boolean
}

/** The length and the still picture of a picked file, once they are known. */
export function useMeasured(file: PickedFileRecord | undefined): Measured {
  const [measured, setMeasured] = useState<Measured & { file: PickedFileRecord }>()
  useEffect(() => {
    if (!file) return
    let current = true
    void measureMedia(file).then(({ duration, thumbnail }) => {
      if (current)
        setMeasured({
          file,
          duration: duration === undefined ? undefined : Number(duration),
          thumbnail,
          isMeasured: true,
        })
    })
    return () => {
      current = false
    }
  }, [file])
  return measured && measured.file === file ? measured : {}
}
