/*
 * Lets the user give stars and a message, starting from what was said before, and hands both to
 * the caller on Submit. The typed state lives here, while sending is up to the caller, who shows
 * it through `busy`; that locks the stars and the text field meanwhile.
 */
import { useState, type ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Button } from './Button'
import { space, text } from './design'
import { FormField } from './FormField'
import { useUnsavedWork } from './navigation/useUnsavedWork'
import { Screen } from './Screen'
import { StarPicker } from './StarPicker'

export interface TypedReview {
  stars: number
  /** Without the blanks around it. */
  message: string
}

interface Props {
  picture: ReactNode
  name?: string
  /** Stands over the stars. */
  question?: string
  /** What was said before. */
  start: { stars?: number; message?: string }
  busy: boolean
  /**
   * `stars` is at least 1, since Submit is disabled at 0; `message` may be empty.
   */
  onSubmit(review: TypedReview): void
}

/** Stars and words for somebody or something; a page with its own way back. */
export function ReviewForm({ picture, name, question, start, busy, onSubmit }: Props) {
  // `start` fills the fields at mount only. A caller that loads the earlier review should mount
  // the form once it is there, as later changes don't reach the fields.
  const [stars, setStars] = useState(start.stars ?? 0)
  const [message, setMessage] = useState(start.message ?? '')
  // Compares with `start` instead of noting that something was touched: going from 4 stars to 5
  // and back to 4 leaves no unsaved work. The message is compared untrimmed, so one added blank
  // counts.
  useUnsavedWork(stars !== (start.stars ?? 0) || message !== (start.message ?? ''))
  return (
    <Screen
      scroll
      contentStyle={styles.contents}
      footer={
        <Button
          title="Submit"
          disabled={!stars}
          busy={busy}
          onPress={() => onSubmit({ stars, message: message.trim() })}
        />
      }
    >
      <View style={styles.rated}>
        {picture}
        <Text style={[text.heading, styles.centred]} accessibilityRole="header">
          {name}
        </Text>
        {!!question && <Text style={[text.small, styles.centred]}>{question}</Text>}
        <StarPicker stars={stars} onChange={setStars} disabled={busy} />
      </View>
      <Text style={text.strong}>Add Review</Text>
      <Text style={text.small}>Do you have any suggestion? Let us know in the field below.</Text>
      <FormField
        lines={4}
        placeholder="Type a message..."
        value={message}
        onChange={setMessage}
        selectTextOnFocus
        disabled={busy}
      />
    </Screen>
  )
}

const styles = StyleSheet.create({
  contents: { paddingTop: 72, gap: space.s },
  rated: { alignItems: 'center', gap: space.m, paddingBottom: space.l },
  centred: { textAlign: 'center' },
})
