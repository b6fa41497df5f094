import { useState } from 'react'

/** An address that differs only behind its "?" names the same picture. */
export const pictureKey = (address?: string) => address?.split('?')[0]

/** Records come with newly signed addresses: a picture that is shown is not loaded again for one. */
export function useKeptPicture(newest?: string) {
  const [shown, show] = useState(newest)
  if (pictureKey(shown) !== pictureKey(newest)) show(newest)
  return shown
}
