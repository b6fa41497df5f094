/*
 * Offers a fixed list of playback rates in a bottom sheet and marks the current one. It holds no
 * choice itself: a tap hands the rate to the caller, and the mark moves once that rate comes back
 * as a prop. Visibility is the caller's too, so onClose has to make it false.
 */
import { ScrollView, StyleSheet, Text, useWindowDimensions } from 'react-native'
import { variables } from '@/core/common/theme'
import { BottomSheet } from '@/ui/BottomSheet'
import { colors, space, text, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { SheetFrame } from '@/ui/SheetFrame'
import { Touchable } from '@/ui/Touchable'

/**
 * The current speed is compared by equality, so a rate that isn't listed leaves no row checked.
 * The values also serve as keys and must stay distinct.
 */
const playbackSpeeds = [0.25, 0.5, 0.75, 1, 1.25, 1.5, 1.75, 2]

interface Props {
  visible: boolean
  speed: number
  onPick(speed: number): void
  onClose(): void
  /** Only its cross closes it, and a choice. */
  sticky?: boolean
}

export function SpeedSheet({ visible, speed, onPick, onClose, sticky }: Props) {
  const { width, height } = useWindowDimensions()
  // A 400 by 800 window leaves 550 for the sheet, and the same window on its side 350; longer
  // lists scroll.
  const maxHeight = height - (width < height ? 250 : 50)
  return (
    <BottomSheet isVisible={visible} sticky={sticky} onForceCloseModal={onClose}>
      <SheetFrame title="Playback Speed" onClose={onClose} style={{ minHeight: 300, maxHeight }}>
        <ScrollView>
          {playbackSpeeds.map((rate) => (
            <Touchable
              key={rate}
              style={[styles.row, rate === speed && styles.chosen]}
              pressed="shade"
              accessibilityRole="radio"
              accessibilityState={{ checked: rate === speed }}
              onPress={() => {
                // Tapping the rate already in use also reports it and closes the sheet.
                onPick(rate)
                onClose()
              }}
            >
              <Text style={[text.body, rate === speed && styles.bold]}>
                {rate === 1 ? 'Normal' : `${rate}x`}
              </Text>
              {rate === speed && <Icon name="checkmark" color={colors.accent} />}
            </Touchable>
          ))}
        </ScrollView>
      </SheetFrame>
    </BottomSheet>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: touch + 4,
    paddingHorizontal: space.l,
    backgroundColor: colors.surface,
  },
  chosen: { backgroundColor: variables.primaryColorOpacity2 },
  bold: { fontWeight: 'bold' },
})
