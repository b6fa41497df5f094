/*
 * Offers Yes and No for a request until an answer is known, then shows that answer as a word. A
 * press asks for confirmation and starts the request; once that is saved, `give` records the
 * answer in the module's map and in the state. The map outlives the row, so a row that is mounted
 * again starts out answered.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { acceptNotificationApi, rejectNotificationApi } from '@/api/notifications'
import { NotificationStatusType } from '@/core/common/enums'
import { onNewUser } from '@/core/user/session'
import type { Id } from '@/records/common'
import { useAsk } from '@/ui/ask'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { space, text } from '@/ui/design'
import { useAnnounced } from '@/ui/useAnnounced'

type Given = 'Accepted' | 'Rejected'

/** By the notification's id. Its own `status` may be 0 before anybody has answered, too. */
const answers = new Map<string, Given>()
// Without this, the next user in the same run of the app would find the answers of the one before.
onNewUser(() => answers.clear())

/** The answer of a tutor who is asked to stand in. */
export function Answer({ id, status }: { id: Id; status?: number }) {
  const ask = useAsk()
  const [answered, setAnswered] = useState(answers.get(String(id)))
  // The status at mounting is kept only for comparison. With 0 at first and 0 later nothing is
  // known; going from undefined to 0 counts as an answer.
  const [first] = useState(status)
  // Given on another device, or here without hearing of it.
  const isKnown = status !== first && typeof status === 'number'
  const told = status === NotificationStatusType.ACCEPTED ? 'Accepted' : 'Rejected'
  // An answer given here wins over the status from the record, which may lag behind.
  const given = answered ?? (isKnown ? told : undefined)
  const give = (answer: Given) => {
    answers.set(String(id), answer)
    setAnswered(answer)
  }
  // The answer is recorded in `saved` and not on the press, so the buttons stay until the request
  // has gone through. While one request is busy, the other button is disabled.
  const acceptance = useAction(() => acceptNotificationApi(id), { saved: () => give('Accepted') })
  const rejection = useAction(() => rejectNotificationApi(id), { saved: () => give('Rejected') })
  useAnnounced(given)

  async function acceptNotification() {
    const question = 'Are you sure you want to accept this request?'
    if (await ask({ title: 'Alert', text: question, yes: 'Accept', no: 'Cancel' })) acceptance.start()
  }
  async function rejectNotification() {
    const question = 'Are you sure you want to reject this request?'
    if (await ask({ title: 'Alert', text: question, yes: 'Reject', no: 'Cancel' })) rejection.start()
  }
  if (given) return <Text style={styles.given}>{given}</Text>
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
  given: { ...text.small, paddingTop: space.xs, textAlign: 'right', fontWeight: '600' },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: space.s, paddingTop: space.xs },
})
