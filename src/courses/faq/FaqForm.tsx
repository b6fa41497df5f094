/*
 * Draws the panel for a new question and its answer. It keeps no state: the caller owns the form,
 * and form.field ties each input to its value there. Checking and sending happen in the caller's
 * onSubmit.
 */
import { StyleSheet, Text, View } from 'react-native'
import { Button } from '@/ui/Button'
import { colors, radius, space, text } from '@/ui/design'
import type { useForm } from '@/ui/form/useForm'
import { FormField } from '@/ui/FormField'

export interface FaqValues {
  question: string
  answer: string
}

interface Props {
  /**
   * The type is taken from useForm itself, so it follows that hook without a second declaration.
   */
  form: ReturnType<typeof useForm<FaqValues>>
  /**
   * Locks Cancel and marks Submit as busy, so the form can't be dropped in the middle of a
   * request.
   */
  busy: boolean
  onSubmit(): void
  onCancel(): void
}

export const FaqForm = ({ form, busy, onSubmit, onCancel }: Props) => (
  <View style={styles.panel}>
    <Text style={text.heading}>Add FAQ</Text>
    <FormField
      label="Question"
      placeholder="Type here.."
      autoCapitalize="words"
      lines={2}
      {...form.field('question')}
    />
    <FormField label="Answer" placeholder="Type here.." lines={5} {...form.field('answer')} />
    <View style={styles.buttons}>
      <Button title="Cancel" kind="outline" style={styles.button} disabled={busy} onPress={onCancel} />
      <Button title="Submit" style={styles.button} busy={busy} onPress={onSubmit} />
    </View>
  </View>
)

const styles = StyleSheet.create({
  panel: { gap: space.l, padding: space.l, borderRadius: radius.l, backgroundColor: colors.ground },
  buttons: { flexDirection: 'row', gap: space.m },
  button: { flex: 1 },
})
