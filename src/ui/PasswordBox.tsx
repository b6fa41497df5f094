import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { Button } from './Button'
import { space } from './design'
import { FormField } from './FormField'
import { SheetFrame } from './SheetFrame'

interface Props {
  onContinuePressed(password: string): void
  loading?: boolean
  onCloseBtnPressed(): void
}

/** Asks for the account's password before something is destroyed; it stands in a `BottomSheet`. */
export function PasswordBox({ onContinuePressed, loading, onCloseBtnPressed }: Props) {
  const [typed, setTyped] = useState('')
  const [message, setMessage] = useState('')
  useObservable(observables.getPasseowdErrorMsgObservable, setMessage)
  const proceed = () => {
    if (loading) return
    const password = typed.trim()
    if (!password) setMessage('Password required')
    else if (password.length < 6) setMessage('Invalid password')
    else onContinuePressed(password)
  }
  return (
    <SheetFrame title="Enter Password" onClose={onCloseBtnPressed} busy={loading}>
      <View style={styles.contents}>
        <FormField
          secret
          autoFocus
          placeholder="Password"
          autoComplete="current-password"
          value={typed}
          onChange={(text) => {
            setTyped(text)
            setMessage('')
          }}
          message={message}
          returnKeyType="done"
          onNext={proceed}
        />
        <Button title="Continue" busy={loading} onPress={proceed} />
      </View>
    </SheetFrame>
  )
}

const styles = StyleSheet.create({ contents: { gap: space.l, padding: space.l, paddingTop: space.xs } })
