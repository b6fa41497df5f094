import { urlInfoApi } from '@/api/account'
import { isRefusal } from '@/core/services/failure'
import { useLoad } from '@/ui/data/useLoad'
import { useSettledText } from '@/ui/data/useSettledText'
import { storedVideoId, videoIdOf } from './videoLinks'

export interface FoundVideo {
  /** None for a stored link that names no video. */
  id: string | undefined
  link: string
  title: string
  description: string
  thumbnail: string
}

/** Finds out about the video that a typed link names; a link that is `stored` already may have an older form. */
export function useLinkedVideo(
  typed: string,
  stored?: { title?: string; description?: string; thumbnail?: string },
) {
  const settled = useSettledText(typed)
  // Nobody types a stored one.
  const link = stored ? typed : settled
  const id = stored ? storedVideoId(link) : videoIdOf(link)
  const load = useLoad(['urlInfo', link], () => urlInfoApi({ url: link }), {
    when: !!id,
    // It holds for this link; a fault of the service doesn't.
    final: isRefusal,
  })
  const { title, description, image } = load.data ?? {}
  const isTriedAgain = !!load.failed?.status && !isRefusal(load.failed)
  const isWaiting = typed !== link || load.loading || isTriedAgain
  // The site may have lost a video whose texts can still be edited; a new one needs all that the site says.
  const found: FoundVideo | undefined = stored
    ? {
        id,
        link,
        title: stored.title ?? '',
        description: stored.description ?? '',
        thumbnail: stored.thumbnail ?? image ?? '',
      }
    : id && title && description && image && !isWaiting
      ? { id, link, title, description, thumbnail: image }
      : undefined
  return { found, isWaiting }
}
