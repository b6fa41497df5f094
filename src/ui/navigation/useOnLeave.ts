import { useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent } from 'react'

/** Runs when another page covers this one. */
export function useOnLeave(leave: () => void) {
  const navigation = useNavigation()
  const onLeave = useEffectEvent(leave)
  useEffect(() => navigation.addListener('blur', () => onLeave()), [navigation])
}
