import { StyleSheet, Text, View } from 'react-native'
import type { ReactNode } from 'react'
import { variables } from '@/core/theme'
import { text } from '@/ui/design'

/** A field on the coloured panel, with its message in a colour that can be read there. */
export const VisitorField = ({ message, children }: { message?: string; children: ReactNode }) => (
  <View style={styles.field}>
    {children}
    {message ? (
      <Text style={styles.message} accessibilityRole="alert">
        {message}
      </Text>
    ) : null}
  </View>
)

const styles = StyleSheet.create({
  field: { gap: 6 },
  message: { ...text.small, fontWeight: '600', color: variables.primaryPalette2 },
})
