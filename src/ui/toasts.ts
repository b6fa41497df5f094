import { useSyncExternalStore } from 'react'
import { getToasts, type Toast } from '@/core/common/toast'

const shownFor = (message: string) => Math.min(8000, 2500 + message.length * 40)

let toast: Toast | undefined
let end: ReturnType<typeof setTimeout> | undefined
const listeners = new Set<() => void>()

function show(next: Toast | undefined) {
  clearTimeout(end)
  toast = next
  if (next) end = setTimeout(() => show(undefined), shownFor(next.message))
  listeners.forEach((changed) => changed())
}

getToasts().subscribe(show)

const subscribe = (changed: () => void) => {
  listeners.add(changed)
  return () => void listeners.delete(changed)
}

/** The toast to be seen now; it stays its time, also when the dialog under it closes. */
export const useToast = () => useSyncExternalStore(subscribe, () => toast)
