/*
 * Shows file transfers working against the gateway, beside a row of progress rings. Uploading
 * gathers picked files in local state, signs in, then sends them one after another inside a single
 * upload run, whose state also drives the busy button and the progress panel. Downloading revolves
 * around one path value: looking for the file and downloading it both write it, and opening reads
 * it. The two halves share no state.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { getEnterpriseWebConfigApi, signInWithEmailApi } from '@/api/account'
import { classroomFileAddress } from '@/api/classroomChat'
import { failureText } from '@/core/services/failure'
import { setAuth, setEnterprise, setUser } from '@/core/user/session'
import { showFailure, showToast } from '@/core/common/toast'
import { defaultGateway } from '@/platform/gateway'
import type { ChatMessageRecord } from '@/records/chat'
import type { PickedFileRecord } from '@/records/common'
import { Button } from '@/ui/Button'
import { space, text } from '@/ui/design'
import { downloadAndSaveFileLoc, getFilePath } from '@/ui/files/downloads'
import { FileAttachPreview } from '@/ui/files/FileAttachPreview'
import { FileLoaderIndicator } from '@/ui/files/FileLoaderIndicator'
import { measureMedia } from '@/ui/files/measureMedia'
import { openDeviceFile } from '@/ui/files/openDeviceFile'
import { refusalText } from '@/ui/files/pickRules'
import { ProgressRing } from '@/ui/files/ProgressRing'
import { UploadProgress } from '@/ui/files/UploadProgress'
import { usePickFiles } from '@/ui/files/usePickFiles'
import { useReport } from '@/ui/files/useReport'
import { useUpload } from '@/ui/files/useUpload'

/**
 * The name goes into the address unescaped, so it has to be fit for a URL already.
 */
const stored = (name: string) => `${defaultGateway}/files/${name}`

/** For this page only: nothing of it is stored. */
export async function signIn() {
  // A null or undefined reply becomes an empty object, so the session receives an object either
  // way. This is done before the sign-in request goes out.
  setEnterprise((await getEnterpriseWebConfigApi()) ?? {})
  const { auth, user } = await signInWithEmailApi({
    username: 'arjun.menon@greenridge.example',
    password: 'sandbox1',
  })
  // Reached only once the sign-in has resolved. If it rejects, the auth and user of the session
  // stay as they were, though the enterprise has been replaced by then.
  setAuth(auth)
  setUser(user)
}

export function Transfers() {
  // Only the ring at 35 percent gets a cancel handler; those at 0 and 100 are drawn without one.
  return (
    <View style={styles.page}>
      <Upload />
      <Downloads />
      <View style={styles.row}>
        {[0, 35, 100].map((percent) => (
          <View key={percent} style={styles.dark}>
            <ProgressRing percent={percent} onCancel={percent === 35 ? () => undefined : undefined} />
          </View>
        ))}
      </View>
    </View>
  )
}

function Upload() {
  const [files, setFiles] = useState<PickedFileRecord[]>([])
  const picking = usePickFiles({
    many: true,
    fit: { width: 800, height: 1000 },
    refuse: (why, { name }) => showToast(refusalText(why, name)),
  })
  const upload = useUpload('files')

  async function send() {
    await signIn()
    // Each send is awaited before the next begins, so files go in the order they were picked and a
    // throw skips those that remain. The loop reads the list as it stood when the button was
    // pressed, and its length is passed to the run as the count.
    const sent = await upload.run(async ({ send: sendForm }) => {
      for (const file of files) {
        // Awaited before the form is sent and its result is not used, so anything it notes on the
        // file object is in place when that same object is sent.
        await measureMedia(file)
        await sendForm<ChatMessageRecord>(classroomFileAddress(501, 'document'), [{ name: 'file', file }], {
          record: file,
        })
      }
      // Reached only after the last file has gone; this is the truthy value that is tested below.
      return true
    }, files.length)
    // With a falsy result the list is left alone, so the same files can be sent again without
    // picking them anew.
    if (sent) {
      showToast('Sent')
      setFiles([])
    }
  }
  return (
    <>
      <Text style={text.heading}>Pick and upload</Text>
      {files.length > 0 && (
        <FileAttachPreview
          attachedFiles={files}
          onRemoveItem={(at) => setFiles(files.filter((_, place) => place !== at))}
        />
      )}
      <View style={styles.row}>
        <Button
          small
          title="Pick files"
          onPress={async () => {
            const picked = await picking.pick()
            // The updater form adds to the list as it is when the picker returns, not as it was
            // when the picker opened. With two files held and three picked, five remain;
            // duplicates are not filtered out.
            setFiles((held) => [...held, ...picked])
          }}
        />
        <Button
          small
          title="Upload"
          disabled={!files.length}
          busy={upload.running}
          onPress={() => void send()}
        />
      </View>
      {picking.loading && <FileLoaderIndicator type="filePick" onForceCloseModal={picking.hide} />}
      <UploadProgress upload={upload} title="Uploading Files..." note="This may take a while." />
    </>
  )
}

function Downloads() {
  // Three states: undefined before any search, null when a search found nothing, and a string once
  // there is a file. The caption tells the first two apart, while the Open button is disabled for
  // both.
  const [path, setPath] = useState<string | null>()
  const report = useReport()
  const worksheet = stored('worksheet.pdf')

  // Success and failure are both handled here, so callers can drop the promise. A failed download
  // shows a message and leaves the earlier path in place, which means a file found before can
  // still be opened.
  const download = (address: string) =>
    downloadAndSaveFileLoc(address, 'application/pdf').then(
      (saved) => setPath(saved),
      (error: unknown) => showFailure(failureText(error)),
    )
  return (
    <>
      <Text style={text.heading}>Download</Text>
      <Text style={text.small}>{path === null ? 'Not on this device' : (path ?? 'Not looked for yet')}</Text>
      <View style={styles.row}>
        <Button small title="Find" onPress={() => void getFilePath(worksheet).then(setPath)} />
        <Button small title="Download" onPress={() => void download(worksheet)} />
        <Button
          small
          title="Download a page that is gone"
          onPress={() => void download(stored('none.pdf'))}
        />
        <Button
          small
          title="Open"
          disabled={!path}
          onPress={() => path && void openDeviceFile(path, 'pdf')}
        />
        <Button
          small
          title="Save a report"
          onPress={() => void report.get({ url: worksheet, name: 'Mathematics A/B: report.pdf' })}
        />
      </View>
      {report.busy && <FileLoaderIndicator type="download" onForceCloseModal={report.hide} />}
    </>
  )
}

const styles = StyleSheet.create({
  page: { gap: space.m },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s },
  dark: { padding: space.s, backgroundColor: '#333' },
})
