/*
 * Lets an author pick one file for a question or an option and tells them itself why a file is
 * refused. `usePickFiles` does the checks and calls back with the reason; the caller gets the
 * first file, or undefined when the list is empty.
 */
import { fileTypes } from '@/assessments/questions/fileTypes'
import { assessmentFunctions } from '@/core/common/assessmentFunctions'
import { showToast } from '@/core/common/toast'
import { os } from '@/platform/os'
import { useAsk } from '@/ui/ask'
import { pictureBox } from '@/ui/files/pickable'
import { refusalText } from '@/ui/files/pickRules'
import { usePickFiles } from '@/ui/files/usePickFiles'

const onApple = 'Invalid file. Supported audio files are : mp3, wav. Supported video files are : mp4, m4v'

/** Lets an author choose the one file of a question or an option. */
export function usePickQuestionFile() {
  const ask = useAsk()
  const picking = usePickFiles({
    types: fileTypes,
    checks: ['small', 'video', 'audio', 'large'],
    fit: pictureBox,
    refuse(why, { type }) {
      // A file that is too small gets only a passing toast; other reasons open a dialog to be
      // confirmed.
      if (why === 'small') return showToast(refusalText(why))
      // On iOS an MPEG video gets a text that lists the formats that do work.
      const text = os === 'ios' && type === 'video/mpeg' ? onApple : refusalText(why)
      void ask({ title: 'Alert', text, icon: 'warning', tone: 'warning', yes: 'OK' })
    },
  })
  return {
    loading: picking.loading,
    hide: picking.hide,
    async pick() {
      // What plays on the page pauses.
      assessmentFunctions.triggerfileSelectedObservable(true)
      // Comes after the signal above, so playback is told to pause before the picker opens.
      const [file] = await picking.pick()
      return file
    },
  }
}
