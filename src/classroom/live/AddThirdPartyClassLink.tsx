/*
 * Shows a sheet with one field for a classroom's outside address and saves what is entered.
 * Continue and the keyboard's next key run the same steps: trim, refuse an empty text, close
 * without a request if nothing changed, otherwise complete the address and send it. The change is
 * then told to the other pages through tellClassroom, and the sheet closes by way of its owner.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { addLiveClassUrlApi } from '@/api/liveClass'
import type { ClassroomRecord } from '@/records/classroom'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { space } from '@/ui/design'
import { FormField } from '@/ui/FormField'
import { Sheet } from '@/ui/Sheet'
import { tellClassroom } from './tellClassroom'

interface Props {
  visible: boolean
  onRequestClose(): void
  /** What the field begins with. */
  liveClassUrl: string
  classroom: ClassroomRecord
}

/** Asks for the address at which a classroom meets outside the app. */
export function AddThirdPartyClassLink({ visible, onRequestClose, liveClassUrl, classroom }: Props) {
  // Undefined means untouched, which differs from an emptied field: the empty string is kept by
  // the ?? below, so clearing the field doesn't bring the old address back.
  const [edited, setTyped] = useState<string>()
  // Until it is edited, it follows what a colleague saves meanwhile.
  const typed = edited ?? liveClassUrl
  const [message, setMessage] = useState('')
  const save = useAction((url: string) => addLiveClassUrlApi(classroom.id, { url }), {
    saved: (_reply, url) => tellClassroom(classroom, { liveClassUrl: url }),
    done: onRequestClose,
  })
  const addLiveClassroomLink = () => {
    const text = typed.trim()
    if (!text) return setMessage('Enter a valid url')
    if (text === classroom.liveClassUrl) return onRequestClose()
    save.start(/^https?:\/\//i.test(text) ? text : `https://${text}`)
  }
  return (
    <Sheet
      visible={visible}
      title={`${typed ? 'Update' : 'Add'} Live Class URL`}
      onClose={onRequestClose}
      busy={save.busy}
    >
      <FormField
        keyboard="link"
        placeholder="Enter url"
        autoFocus
        value={typed}
        onChange={(next) => {
          setTyped(next)
          // The complaint about an empty field goes with the first change, not only with the next
          // attempt to save.
          setMessage('')
        }}
        message={message}
        onNext={addLiveClassroomLink}
      />
      <View style={styles.buttons}>
        <Button
          title="Cancel"
          kind="outline"
          style={styles.button}
          disabled={save.busy}
          onPress={onRequestClose}
        />
        <Button title="Continue" style={styles.button} busy={save.busy} onPress={addLiveClassroomLink} />
      </View>
    </Sheet>
  )
}

const styles = StyleSheet.create({
  buttons: { flexDirection: 'row', gap: space.m },
  button: { flex: 1 },
})
