import { StyleSheet, View } from 'react-native'
import { acceptNotificationApi, rejectNotificationApi } from '@/api/notifications'
import type { Id } from '@/records/common'
import { useAsk } from '@/ui/ask'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { space } from '@/ui/design'

/** The answer of a tutor who is asked to stand in. */
export function Answer({ id }: { id: Id }) {
  const ask = useAsk()
  const acceptance = useAction(() => acceptNotificationApi(id))
  const rejection = useAction(() => rejectNotificationApi(id))

  async function acceptNotification() {
    const question = 'Are you sure you want to accept this request?'
    if (await ask({ title: 'Alert', text: question, yes: 'Accept', no: 'Cancel' })) acceptance.start()
  }
  async function rejectNotification() {
    const question = 'Are you sure you want to reject this request?'
    if (await ask({ title: 'Alert', text: question, yes: 'Reject', no: 'Cancel' })) rejection.start()
  }
  return (
    <View style={styles.buttons}>
      <Button
        title="No"
        kind="refuse"
        small
        busy={rejection.busy}
        disabled={acceptance.busy}
        onPress={() => void rejectNotification()}
      />
      <Button
        title="Yes"
        kind="outline"
        small
        busy={acceptance.busy}
        disabled={rejection.busy}
        onPress={() => void acceptNotification()}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: space.s, paddingTop: space.xs },
})
