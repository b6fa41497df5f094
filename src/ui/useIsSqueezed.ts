import { useEffect, useState } from 'react'
import { listenToKeyboard } from '@/platform/keyboard'

/** Below this, what stands above a text field would leave no room for what one answers to. */
const enough = 480

/** Whether the keyboard leaves only a low strip of the screen, as on small phones and on those that lie on their side. */
export function useIsSqueezed(): boolean {
  const [isSqueezed, setSqueezed] = useState(false)
  useEffect(() => listenToKeyboard((top) => setSqueezed(top !== undefined && top < enough)), [])
  return isSqueezed
}
