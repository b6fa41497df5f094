/*
 * Shows a user name and password in a sheet for as long as a login is passed in. Closing goes
 * through a question first, and only a yes calls leave. The sheet's visibility follows the login
 * alone, so the owner has to clear it in leave for the sheet to go away.
 */
import { StyleSheet, Text, View } from 'react-native'
import { useAsk } from '@/ui/ask'
import { colors, radius, space, text } from '@/ui/design'
import { Icon, type IconName } from '@/ui/Icon'
import { Sheet } from '@/ui/Sheet'

/**
 * Both parts are shown as plain text that can be selected and copied.
 */
export interface Login {
  username: string
  password: string
}

/** The login that a new student got. It is shown this once and kept nowhere. */
export function Credentials({ login, leave }: { login: Login | undefined; leave(): void }) {
  const ask = useAsk()
  // Until the question is answered nothing changes, and a no leaves the sheet open with the login
  // still in it.
  async function close() {
    const yes = await ask({
      title: 'Alert',
      text: 'Please not this credentials somewhere before closing this dialog. We wiil not allow you to show the password after closing the dialog.\nAre you sure you want to close this dialog?',
      icon: 'warning-outline',
      tone: 'danger',
      yes: 'Ok',
      no: 'Cancel',
    })
    if (yes) leave()
  }
  // The lines are built even while there is no login, hence the optional access to its parts.
  return (
    <Sheet visible={!!login} title="Login Credentials" onClose={() => void close()}>
      <View style={styles.box}>
        <Line icon="mail-outline" label="Username :" value={login?.username} />
        <Line icon="key-outline" label="Password :" value={login?.password} />
      </View>
      <Text style={styles.warning}>
        Please note this credentials somewhere before closing this dialog. We will not allow you to show the
        password after closing this dialog
      </Text>
    </Sheet>
  )
}

/**
 * The value is optional because the line is also built without a login.
 */
const Line = ({ icon, label, value }: { icon: IconName; label: string; value?: string }) => (
  <View style={styles.line}>
    <Icon name={icon} size={20} color={colors.soft} />
    <Text style={[text.small, styles.label]}>{label}</Text>
    {/* Nobody can see it again: it must never be cut short. */}
    <Text style={[text.strong, styles.value]} selectable>
      {value}
    </Text>
  </View>
)

/**
 * The label keeps its full width and the value takes the rest of the row; a minimum width of 0
 * lets a long value shrink to that space and wrap.
 */
const styles = StyleSheet.create({
  box: {
    gap: space.m,
    padding: space.l,
    borderWidth: 1,
    borderColor: colors.edge,
    borderRadius: radius.m,
  },
  line: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  label: { flexShrink: 0 },
  value: { flex: 1, minWidth: 0 },
  warning: { ...text.small, textAlign: 'center', color: colors.danger },
})
