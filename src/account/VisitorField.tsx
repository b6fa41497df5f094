import type { ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import { PanelMessage } from './PanelMessage'

/** A field on the coloured panel, with its message below. */
export const VisitorField = ({ message, children }: { message?: string; children: ReactNode }) => (
  <View style={styles.field}>
    {children}
    <PanelMessage>{message}</PanelMessage>
  </View>
)

const styles = StyleSheet.create({ field: { gap: 6 } })
