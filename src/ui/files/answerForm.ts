import { getMimeType } from '@/core/common/fileTypes'
import { files } from '@/platform/files'
import type { FormField } from '@/platform/form/types'
import type { QuizAnswerRecord } from '@/records/assessment'
import type { PickedFileRecord } from '@/records/common'
import { stillOf } from './fileFields'
import { fitPicture } from './fitPicture'
import { measureMedia } from './measureMedia'

const pictureBox = { width: 800, height: 1000 }

async function fileFields(place: string, file: PickedFileRecord): Promise<FormField[]> {
  const { type } = file
  const measured = await measureMedia(file)
  const still = stillOf(measured)
  // A picture that can't be drawn anew goes as it is.
  const sent = type.includes('image') ? await fitPicture(file, pictureBox).catch(() => file) : file
  const fields: FormField[] = [{ name: `${place}.file`, file: sent, type: getMimeType(sent.type) }]
  if (still) fields.push({ name: `${place}.thumbnail`, file: still })
  if (/video|audio/.test(type))
    fields.push({ name: `${place}.duration`, text: String(measured.duration ?? 0) })
  return fields
}

/** The form in which an assessment is handed in. Files that have left the device are left out. */
export async function answerForm(answers: readonly QuizAnswerRecord[]): Promise<FormField[]> {
  const form: FormField[] = []
  for (const [at, given] of answers.entries()) {
    const { questionType, questionID, answer, descriptiveAnswer, descriptiveAnswerFiles } = given
    const place = `answers[${at}]`
    if (!questionType) continue
    form.push({ name: `${place}.questionID`, text: String(questionID) })
    if (questionType === 'radio') {
      form.push({ name: `${place}.answer`, text: String(answer) })
      continue
    }
    form.push({ name: `${place}.descriptiveAnswer.strAns`, text: descriptiveAnswer })
    let sent = 0
    for (const file of descriptiveAnswerFiles) {
      if (!(await files.exists(file.fileCopyUri ?? file.uri))) continue
      form.push(...(await fileFields(`${place}.descriptiveAnswer.files[${sent++}]`, file)))
    }
  }
  return form
}
