/*
 * Offers the drawing tools and decides which panel is open over them. Pen, eraser, colour and
 * width are plain values that go up through onChange as a new Tools object, while undo, redo and
 * clear are orders given straight to the board. The board's answer comes back as `state`, which
 * tells whether there is anything to undo, redo or clear. Portrait shows swatches and width in
 * place; landscape has no room for the slider and opens it in a sheet.
 */
import { useEffect, useRef, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import type { LiveClassView } from '@/liveclass/screen/views'
import { BottomSheet } from '@/ui/BottomSheet'
import { colors, radius, space, touch } from '@/ui/design'
import { FontIcon, type GlyphName, type IconType } from '@/ui/FontIcon'
import { SheetFrame } from '@/ui/SheetFrame'
import { Touchable } from '@/ui/Touchable'
import { canUndo, type Board, type BoardState } from './Board'
import { ColorDialog } from './ColorDialog'
import { PenStrokeWidthController } from './PenStrokeWidthController'
import { Swatches } from './Swatches'
import { ToolbarAccess } from './ToolbarAccess'
import type { Tools } from './tools'
import { useDrawingRights } from './useDrawingRights'

interface Props extends Pick<LiveClassView, 'broadcast' | 'classroom' | 'isPortrait'> {
  board: Board
  state: BoardState
  isHost: boolean
  tools: Tools
  onChange(tools: Tools): void
}

/** What one draws with: above the canvas, or at its left on a screen that lies on its side. */
export function Toolbar({ board, state, isHost, tools, onChange, ...view }: Props) {
  const { isPortrait } = view
  // One value for all three panels, so that opening one closes another.
  const [open, setOpen] = useState<'color' | 'width' | 'access'>()
  // Asked for once here and passed on, so the access button and the panel behind it go by the same
  // list of students.
  const rights = useDrawingRights(view.broadcast)
  // Kept in a ref because the timer must outlast renders without causing one. The effect below
  // stops it on unmount, so that it can't fire for a toolbar that is gone.
  const closing = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(closing.current), [])
  const close = () => setOpen(undefined)
  const [wasPortrait, setWasPortrait] = useState(isPortrait)
  // Setting state while rendering makes React start this component over before anything is shown,
  // so no panel appears in the wrong layout. The first call is what ends the loop: without it the
  // two values would differ on each pass. Closing matters because the width sheet is hidden in
  // portrait and would otherwise spring up again on turning back.
  if (wasPortrait !== isPortrait) {
    setWasPortrait(isPortrait)
    close()
  }
  // Each movement of the slider starts the second afresh. With movements at 0, 300 and 700 ms the
  // sheet closes at 1700 ms, not under a finger that is still sliding.
  const closeSoon = () => {
    clearTimeout(closing.current)
    closing.current = setTimeout(close, 1000)
  }
  const { isEraser, color } = tools
  // Eraser and Clear all look enabled on an empty board, but a press on them does nothing.
  const isEmpty = !state.strokes.length
  const erase = () => {
    if (isEmpty) return
    onChange({ ...tools, isEraser: true })
    // In portrait the width control is in view already.
    if (!isPortrait) setOpen('width')
  }
  const swatches = (
    <Swatches
      color={color}
      isColumn={!isPortrait}
      onSelect={(next) => onChange({ ...tools, color: next })}
      onMore={() => setOpen('color')}
    />
  )
  // For portrait only. It gets no onSlid, as there is no sheet to close behind it.
  const width = <PenStrokeWidthController tools={tools} onChange={onChange} />
  // ColorDialog is mounted only while open, so each opening starts from the pen's present colour.
  // The two sheets stay mounted and are told whether to show.
  return (
    <View style={isPortrait ? styles.top : styles.left}>
      <View style={isPortrait ? styles.row : styles.column}>
        {isPortrait && <View style={[styles.ink, { backgroundColor: color }]} />}
        <Tool
          label="Pen"
          icon="pencil"
          color={color}
          isChosen={!isEraser}
          onPress={() => onChange({ ...tools, isEraser: false })}
        />
        <Tool label="Eraser" icon="eraser" isChosen={isEraser} onPress={erase} />
        <Tool label="Undo" icon="undo" disabled={!canUndo(state)} onPress={() => board.undoCanvasData()} />
        <Tool label="Redo" icon="redo" disabled={!state.redo.length} onPress={() => board.redoCanvasPath()} />
        <Tool
          label="Clear all"
          icon="trash-can-outline"
          onPress={() => isEmpty || setTimeout(() => board.clearCanvas(), 100)}
        />
        {isHost && rights.students.length > 0 && (
          <Tool label="Toolbar access" icon="share-variant" onPress={() => setOpen('access')} />
        )}
      </View>
      {isPortrait ? (
        <>
          <View style={isEraser && styles.away} aria-hidden={isEraser}>
            {swatches}
          </View>
          {width}
        </>
      ) : (
        !isEraser && (
          <View style={styles.column}>
            {swatches}
            <Tool
              label="Width of the pen"
              icon="pencil-outline"
              color={color}
              onPress={() => setOpen('width')}
            />
          </View>
        )
      )}
      <BottomSheet isVisible={open === 'width' && !isPortrait} onForceCloseModal={close}>
        <SheetFrame title={isEraser ? 'Eraser' : 'Pen'} onClose={close}>
          <PenStrokeWidthController tools={tools} onChange={onChange} onSlid={closeSoon} />
        </SheetFrame>
      </BottomSheet>
      {open === 'color' && (
        <ColorDialog
          color={color}
          isPortrait={isPortrait}
          onClose={close}
          onSelect={(next) => {
            onChange({ ...tools, color: next })
            // The dialog only reports its colour, so closing it falls to this handler.
            close()
          }}
        />
      )}
      <ToolbarAccess rights={rights} visible={open === 'access'} onClose={close} />
    </View>
  )
}

interface ToolProps {
  label: string
  icon: GlyphName
  color?: string
  isChosen?: boolean
  disabled?: boolean
  onPress(): void
}
/**
 * The same font that WhiteBoard fetches when the board opens; the two names have to change
 * together.
 */
const icons: IconType = 'MaterialCommunityIcons'

const Tool = ({ label, icon, color = colors.ink, isChosen, disabled, onPress }: ToolProps) => (
  <Touchable
    style={[styles.tool, isChosen && styles.chosen, disabled && styles.disabled]}
    accessibilityLabel={label}
    accessibilityState={{ selected: isChosen, disabled }}
    disabled={disabled}
    onPress={onPress}
  >
    <FontIcon type={icons} name={icon} color={color} />
  </Touchable>
)

const styles = StyleSheet.create({
  top: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: colors.line },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-around' },
  left: { flexDirection: 'row', height: '95%', alignSelf: 'center' },
  column: { width: touch, height: '100%', alignItems: 'stretch', justifyContent: 'space-between' },
  // Its room stays: nothing moves under the finger.
  away: { opacity: 0, pointerEvents: 'none' },
  ink: { width: 18, height: 18, marginLeft: space.s, borderRadius: 9 },
  tool: {
    width: touch,
    height: touch,
    flexShrink: 1,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.s,
  },
  chosen: { backgroundColor: colors.tint },
  disabled: { opacity: 0.4 },
})
