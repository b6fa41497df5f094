import { StyleSheet, Text, View } from 'react-native'
import { colors, text } from '@/ui/design'
import { Icon, type IconName } from '@/ui/Icon'

/** A fact of a class, behind the sign for its kind. */
export const IconLine = ({ icon, children }: { icon: IconName; children: string }) => (
  <View style={styles.line}>
    <Icon name={icon} size={16} color={colors.faint} />
    <Text style={[text.small, styles.words]}>{children}</Text>
  </View>
)

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  words: { flex: 1 },
})
