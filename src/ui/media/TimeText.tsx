import { StyleSheet, Text } from 'react-native'

/** A time beside a slider. Its digits are equally wide, so that the slider stands still. */
export const TimeText = ({ color = '#fff', children }: { color?: string; children: string }) => (
  <Text style={[styles.time, { color }]} maxFontSizeMultiplier={1.3}>
    {children}
  </Text>
)

const styles = StyleSheet.create({
  time: { fontSize: 14, fontWeight: '600', fontVariant: ['tabular-nums'] },
})
