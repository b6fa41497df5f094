import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { useOnLeave } from '@/ui/navigation/useOnLeave'

/** A player stops when another page covers its own, and when anybody asks all players to. */
export function usePauses(pause: () => void) {
  useObservable(observables.getPlayerScreenChangeStateObservable, pause)
  useOnLeave(pause)
}
