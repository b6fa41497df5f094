import { useEffect, useState } from 'react'
import { StyleSheet, Text } from 'react-native'
import { signInWithEmailApi } from '@/api/account'
import { LoginState } from '@/core/common/enums'
import { environmentsProd } from '@/core/services/env'
import { startSession } from '@/core/user/session'
import { useRoot } from '@/root/state'
import { colors, radius, shadow, space, text, touch } from '@/ui/design'
import { Sheet } from '@/ui/Sheet'
import { Touchable } from '@/ui/Touchable'

interface Account {
  id: number
  name: string
  about: string
  email: string
  password: string
}

/** Only while the app is developed: signs in as somebody of the sandbox's institution. */
export function SandboxAccounts() {
  const { loginState } = useRoot()
  const [accounts, setAccounts] = useState<Account[]>([])
  const [open, setOpen] = useState(false)
  useEffect(() => {
    fetch(environmentsProd.apiGatewayUrl.replace('/actuator/health', '/__test')).then(
      async (reply) => setAccounts(((await reply.json()) as { accounts: Account[] }).accounts),
      () => undefined,
    )
  }, [])
  if (loginState !== LoginState.need_login || !accounts.length) return null

  const signIn = async ({ email, password }: Account) => {
    setOpen(false)
    const reply = await signInWithEmailApi({ username: email, password })
    await startSession(reply, { parent: reply.user.children?.length ? reply : undefined })
  }
  return (
    <>
      <Touchable style={styles.pill} onPress={() => setOpen(true)}>
        <Text style={styles.word}>Sandbox accounts</Text>
      </Touchable>
      <Sheet visible={open} title="Sign in as" onClose={() => setOpen(false)}>
        {accounts.map((account) => (
          <Touchable
            key={account.id}
            pressed="shade"
            style={styles.account}
            onPress={() => void signIn(account)}
          >
            <Text style={text.strong}>{account.name}</Text>
            <Text style={text.small}>{account.about}</Text>
          </Touchable>
        ))}
      </Sheet>
    </>
  )
}

const styles = StyleSheet.create({
  pill: {
    position: 'absolute',
    right: space.m,
    top: space.s,
    minHeight: touch,
    justifyContent: 'center',
    paddingHorizontal: space.l,
    borderRadius: radius.round,
    backgroundColor: colors.surface,
    ...shadow.raised,
  },
  word: { ...text.small, color: colors.accent },
  account: { minHeight: touch, justifyContent: 'center', paddingVertical: space.s },
})
