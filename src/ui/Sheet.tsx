import { useState, type ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { BottomSheet } from './BottomSheet'
import { space } from './design'
import { FormScroll } from './FormScroll'
import { useUnsavedWork } from './navigation/useUnsavedWork'
import { SheetFrame } from './SheetFrame'
import { SendingContext, TypingContext } from './typing'

interface Props {
  visible: boolean
  title?: string
  /** While something is being sent the sheet stays: only a forced close hides it. */
  busy?: boolean
  onClose(): void
  children: ReactNode
}

/**
 * The sheet that forms, choices and details of a page are shown in. Long contents scroll. Once something has been typed
 * in it, its page counts as unsaved work, so that a tapped notification doesn't close both.
 */
export function Sheet({ visible, title, busy, onClose, children }: Props) {
  const [isTyped, setTyped] = useState(false)
  if (isTyped && !visible) setTyped(false)
  useUnsavedWork(isTyped, { asks: false })
  return (
    <BottomSheet isVisible={visible} onForceCloseModal={onClose} sticky={busy}>
      <SheetFrame title={title} onClose={onClose} busy={busy}>
        <FormScroll style={styles.scroll} contentContainerStyle={styles.contents}>
          <SendingContext value={!!busy}>
            <TypingContext value={() => setTyped(true)}>{children}</TypingContext>
          </SendingContext>
        </FormScroll>
      </SheetFrame>
    </BottomSheet>
  )
}

const styles = StyleSheet.create({
  scroll: { flexGrow: 0, flexShrink: 1 },
  contents: { gap: space.l, paddingHorizontal: space.l, paddingTop: space.xs, paddingBottom: space.l },
})
