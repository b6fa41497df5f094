import { showToast } from '@/core/common/toast'
import { confirm } from '@/ui/ask'
import { documents } from '@/ui/files/pickable'
import { refusalText, type Refusal } from '@/ui/files/pickRules'

/** What may be picked for the resources, and what is said of a file that can't be taken. */
export const resourceFiles = {
  types: [...documents, 'image/*', 'audio/*', 'video/*'],
  atLeast: 1,
  refuse(why: Refusal) {
    const text = refusalText(why)
    if (why === 'small') showToast(text)
    else void confirm({ title: 'Alert', text, icon: 'warning', tone: 'warning', yes: 'OK' })
  },
}
