import { useState } from 'react'
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { BottomSheet } from '@/ui/BottomSheet'
import { Button } from '@/ui/Button'
import { colors, space, text } from '@/ui/design'
import { FormField } from '@/ui/FormField'
import { SheetFrame } from '@/ui/SheetFrame'

interface Props {
  title: string
  onCancel(): void
  onPassword(password: string): void
}

/** Only its buttons close it: without the password there is nothing to show beneath. */
export function PdfPassword({ title, onCancel, onPassword }: Props) {
  const [typed, setTyped] = useState('')
  const { height } = useWindowDimensions()
  const proceed = () => typed && onPassword(typed)
  return (
    <BottomSheet isVisible sticky>
      <SheetFrame title="Password Required" style={{ maxHeight: Math.max(height - 250, 260) }}>
        <ScrollView contentContainerStyle={styles.contents} keyboardShouldPersistTaps="handled">
          <Text style={text.small}>{title} is protected. Please enter a password to open this file.</Text>
          <FormField
            secret
            autoFocus
            placeholder="Password"
            value={typed}
            onChange={setTyped}
            returnKeyType="done"
            onNext={proceed}
          />
          <View style={styles.buttons}>
            <Button title="Cancel" kind="outline" style={styles.cancel} onPress={onCancel} />
            <Button title="Continue" kind="outline" style={styles.proceed} onPress={proceed} />
          </View>
        </ScrollView>
      </SheetFrame>
    </BottomSheet>
  )
}

const styles = StyleSheet.create({
  contents: { gap: space.l, padding: space.l, paddingTop: 0 },
  buttons: { flexDirection: 'row', gap: space.m },
  cancel: { flex: 1, borderColor: colors.danger },
  proceed: { flex: 1, borderColor: colors.primary },
})
