/*
 * Sets up the file picker for a single video and tells the user why a file was refused.
 */
import { useAsk } from '@/ui/ask'
import { refusalText } from '@/ui/files/pickRules'
import { usePickFiles } from '@/ui/files/usePickFiles'
import { showToast } from '@/core/common/toast'

/** Chooses the film of a lesson. */
export function useVideoPick() {
  const ask = useAsk()
  return usePickFiles({
    types: ['video/*'],
    many: false,
    checks: ['small', 'video', 'large'],
    atLeast: 1,
    // A file refused as `small` gets a passing toast, every other reason an alert.
    refuse(why) {
      const text = refusalText(why)
      if (why === 'small') showToast(text)
      else void ask({ title: 'Alert', text, icon: 'warning', tone: 'warning', yes: 'OK' })
    },
  })
}
