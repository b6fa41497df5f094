import type { Ref } from 'react'
import type { Admission } from '@/records/admission'

/** A step of the admission checks itself and hands on what it holds; null after it has said what is wrong. */
export interface StepHandle {
  handOn(): Promise<Admission | null>
}

export interface StepProps {
  admission: Admission
  ref: Ref<StepHandle>
}
