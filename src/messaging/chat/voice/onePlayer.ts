import { sameId } from '@/core/common/ids'
import type { Id } from '@/records/common'

interface Player {
  /** The message: the same one may play in its row and in a quote. */
  id: Id
  stop(): void
}

let playing: Player | undefined

/** Stops whatever other message is playing. */
export function playOnly(player: Player) {
  if (!sameId(playing?.id, player.id)) playing?.stop()
  playing = player
}
