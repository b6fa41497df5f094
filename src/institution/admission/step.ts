import type { Ref } from 'react'
import type { Admission } from '@/records/admission'

/** A step of the admission checks itself and hands on what it holds; null after it has said what is wrong. */
export interface StepHandle {
  handOn(): Promise<Admission | null>
}

export interface StepProps {
  admission: Admission
  /** Brings the part of the plan into sight in which something is wrong; `plan` is where it begins in its step. */
  reveal(section: string, plan: number): void
  ref: Ref<StepHandle>
}
