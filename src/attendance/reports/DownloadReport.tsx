/*
 * Offers a report for saving and shows a loader while it is on its way. A press either saves a PDF
 * at once, when the report is the reader's own, or opens a sheet with the two formats. Both ways
 * end in `save`, which turns the wanted file into an address and a name through `reportFile` and
 * hands them to `useReport`.
 */
import { useState } from 'react'
import { StyleSheet } from 'react-native'
import { showToast } from '@/core/common/toast'
import { ActionSheet } from '@/ui/ActionSheet'
import { colors, touch } from '@/ui/design'
import { FileLoaderIndicator } from '@/ui/files/FileLoaderIndicator'
import { useReport } from '@/ui/files/useReport'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'
import { reportFile, type WantedFile } from './reportFile'

interface Props {
  /** Without it there is nothing to load yet. */
  file?: WantedFile
  /** Why there is nothing in the report that could be saved. */
  refusal?: string
}

/** Saves the report on screen: the staff chooses its format, a student gets pages to print. */
export function DownloadReport({ file, refusal }: Props) {
  const [isChoosing, setIsChoosing] = useState(false)
  const report = useReport()
  // The ending given here replaces one that `file` may hold. A refusal goes before the file, so a
  // report with nothing to save ends in a toast and no request is made. Closing the sheet first
  // does nothing for a reader's own report, whose sheet was not opened.
  const save = (ending: WantedFile['ending']) => {
    setIsChoosing(false)
    if (refusal) showToast(refusal)
    else if (file) void report.get(reportFile({ ...file, ending }))
  }
  return (
    <>
      <Touchable
        style={styles.button}
        disabled={!file}
        onPress={() => (file?.whose === 'own' ? save('pdf') : setIsChoosing(true))}
        accessibilityLabel="Download Report"
        accessibilityState={{ disabled: !file }}
      >
        <Icon name="download-outline" size={26} color={file ? colors.accent : colors.edge} />
      </Touchable>
      <ActionSheet
        isLight
        visible={isChoosing}
        header="Download Report"
        onRequestClose={() => setIsChoosing(false)}
        actionButtons={[
          { title: 'Download PDF', onPress: () => save('pdf') },
          { title: 'Download Excel', onPress: () => save('xlsx') },
        ]}
      />
      {report.busy && <FileLoaderIndicator type="download" onForceCloseModal={report.hide} />}
    </>
  )
}

const styles = StyleSheet.create({
  button: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
})
