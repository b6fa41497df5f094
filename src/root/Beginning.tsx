import { useConnection } from '@/core/services/connection'
import { Button } from '@/ui/Button'
import { notAClient } from './loads'
import { startAgain } from './startup'
import { useRoot } from './state'
import { Waiting } from './Waiting'

/** Stands until the institution's configuration is there. One that refuses the app may know it a minute later. */
export function Beginning() {
  const { refused } = useRoot()
  const isOffline = useConnection() === 'none'
  if (!refused) return <Waiting text={isOffline ? 'No Internet Connection' : 'Please wait...'} />
  return (
    <Waiting text={notAClient} isOver>
      <Button kind="outline" title="Try again" onPress={startAgain} />
    </Waiting>
  )
}
