/*
 * Lays out label and value pairs two to a row. The label serves as the key, so no two facts in one
 * list may share it.
 */
import { StyleSheet, Text, View } from 'react-native'
import { space, text } from '@/ui/design'

/** Short facts in two columns, each under its label. */
export const Facts = ({ facts }: { facts: readonly (readonly [label: string, value: string])[] }) => (
  <View style={styles.facts}>
    {facts.map(([label, value]) => (
      <View key={label} style={styles.fact}>
        <Text style={text.note}>{label}</Text>
        <Text style={styles.value}>{value}</Text>
      </View>
    ))}
  </View>
)

/**
 * The space between the columns is padding inside the 50%. A gap added to two halves would exceed
 * the row and wrap the second fact.
 */
const styles = StyleSheet.create({
  facts: { flexDirection: 'row', flexWrap: 'wrap', rowGap: space.s },
  fact: { width: '50%', paddingRight: space.s },
  value: { ...text.small, color: text.body.color, fontWeight: '500' },
})
