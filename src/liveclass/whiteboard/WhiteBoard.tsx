import { useEffect, useState, useSyncExternalStore } from 'react'
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import type { LiveClassView } from '@/liveclass/screen/views'
import type { Id } from '@/records/common'
import { colors } from '@/ui/design'
import { fetchFont } from '@/ui/FontIcon'
import { Board } from './Board'
import { canvasSize } from './canvasSize'
import { SketchCanvas } from './SketchCanvas'
import { Toolbar } from './Toolbar'
import { firstTools, penOf } from './tools'
import { useCanDraw } from './useCanDraw'

interface Props extends LiveClassView {
  broadcastId?: Id
}

/** The board that everybody in the class sees and some may draw on. */
export function WhiteBoard({ broadcastId, ...view }: Props) {
  // The class gets its number once the service knows of it.
  if (!broadcastId) return <View style={styles.page} />
  return <OpenBoard key={broadcastId} broadcastId={broadcastId} {...view} />
}

function OpenBoard({ broadcastId, broadcast, classroom, isPortrait }: Props & { broadcastId: Id }) {
  const [board] = useState(() => new Board(broadcastId))
  useEffect(() => board.open(), [board])
  // Whoever watches may be allowed to draw: the tools are drawn with it.
  useEffect(() => void fetchFont('MaterialCommunityIcons').catch(() => undefined), [])
  const state = useSyncExternalStore(board.subscribe, board.get)
  const { isHost, canDraw } = useCanDraw()
  const [tools, setTools] = useState(firstTools)
  const size = canvasSize(useWindowDimensions())
  return (
    <View style={[styles.page, !isPortrait && styles.beside]}>
      {canDraw && (
        <Toolbar
          board={board}
          state={state}
          broadcast={broadcast}
          classroom={classroom}
          isHost={isHost}
          isPortrait={isPortrait}
          tools={tools}
          onChange={setTools}
        />
      )}
      <View style={[styles.middle, isPortrait && styles.strip]}>
        <SketchCanvas
          board={board}
          strokes={state.strokes}
          size={size}
          pen={canDraw ? penOf(tools) : undefined}
        />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  beside: { flexDirection: 'row' },
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: colors.tint },
  // The participants lie over the lower end.
  strip: { paddingBottom: 120 },
})
