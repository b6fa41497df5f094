/*
 * Opens a PDF and decides what stands in its place while it can't be shown. `stage` steers
 * everything: the document is mounted only in `open`, and an error moves on to the password sheet
 * or to the alert. A typed password leads back to `open`, which mounts the document anew with it.
 * Progress, page count and current page come up from `PdfDocument` through callbacks, while the
 * controls send page jumps down through its ref.
 */
import { useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { openLink } from '@/platform/links'
import { openAddress } from '@/platform/openAddress'
import { PdfDocument } from '@/platform/pdf'
import type { PdfHandle } from '@/platform/pdf/types'
import { AlertDialogBox } from '@/ui/AlertDialogBox'
import { useFileAddress } from '@/ui/files/useFileAddress'
import { Notice } from '@/ui/Notice'
import { PdfControls } from './PdfControls'
import { PdfPassword } from './PdfPassword'
import { PdfProgress } from './PdfProgress'

/**
 * Mail and phone addresses match in either case, as in `MAILTO:`, and go to `openAddress`; the
 * others go to `openLink`. The catch keeps a device that can't open one from raising an unhandled
 * rejection, since the caller drops the promise.
 */
const follow = (address: string) =>
  /^(mailto|tel):/i.test(address) ? openAddress(address).catch(() => undefined) : openLink(address)

const unreadable = 'Cannot open file. File not in PDF format or corrupted.'

interface Props {
  title: string
  /** An address of the web, or a file of the device. */
  path: string
  onePage?: boolean
  hasControls?: boolean
  /** Closes the page that holds nothing but this document. */
  onLeave?(): void
}

/** A document, with what it asks and says while it opens. */
export function PdfArea({ title, path, onePage = false, hasControls, onLeave }: Props) {
  const uri = useFileAddress(path)
  const document = useRef<PdfHandle>(null)
  // `asking` shows the password sheet and `locked` the notice left after cancelling it; `failed`
  // shows the alert and `given up` the notice left after closing that.
  const [stage, setStage] = useState<'open' | 'asking' | 'locked' | 'failed' | 'given up'>('open')
  const [password, setPassword] = useState('')
  // A fraction from 0 to 1, as `PdfProgress` expects.
  const [part, setPart] = useState(0)
  // Changed only by what the document reports. The controls ask the document to move and don't set
  // this themselves.
  const [page, setPage] = useState(1)
  // Zero means not loaded yet: it keeps the progress card up and the controls away.
  const [pages, setPages] = useState(0)
  const [scale, setScale] = useState(1)
  return (
    <View style={styles.area}>
      {uri && stage === 'open' && (
        <PdfDocument
          ref={document}
          uri={uri}
          scale={scale}
          password={password}
          onePage={onePage}
          onProgress={setPart}
          onLoad={setPages}
          onPage={setPage}
          onLink={(address) => void follow(address)}
          onError={(error) => setStage(error === 'password' ? 'asking' : 'failed')}
        />
      )}
      {stage === 'open' && !pages && <PdfProgress part={part} />}
      {stage === 'locked' && (
        <Notice
          icon="lock-closed-outline"
          title="Password Required"
          action={{ title: 'Continue', onPress: () => setStage('asking') }}
        />
      )}
      {stage === 'given up' && <Notice icon="document-outline" text={unreadable} />}
      {stage === 'open' && hasControls && pages > 0 && (
        <PdfControls
          page={page}
          pages={pages}
          scale={scale}
          onScale={setScale}
          onPage={(next) => document.current?.setPage(next)}
        />
      )}
      {stage === 'asking' && (
        <PdfPassword
          title={title}
          onCancel={() => {
            // Set before leaving because `onLeave` is optional: an embedded document stays on
            // screen and needs the notice, whose button asks again.
            setStage('locked')
            onLeave?.()
          }}
          onPassword={(typed) => {
            // Both changes land in one render, so the document mounts with the new password and
            // not with the old one. If it reports `password` again, the sheet comes back.
            setPassword(typed)
            setStage('open')
          }}
        />
      )}
      <AlertDialogBox
        visible={stage === 'failed'}
        title="Error"
        subTitle1={unreadable}
        okButtonTitle="OK"
        onCancelButtonPressed={() => setStage('given up')}
        onOkButtonPressed={() => {
          // OK also leaves the page where `onLeave` is given, while the alert's cancel only puts
          // the notice in its place.
          setStage('given up')
          onLeave?.()
        }}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  area: { flex: 1, justifyContent: 'center', overflow: 'hidden', backgroundColor: '#f5f5f5' },
})
