import { assessmentFunctions } from '@/core/common/assessmentFunctions'
import { useObservable } from '@/core/hubs/hub'
import type { Id } from '@/records/common'
import { playOnly } from './playOnly'
import { useMedia } from './useMedia'

export interface AudioBarProps {
  fileName: string
  /** A service address or a file of the device. */
  fileSource: string
  /** Of the question, option or attachment: bars with the same id play side by side. */
  id: Id
}

/** What the inline audio bars have in common. */
export function useAudioBar({ fileSource, id }: Omit<AudioBarProps, 'fileName'>) {
  const media = useMedia({ uri: fileSource, autoplay: false })
  useObservable(assessmentFunctions.getfileSelectedObservable, (paused) => {
    media.setPaused(paused)
    media.showStart()
  })
  const press = () => {
    playOnly({ id, stop: () => media.setPaused(true) })
    media.toggle()
  }
  return { media, press }
}
