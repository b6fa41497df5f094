/*
 * Saves an assessment's questions as a spreadsheet through `useReport`, after up to one dialog. It
 * either explains why nothing can be exported or asks for consent, and downloads only after a yes.
 */
import { assessmentFunctions } from '@/core/common/assessmentFunctions'
import type { AssessmentRecord } from '@/records/work'
import { useAsk } from '@/ui/ask'
import { useReport } from '@/ui/files/useReport'

export const exportName = ({ title = '', id }: AssessmentRecord) => `${title.replace(' ', '_')}_${id}.xlsx`

/** Saves the questions of an assessment as a spreadsheet, from which another one can take them. */
export function useExport() {
  const report = useReport()
  const ask = useAsk()
  return {
    busy: report.busy,
    /** `confirmed`: the user has been told where it goes. */
    async start(assessment: AssessmentRecord, url: string, confirmed = false) {
      const { title, questions = [] } = assessment
      // Refuses once there are as many files as questions. An assessment without questions is
      // refused too, as 0 >= 0.
      if (assessmentFunctions.getFileCount(assessment) >= questions.length) {
        await ask({
          title: 'Alert',
          text: 'This action cannot be performed because there is no questions without files. You cannot export questions that have files attached.',
          icon: 'warning',
          tone: 'warning',
          yes: 'OK',
        })
        return
      }
      // A caller that has already told the user passes `confirmed`, and the second dialog is
      // skipped.
      const yes =
        confirmed ||
        (await ask({
          title: 'Export Questions',
          text: `Questions of the '${title}' will be saved as an excel file to your storage.`,
          icon: 'download-outline',
          yes: 'Continue',
          no: 'Cancel',
        }))
      if (yes) {
        const name = exportName(assessment)
        await report.get({ url, name, contentType: 'application/xlsx' })
      }
    },
  }
}
