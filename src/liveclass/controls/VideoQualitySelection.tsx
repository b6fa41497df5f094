/*
 * Offers the upload qualities in a bottom sheet and translates a height into its short name for
 * the button in TopControls. Sheet and button read the same options, so a new quality is added in
 * one place. The sheet only reports the pressed height; the owner applies it and closes the sheet.
 */
import { StyleSheet, Text, View } from 'react-native'
import { VideoQuality } from '@/liveclass/conference/enums'
import { BottomSheet } from '@/ui/BottomSheet'
import { colors, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { SheetFrame } from '@/ui/SheetFrame'
import { Touchable } from '@/ui/Touchable'

const { LD, SD, HD, ULTRA } = VideoQuality
/**
 * Rows appear in this order. The height is the React key, the mark of the selected row and the
 * value reported, so each must be different.
 */
const options = [
  { height: LD, name: 'LD', title: '180p - Low Definition (LD)' },
  { height: SD, name: 'SD', title: '360p - Standard Definition (SD)' },
  { height: HD, name: 'HD', title: '720p - High Definition (HD)' },
  { height: ULTRA, name: '4K', title: '2160p - Ultra High Definition (4K)' },
]

/**
 * A height that matches no option is called HD, though no row in the sheet is then marked as
 * selected.
 */
export const qualityName = (height: number) =>
  options.find((option) => option.height === height)?.name ?? 'HD'

interface Props {
  visible: boolean
  selected: number
  onClose(): void
  onPressOption(height: number): void
}

/** How fine the user's own picture is sent. */
export function VideoQualitySelection({ visible, selected, onClose, onPressOption }: Props) {
  return (
    <BottomSheet isVisible={visible} onForceCloseModal={onClose}>
      <SheetFrame title="Video Upload Quality" onClose={onClose}>
        <View style={styles.rows}>
          {options.map(({ height, title }) => (
            <Touchable
              key={height}
              style={styles.row}
              pressed="shade"
              accessibilityState={{ selected: height === selected }}
              onPress={() => onPressOption(height)}
            >
              <Text style={[text.body, styles.title, height === selected && styles.bold]}>{title}</Text>
              <Icon name="chevron-forward" size={20} color={height === selected ? '#000' : colors.edge} />
            </Touchable>
          ))}
        </View>
      </SheetFrame>
    </BottomSheet>
  )
}

/**
 * The title takes the free width and so pushes the arrow to the right edge.
 */
const styles = StyleSheet.create({
  rows: { paddingBottom: space.s },
  row: { flexDirection: 'row', alignItems: 'center', minHeight: 48, paddingHorizontal: space.l },
  title: { flex: 1 },
  bold: { fontWeight: 'bold' },
})
