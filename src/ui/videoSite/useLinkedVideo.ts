import { urlInfoApi } from '@/api/account'
import { isOffline } from '@/core/services/failure'
import { useLoad } from '@/ui/data/useLoad'
import { useSettledText } from '@/ui/data/useSettledText'
import { storedVideoId, videoIdOf } from './videoLinks'

/** Finds out about the video that a typed link names; a link that is stored already may have an older form. */
export function useLinkedVideo(typed: string, isStored = false) {
  const link = useSettledText(typed)
  const id = isStored ? storedVideoId(link) : videoIdOf(link)
  const load = useLoad(['urlInfo', link], () => urlInfoApi({ url: link }), {
    when: !!id,
    // A refusal holds for this link; a lost connection doesn't.
    final: (failure) => !isOffline(failure),
  })
  const { title, description, image } = load.data ?? {}
  return {
    link,
    id,
    /** What the site says of it: a video without all of this can't be taken. */
    about: title && description && image ? { title, description, thumbnail: image } : undefined,
    isWaiting: typed !== link || load.loading,
  }
}
