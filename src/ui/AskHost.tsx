import { useState } from 'react'
import { AlertDialogBox } from './AlertDialogBox'
import { useQuestion } from './ask'
import { colors } from './design'
import { Icon } from './Icon'
import { makeLayers } from './makeLayers'

const useIsOnTop = makeLayers()
const tones = { plain: colors.accent, warning: colors.warning, danger: colors.danger }

/** Draws what `confirm` and `useAsk` ask: once in the root, and once in each open sheet. */
export function AskHost() {
  const question = useQuestion()
  const onTop = useIsOnTop()
  // The dialog keeps its texts while it fades out.
  const [last, setLast] = useState(question)
  if (question && question !== last) setLast(question)
  const shown = question ?? last
  if (!onTop || !shown) return null
  return (
    <AlertDialogBox
      visible={!!question}
      title={shown.title}
      subTitle1={shown.text}
      subTitle2={shown.more}
      icon={shown.icon && <Icon name={shown.icon} size={28} color={tones[shown.tone ?? 'plain']} />}
      isLoss={shown.tone === 'danger' && !!shown.no}
      cancelButtonTitle={shown.no}
      okButtonTitle={shown.yes}
      onCancelButtonPressed={() => question?.answer(false)}
      firm={shown.firm}
      onOkButtonPressed={() => question?.answer(true)}
    />
  )
}
