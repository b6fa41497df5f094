/*
 * Draws a centred wait with a way back, so that a slow load can be left. The row of spinner, word
 * and dots is one element to a screen reader, which gets the label instead of the separate parts.
 * The row is exported by itself too and sets no page size or background, so it can stand inside
 * another view.
 */
import { StyleSheet, Text, View } from 'react-native'
import { RoundBack } from '@/classroom'
import { AnimatingDots } from '@/ui/AnimatingDots'
import { CircularLoader } from '@/ui/CircularLoader'
import { colors, space, text } from '@/ui/design'

/** "Loading . . ." */
export const LoadingLine = () => (
  <View style={styles.line} accessible accessibilityLabel="Loading">
    <CircularLoader color={colors.faint} />
    <Text style={styles.word}>Loading</Text>
    <AnimatingDots animationDelay={150} style={styles.dots} />
  </View>
)

/** Stands for the whole page of a recorded course until the course has been loaded. */
export const LoaderScreen = ({ onBackPress }: { onBackPress(): void }) => (
  <View style={styles.page}>
    <RoundBack onPress={onBackPress} />
    <LoadingLine />
  </View>
)

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#f5f5f5' },
  line: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: space.s, minHeight: 60 },
  word: { ...text.small, fontWeight: '600' },
  dots: { fontSize: 18, color: colors.faint },
})
