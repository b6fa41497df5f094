/*
 * Draws the form of a message with files that a new complaint and a reply share. Text, files and
 * upload belong to the caller: typing, picking and removing go up through callbacks and come back
 * as props, while the form itself holds just the picker and the scroll position. Submit calls the
 * caller, whose upload then drives the busy button and the progress shown here.
 */
import type { ReactNode } from 'react'
import { useRef } from 'react'
import { StyleSheet, Text, View, type ScrollView } from 'react-native'
import { showToast } from '@/core/common/toast'
import type { PickedFileRecord } from '@/records/common'
import { Button } from '@/ui/Button'
import { space, text } from '@/ui/design'
import { Field } from '@/ui/Field'
import { FileAttachPreview } from '@/ui/files/FileAttachPreview'
import { FileLoaderIndicator } from '@/ui/files/FileLoaderIndicator'
import { pickable } from '@/ui/files/pickable'
import { refusalText } from '@/ui/files/pickRules'
import { UploadProgress } from '@/ui/files/UploadProgress'
import { usePickFiles } from '@/ui/files/usePickFiles'
import type { useUpload } from '@/ui/files/useUpload'
import { showFirstMessage } from '@/ui/firstMessage'
import { FormField } from '@/ui/FormField'
import { useUnsavedWork } from '@/ui/navigation/useUnsavedWork'
import { Screen } from '@/ui/Screen'

interface Props {
  title: string
  message: string
  onMessage(typed: string): void
  /** What is wrong with the message. */
  wrong?: string
  files: readonly PickedFileRecord[]
  onFiles(files: readonly PickedFileRecord[]): void
  /** In bytes. */
  atLeast?: number
  withoutM4a?: boolean
  upload: ReturnType<typeof useUpload>
  onSubmit(): void
  /** What stands above the message. */
  children?: ReactNode
}

/** A message with files: a complaint, or an answer to one. */
export function ComplaintForm(props: Props) {
  const { title, message, wrong, files, atLeast, withoutM4a, upload, onSubmit, children } = props
  // Text or one file is enough to count as unsaved work. A subject isn't known here, so
  // RegisterComplaint reports its own.
  useUnsavedWork(!!message || files.length > 0)
  const scroll = useRef<ScrollView>(null)
  const picking = usePickFiles({
    types: pickable,
    many: true,
    atLeast,
    withoutM4a,
    // A file refused as too small whose size is 0 or unknown gets its own wording; one of 200
    // bytes under a higher limit gets the common text.
    refuse: (why, { name, size }) =>
      showToast(
        why === 'small' && !size ? `Invalid file ${name}, Choose another file` : refusalText(why, name),
      ),
  })
  // Picked files are added after those already held: two held and one picked give three. An empty
  // pick changes nothing and doesn't scroll.
  async function pick() {
    const picked = await picking.pick()
    if (!picked.length) return
    props.onFiles([...files, ...picked])
    // The new previews are drawn only once the caller has passed the longer list back, so the
    // scroll waits half a second. The screen may be gone by then, hence the optional calls.
    setTimeout(() => scroll.current?.scrollToEnd(), 500)
  }
  // The second call doesn't wait for the sending. A caller therefore has to set what is wrong
  // before its first await, as both submit functions do.
  const submit = () => {
    onSubmit()
    showFirstMessage()
  }
  return (
    <Screen
      scroll
      scrollRef={scroll}
      title={title}
      footer={<Button title="Submit" busy={upload.running} onPress={submit} />}
    >
      {children}
      <FormField
        label="Message"
        lines={5}
        placeholder="Write something here.."
        value={message}
        onChange={props.onMessage}
        message={wrong}
      />
      <Field label="Upload Files">
        <View style={styles.row}>
          <Text style={[text.body, styles.wide]}>Select Files</Text>
          <Button small kind="outline" icon="attach" title="Attach" onPress={() => void pick()} />
        </View>
        {files.length > 0 && (
          <FileAttachPreview
            attachedFiles={files}
            onRemoveItem={(at) => props.onFiles(files.filter((_, place) => place !== at))}
          />
        )}
      </Field>
      {picking.loading && <FileLoaderIndicator type="filePick" onForceCloseModal={picking.hide} />}
      {files.length > 0 && <UploadProgress upload={upload} title="Uploading Files..." />}
    </Screen>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  wide: { flex: 1 },
})
