import { StyleSheet, Text, View } from 'react-native'
import { colors, text } from './design'
import { Icon, type IconName } from './Icon'
import { Spoken } from './Spoken'

interface Props {
  icon: IconName
  words: string
  /** What the icon says, for screen readers. */
  label?: string
}

/** A detail in small letters behind its icon. */
export const Fact = ({ icon, words, label }: Props) => (
  <View style={styles.fact} accessible={!!label}>
    <Icon name={icon} size={16} color={colors.faint} />
    {label && <Spoken>{`${label}: `}</Spoken>}
    <Text style={[text.small, styles.words]} numberOfLines={1}>
      {words}
    </Text>
  </View>
)

const styles = StyleSheet.create({
  fact: { flexDirection: 'row', alignItems: 'center', gap: 6, flexShrink: 1 },
  words: { flexShrink: 1 },
})
