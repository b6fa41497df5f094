import { showToast } from '@/core/common/toast'
import { confirm } from '@/ui/ask'
import { refusalText, type Refusal } from '@/ui/files/pickRules'

const office = 'application/vnd.openxmlformats-officedocument'

/** What may be picked for the resources, and what is said of a file that can't be taken. */
export const resourceFiles = {
  types: [
    'image/*',
    'text/plain',
    'audio/*',
    'application/pdf',
    'application/msword',
    `${office}.wordprocessingml.document`,
    'application/vnd.ms-powerpoint',
    `${office}.presentationml.presentation`,
    'application/vnd.ms-excel',
    `${office}.spreadsheetml.sheet`,
    'video/*',
  ],
  atLeast: 1,
  refuse(why: Refusal) {
    const text = refusalText(why)
    if (why === 'small') showToast(text)
    else void confirm({ title: 'Alert', text, icon: 'warning', tone: 'warning', yes: 'OK' })
  },
}
