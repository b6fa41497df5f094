import { os } from '@/platform/os'

/** The dialogs that are on their way out. */
export const leaving = new Set<object>()

const pause = () => new Promise((done) => setTimeout(done, 50))

/** What iOS itself opens over a page, such as a picker, would go together with a dialog that is just closing. */
export async function dialogsHaveGone(): Promise<void> {
  if (os !== 'ios') return
  // One that has been told to close a moment ago still looks open.
  do await pause()
  while (leaving.size)
}
