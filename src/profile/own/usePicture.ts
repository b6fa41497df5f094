import { useRef } from 'react'
import {
  removeCoverPhotoApi,
  removeProfilePhotoApi,
  updateCoverphotoApi,
  updateProfilePicApi,
} from '@/api/profilePictures'
import { changeUser, user, useSession } from '@/core/user/session'
import type { FileRefRecord } from '@/records/common'
import { useAction } from '@/ui/data/useAction'
import { pictureForm } from '@/ui/files/pictureForm'

const kinds = {
  profilePic: {
    part: 'profilePic',
    crop: { width: 800, height: 800 },
    send: updateProfilePicApi,
    remove: removeProfilePhotoApi,
  },
  coverPhoto: {
    part: 'coverPhoto',
    crop: { width: 1359, height: 300 },
    send: updateCoverphotoApi,
    remove: removeCoverPhotoApi,
  },
} as const
type Kind = keyof typeof kinds

const put = (kind: Kind, picture: FileRefRecord | undefined) =>
  changeUser((old) => ({
    ...old,
    [kind]: picture,
    ...(kind === 'coverPhoto' && picture ? { coverPhotoType: 0 } : {}),
  }))

/** A picture of the signed-in user: chosen anew or taken away. `onPicked` runs once it is clear which. */
export function usePicture(kind: Kind, onPicked: () => void) {
  const { part, crop, send, remove } = kinds[kind]
  const picture = useSession(() => user[kind])
  const removing = useRef<Promise<unknown>>(undefined)
  const change = useAction(
    async () => {
      const form = await pictureForm(crop, part, onPicked)
      // A removal that is still under way would take the new one.
      await removing.current?.catch(() => undefined)
      return form && send(form)
    },
    { saved: (stored) => stored && put(kind, stored) },
  )
  // It goes at once, and comes back when the server keeps it.
  const removal = useAction((_old: FileRefRecord | undefined) => (removing.current = remove()), {
    undo: (_error, old) => put(kind, old),
  })
  return {
    picture,
    busy: change.busy || removal.busy,
    choose: () => change.start(),
    remove() {
      onPicked()
      removal.start(picture)
      put(kind, undefined)
    },
  }
}
