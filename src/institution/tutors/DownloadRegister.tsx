/*
 * A sheet that asks for a first and a last day and downloads the tutor register between them. The
 * parent owns the days: a change goes out through onChange and returns as a prop. useReport does
 * the download and gives the progress and the busy flag that disables the controls meanwhile.
 */
import { tutorRegisterReport } from '@/api/registers'
import { somethingWrong } from '@/core/services/failure'
import { DayPair } from '@/institution/registers/DayPair'
import { inOrder, noDays, type Days } from '@/institution/registers/useRegister'
import type { Id } from '@/records/common'
import { Button } from '@/ui/Button'
import { useReport } from '@/ui/files/useReport'
import { Sheet } from '@/ui/Sheet'

interface Props {
  /** The days that are asked for, while the sheet is open. */
  days?: Days
  onChange(days: Days): void
  onClose(): void
  organization?: Id
}

/** Saves the register of some days as a spreadsheet. */
export function DownloadRegister({ days = noDays, onChange, onClose, organization }: Props) {
  const report = useReport()
  async function download() {
    const { start, end } = days
    const outcome = await report.get({
      url: tutorRegisterReport(start, end, organization),
      name: `tutor_reg_${start}_${end}_${Date.now()}.xlsx`,
      refused: () => somethingWrong,
      question: 'Do you want to open the downloaded file ?',
      opens: onClose,
    })
    // After a failure the sheet stays open with its days, so the user can try again.
    if (outcome !== 'failed') onClose()
  }
  // The sheet shows by identity: leaving days out gives the noDays default and hides it, while
  // another object with equal contents would open it.
  return (
    <Sheet visible={days !== noDays} title="Download" busy={report.busy} onClose={onClose}>
      <DayPair
        labelled
        days={days}
        disabled={report.busy}
        onChange={(change) => {
          // Merging over the current days keeps the one that the change doesn't mention.
          const next = { ...days, ...change }
          onChange(inOrder(next, next.start))
        }}
      />
      <Button
        title={report.busy ? `Downloading...${report.percent}%` : 'Download'}
        disabled={report.busy}
        onPress={() => void download()}
      />
    </Sheet>
  )
}
