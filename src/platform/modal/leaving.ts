import { os } from '@/platform/os'

/** The dialogs that are open, those of them that are still on their way in, and those that are on their way out. */
export const open = new Set<object>()
export const coming = new Set<object>()
export const leaving = new Set<object>()

const pause = (ms: number) => new Promise<void>((done) => setTimeout(done, ms))

let beneath: readonly object[] = []
/**
 * Whether something of the system may lie over a dialog. Told to go then, the dialog would take only that away, and stay
 * on the screen without anybody to close it.
 */
export const liesBeneath = () => beneath.some((dialog) => open.has(dialog))
/** Nobody tells when the system's page has gone, but only then can a dialog be touched. */
export const isTouched = () => void (beneath = [])

/** What iOS itself opens over a page, such as a picker, would go together with a dialog that is just closing. */
export async function dialogsHaveGone(): Promise<void> {
  if (os !== 'ios') return
  // One that has been told to close a moment ago still looks open.
  do await pause(50)
  while (leaving.size)
  beneath = [...open]
}

/** Told to go while it still comes, a dialog could stay on the screen. */
export async function dialogsHaveCome(): Promise<void> {
  let looks = 0
  do await pause(50)
  while (coming.size && ++looks < 20)
}

let picker: Promise<void> | undefined
/** Apple's picker while it is on its way out: it has answered by then, and nobody tells when it has gone. */
export const leavingPicker = () => picker
export function pickerHasGone(): Promise<void> {
  if (os !== 'ios') return Promise.resolve()
  return (picker = pause(600).then(() => {
    picker = undefined
    beneath = []
  }))
}
