import { StyleSheet, Text, View } from 'react-native'
import { space, text } from '@/ui/design'

interface Props {
  vision?: readonly string[]
  mission?: readonly string[]
  /** Stands in place of a list that is empty. */
  missing?: string
}

/** What an institution or a department wants to be, and what it does for that. */
export const Statements = ({ vision, mission, missing }: Props) => (
  <>
    <Section title="Vision" entries={vision} missing={missing} />
    <Section title="Mission" entries={mission} missing={missing} />
  </>
)

const Section = ({
  title,
  entries = [],
  missing,
}: {
  title: string
  entries?: readonly string[]
  missing?: string
}) => (
  <View style={styles.section}>
    <Text style={text.heading} accessibilityRole="header">
      {title}
    </Text>
    {entries.map((entry) => (
      <View key={entry} style={styles.entry}>
        <Text style={text.strong}>*</Text>
        <Text style={[text.body, styles.words]}>{entry}</Text>
      </View>
    ))}
    {!entries.length && !!missing && <Text style={[text.small, styles.missing]}>{missing}</Text>}
  </View>
)

const styles = StyleSheet.create({
  section: { gap: space.s },
  entry: { flexDirection: 'row', gap: space.s },
  words: { flex: 1 },
  missing: { fontStyle: 'italic' },
})
