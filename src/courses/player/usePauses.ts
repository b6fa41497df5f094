import { useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent } from 'react'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'

/** A player stops when another page covers its own, and when anybody asks all players to. */
export function usePauses(pause: () => void) {
  const navigation = useNavigation()
  const onPause = useEffectEvent(pause)
  useObservable(observables.getPlayerScreenChangeStateObservable, pause)
  useEffect(() => navigation.addListener('blur', () => onPause()), [navigation])
}
