import { useState } from 'react'
import type { FileRefRecord } from '@/records/common'
import { getFileIDFromUrl } from './fileIds'

/** The same file comes under a new address with every reply: the picture on the screen can stay. */
export function useSteadyFile<F extends Partial<FileRefRecord>>(file: F | undefined): F | undefined {
  const [held, hold] = useState(file)
  if (getFileIDFromUrl(held?.originalFile) !== getFileIDFromUrl(file?.originalFile)) hold(file)
  return held
}
