import { useSyncExternalStore } from 'react'
import { steadyNow } from '@/core/common/clock'
import { getSuccesses, getToasts, type Toast } from '@/core/common/toast'

const readIn = (message: string) => Math.min(8000, 2500 + message.length * 40)
/** While others wait, each stays just long enough to be read. */
const readFast = (message: string) => Math.min(4000, 1000 + message.length * 40)

let waiting: readonly Toast[] = []
let shownAt = 0
let end: ReturnType<typeof setTimeout> | undefined
const listeners = new Set<() => void>()

function set(next: readonly Toast[]) {
  const [toast, ...others] = next
  if (toast !== waiting[0]) shownAt = steadyNow()
  waiting = next
  clearTimeout(end)
  if (toast) {
    const time = (others.length ? readFast : readIn)(toast.message)
    end = setTimeout(() => set(waiting.slice(1)), Math.max(0, shownAt + time - steadyNow()))
  }
  listeners.forEach((changed) => changed())
}

getToasts().subscribe((toast) => {
  const isSame = ({ message, top }: Toast) => message === toast.message && top === toast.top
  // Said again, it stays for as long once more.
  set(waiting.some(isSame) ? waiting.map((one) => (isSame(one) ? { ...toast } : one)) : [...waiting, toast])
})
getSuccesses().subscribe((before) => set(waiting.filter(({ failure }) => !failure || failure > before)))

const subscribe = (changed: () => void) => {
  listeners.add(changed)
  return () => void listeners.delete(changed)
}

/** The toast to be seen now; it stays its time, also when the dialog under it closes. */
export const useToast = () => useSyncExternalStore(subscribe, () => waiting[0])
export const isSaying = () => waiting.length > 0
