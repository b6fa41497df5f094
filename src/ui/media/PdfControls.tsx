/*
 * Overlays a document with a page box at the top right and a column of four buttons at the bottom
 * right. It holds no state: page and scale come in as props, and each press works out the wanted
 * value and hands it to the parent. The box and the arrows share `onPage`, so a jump and a single
 * step take the same path.
 */
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { colors, radius, touch } from '@/ui/design'
import { Icon, type IconName } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'
import { PdfPageBox } from './PdfPageBox'
import { zoomedIn, zoomedOut } from './pdfRules'

interface Props {
  page: number
  pages: number
  /**
   * The buttons treat 1 as the smallest scale and 3 as the largest.
   */
  scale: number
  onPage(page: number): void
  onScale(scale: number): void
}

/** Lies over a document: which page it is, to the others, and the zoom. */
export function PdfControls({ page, pages, scale, onPage, onScale }: Props) {
  const { right, bottom } = useSafeAreaInsets()
  // Listed from top to bottom as drawn. The icon serves as the React key too, so no two rows may
  // share one. On page 1 of 5 the first button is disabled and the last asks for page 2; the
  // clamps keep a request within 1 to `pages`.
  const buttons: [icon: IconName, label: string, disabled: boolean, press: () => void][] = [
    ['chevron-up', 'Previous page', page <= 1, () => onPage(Math.max(page - 1, 1))],
    ['add', 'Zoom in', scale >= 3, () => onScale(zoomedIn(scale))],
    ['remove', 'Zoom out', scale <= 1, () => onScale(zoomedOut(scale))],
    ['chevron-down', 'Next page', page >= pages, () => onPage(Math.min(page + 1, pages))],
  ]
  return (
    <>
      <View style={[styles.box, { right }]}>
        <PdfPageBox page={page} pages={pages} onPage={onPage} />
      </View>
      <View style={[styles.buttons, { right, bottom: bottom + 20 }]}>
        {buttons.map(([icon, label, disabled, press]) => (
          <Touchable
            key={icon}
            style={styles.button}
            onPress={press}
            disabled={disabled}
            accessibilityLabel={label}
          >
            <Icon name={icon} size={24} color={disabled ? 'rgba(0,0,0,0.25)' : colors.ink} />
          </Touchable>
        ))}
      </View>
    </>
  )
}

/** A grey that the text of a page doesn't show through. */
const ground = 'rgba(229,229,229,0.92)'
/**
 * Both boxes touch the right edge of the safe area, so only their free corners are rounded.
 */
const styles = StyleSheet.create({
  box: { position: 'absolute', top: 0, backgroundColor: ground, borderBottomLeftRadius: radius.s },
  buttons: {
    position: 'absolute',
    borderTopLeftRadius: radius.s,
    borderBottomLeftRadius: radius.s,
    backgroundColor: ground,
  },
  button: { width: 50, height: touch, alignItems: 'center', justifyContent: 'center' },
})
