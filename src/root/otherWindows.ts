import { sameId } from '@/core/common/ids'
import { storage } from '@/core/kept/storage'
import { auth, restoreAuth, setParentData } from '@/core/user/session'
import { onOtherWindow, startAnew } from '@/platform/store/otherWindows'

/** Windows of one browser share the sign-in: whoever signs out or in elsewhere does so here, too. */
export const followOtherWindows = () =>
  onOtherWindow(async (key) => {
    // A renewal ends the parent's former token.
    if (key === 'parentData') setParentData(await storage.get('parentData'))
    if (key !== 'auth') return
    const stored = await storage.get('auth')
    if (stored && sameId(stored.id, auth.id)) restoreAuth(stored)
    else if (stored || auth.id !== undefined) startAnew()
  })
