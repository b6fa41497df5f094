import { subject } from '@/core/hubs/hub'

export interface Toast {
  message: string
  top: boolean
}

const toasts = subject<Toast>(false)
export const getToasts = () => toasts.source

/** A short message at the bottom of the screen, or at its top. */
export const showToast = (message: string, top = false) => toasts.publish({ message, top })
