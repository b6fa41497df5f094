/*
 * Calls back for realtime changes that match a file upload by home, folder, title and author, and
 * returns the function that ends the subscription.
 */
import { sameId } from '@/core/common/ids'
import { ResourceType } from '@/core/common/enums'
import { auth } from '@/core/user/session'
import type { Id } from '@/records/common'
import type { UserRecord } from '@/records/user'
import type { ResourceRecord } from '@/records/work'
import { changesOf, type Home } from '@/resources/home'

/** Hears of a file that the user has just added to a folder. */
export const listenToUpload =
  (home: Home, title: string, folderId: Id | null = null) =>
  (heard: (resource: ResourceRecord) => void) => {
    // Folders are compared as strings, with a missing one as null: 3 matches '3', and undefined
    // matches null at the top level.
    const subscription = changesOf(home)().subscribe(({ resource, delete: gone, channelID, courseID }) => {
      const author = (resource.user as UserRecord | null | undefined)?.id
      if (
        !gone &&
        resource.type === ResourceType.FILE &&
        resource.title === title &&
        sameId(home.fromCourse ? courseID : channelID, home.id) &&
        String(resource.groupID ?? null) === String(folderId) &&
        sameId(author, auth.id)
      )
        heard(resource)
    })
    // Matches keep being reported until the caller runs this.
    return () => subscription.unsubscribe()
  }
