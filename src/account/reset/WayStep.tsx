/*
 * Offers e-mail and phone as the two ways to reset a password and reports the choice as 'email' or
 * 'phone'; it keeps no state and leaves the next step to onPick.
 */
import { StyleSheet, Text } from 'react-native'
import { PanelButton } from '@/account/PanelButton'
import type { Way } from '@/account/WaySheet'
import { text } from '@/ui/design'

export const WayStep = ({ onPick }: { onPick(way: Way): void }) => (
  <>
    <Text style={styles.text}>
      You can reset your password either by email or the phone number linked with your account.
    </Text>
    <PanelButton icon="mail-outline" title="Reset password using email" onPress={() => onPick('email')} />
    <PanelButton icon="call-outline" title="Reset password using phone" onPress={() => onPick('phone')} />
  </>
)

const styles = StyleSheet.create({ text: { ...text.body, color: '#fff' } })
