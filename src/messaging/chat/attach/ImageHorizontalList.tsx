import { ScrollView, StyleSheet, View } from 'react-native'
import { colors, space } from '@/ui/design'
import { Picture } from '@/ui/Picture'
import { Touchable } from '@/ui/Touchable'
import type { Attachment } from './useAttachments'

interface Props {
  documents: readonly Attachment[]
  selectedImageIndex: number
  onPress(index: number): void
}

/** The photos that are sent together; the framed one is on show. */
export const ImageHorizontalList = ({ documents, selectedImageIndex, onPress }: Props) => (
  <View>
    <ScrollView horizontal keyboardShouldPersistTaps="always" contentContainerStyle={styles.list}>
      {documents.map(({ uri }, index) => (
        <Touchable
          key={uri}
          style={[styles.photo, index === selectedImageIndex && styles.selected]}
          onPress={() => onPress(index)}
          accessibilityLabel={`Photo ${index + 1}`}
          accessibilityState={{ selected: index === selectedImageIndex }}
        >
          <Picture uri={uri} />
        </Touchable>
      ))}
    </ScrollView>
  </View>
)

const styles = StyleSheet.create({
  list: { gap: space.s, paddingHorizontal: space.s, paddingTop: space.s },
  photo: {
    width: 70,
    height: 70,
    overflow: 'hidden',
    borderWidth: 3,
    borderColor: 'transparent',
    borderRadius: 6,
  },
  selected: { borderColor: colors.primary },
})
