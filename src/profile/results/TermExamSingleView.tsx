/*
 * Fetches the PDF of an exam result, shows it and offers it for download. One file description
 * serves both the viewer and the download. If the server refuses the document, the page reports it
 * and closes itself.
 */
import { useEffect, useEffectEvent } from 'react'
import { StyleSheet, View } from 'react-native'
import { examResultAddress } from '@/api/studentRecords'
import { somethingWrong } from '@/core/services/failure'
import { showFailure } from '@/core/common/toast'
import { Button } from '@/ui/Button'
import { useLoad } from '@/ui/data/useLoad'
import { fetchReport } from '@/ui/files/fetchReport'
import { FileLoaderIndicator } from '@/ui/files/FileLoaderIndicator'
import { useReport } from '@/ui/files/useReport'
import { Loaded } from '@/ui/Loaded'
import { PdfFileViewer } from '@/ui/media/PdfFileViewer'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Screen } from '@/ui/Screen'

/** The document of one exam result, to read and to keep. */
export function TermExamSingleView({ route }: ScreenProps<'TermExamSingleView'>) {
  const moves = useMoves()
  const { examID, examName } = route.params
  // Each run of white space in the exam name becomes one underscore, and the id keeps exams of the
  // same name apart: Term 1 Final with id 42 is named Term_1_Final_42.pdf.
  const file = {
    url: examResultAddress(examID),
    name: `${examName.replace(/\s+/g, '_')}_${examID}.pdf`,
    contentType: 'application/pdf',
  }
  const load = useLoad(['termExamFile', examID], () => fetchReport(file), { fresh: true, final: () => true })
  const download = useReport()
  // Only a failure that carries a status counts as a refusal; one without a status keeps the page
  // open and is left to Loaded.
  const isRefused = !!load.failed?.status
  const leave = useEffectEvent(() => {
    showFailure(somethingWrong)
    moves.close()
  })
  // Runs when the refusal appears, not on each render, so the message shows once. The effect event
  // lets it use the current moves without listing them.
  useEffect(() => {
    if (isRefused) leave()
  }, [isRefused])
  return (
    <Screen
      title={examName}
      footer={
        <Button
          title="Download"
          icon="download-outline"
          disabled={!load.data}
          onPress={() => void download.get(file)}
        />
      }
    >
      <View style={styles.document}>
        <Loaded load={load}>
          {(path) => <PdfFileViewer fromCertificatePage path={path} title={examName} />}
        </Loaded>
      </View>
      {download.busy && <FileLoaderIndicator type="download" onForceCloseModal={download.hide} />}
    </Screen>
  )
}

const styles = StyleSheet.create({ document: { flex: 1 } })
