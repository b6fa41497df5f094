import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'
import { BottomSheet } from './BottomSheet'
import { space } from './design'
import { FormScroll } from './FormScroll'
import { SheetFrame } from './SheetFrame'

interface Props {
  visible: boolean
  title?: string
  /** While something is being sent the sheet stays: only a forced close hides it. */
  busy?: boolean
  onClose(): void
  children: ReactNode
}

/** The sheet that forms, choices and details of a page are shown in. Long contents scroll. */
export function Sheet({ visible, title, busy, onClose, children }: Props) {
  return (
    <BottomSheet isVisible={visible} onForceCloseModal={onClose} sticky={busy}>
      <SheetFrame title={title} onClose={onClose} busy={busy}>
        <FormScroll style={styles.scroll} contentContainerStyle={styles.contents}>
          {children}
        </FormScroll>
      </SheetFrame>
    </BottomSheet>
  )
}

const styles = StyleSheet.create({
  scroll: { flexGrow: 0, flexShrink: 1 },
  contents: { gap: space.l, paddingHorizontal: space.l, paddingTop: space.xs, paddingBottom: space.l },
})
