import { StyleSheet, Text } from 'react-native'
import { markedRuns } from './textMarkup'

/** A text with the chat's markup applied; it stands within a `Text`. */
export const MarkedText = ({ text }: { text: string }) =>
  markedRuns(text).map((run, at) => (
    <Text key={at} style={run.mark && styles[run.mark]}>
      {run.text}
    </Text>
  ))

const styles = StyleSheet.create({
  bold: { fontWeight: 'bold' },
  strike: { textDecorationLine: 'line-through' },
  italic: { fontStyle: 'italic' },
})
