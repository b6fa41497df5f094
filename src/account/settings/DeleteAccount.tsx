/*
 * Lists what deleting the account takes away, asks for the password and sends the deletion. A
 * press goes through the local password checks, the live class check and the question, in that
 * order, and the request starts only when all have passed. One message state under the field
 * serves both the local checks and the server's refusal. Success ends the session, so nothing here
 * navigates away.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { deleteUserAccountApi } from '@/api/loginChange'
import { asFailure, somethingWrong } from '@/core/services/failure'
import { isInClass } from '@/core/live/liveClassroomData'
import { manifest } from '@/core/user/manifest'
import { endSession } from '@/core/user/session'
import { showToast } from '@/core/common/toast'
import { type Words } from '@/core/common/words'
import { useInstitution, useWords } from '@/core/user/me'
import { push } from '@/platform/push'
import { useAsk } from '@/ui/ask'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { colors, radius, space, text } from '@/ui/design'
import { FormField } from '@/ui/FormField'
import { Icon } from '@/ui/Icon'
import { Screen } from '@/ui/Screen'

/**
 * A college gets eight lines, others five, because Departments, Programs and the college
 * classrooms are left out for them. The texts also serve as React keys in the list, so no two of
 * them may be equal.
 */
const lossesOf = (words: Words, isCollege: boolean) => [
  `Remove your profile from ${manifest.appName}.`,
  ...(isCollege ? ['Delete you from all of your Departments.', 'Delete you from all of your Programs.'] : []),
  `Delete you from all of your ${words.courses_small}.`,
  ...(isCollege ? [`Delete you from all of your ${words.clg_classrooms_small}.`] : []),
  `Delete you from all of your ${words.classroom_small}s.`,
  'Delete you from all of your Teams.',
  'Some information may still be visible to others, such as messages you sent.',
]

/** The user's own account, gone for good after the password and a last question. */
export function DeleteAccount() {
  const institution = useInstitution()
  const words = useWords()
  const [typed, setTyped] = useState('')
  const [message, setMessage] = useState('')
  const ask = useAsk()
  const { start } = useAction(deleteUserAccountApi, {
    cover: true,
    // Notifications already delivered belong to the account that is gone, so they are cleared
    // before the session ends.
    saved: () => {
      push.clearDelivered()
      endSession()
    },
    // A wrong password gives null here because undo shows it under the field; other failures get
    // the general text. Both compare the server's exact wording, so they have to change together.
    failed: ({ message: said }) => (said === 'Incorrect Password' ? null : somethingWrong),
    undo: (error) => {
      if (asFailure(error).message === 'Incorrect Password') setMessage('Incorrect Password')
    },
  })

  const onDelete = async () => {
    // Spaces alone count as no password. The trimmed text is both what is tested and what is sent.
    const password = typed.trim()
    // The password goes into the address, where dots alone can't stand; they are nobody's password.
    const isDots = password === '.' || password === '..'
    // For example, ".." gives 'Incorrect Password' without a request, an empty field asks for the
    // password, and "abc" gives an empty string, which clears an earlier message and lets the
    // deletion go on.
    const wrong = isDots ? 'Incorrect Password' : password ? '' : 'Please enter your password'
    setMessage(wrong)
    if (wrong) return
    // Asked before the question, so that nobody confirms a deletion that is then turned down for a
    // running class.
    if (await isInClass()) return showToast('Please leave from the active live class and try again')
    const sure = await ask({
      title: 'Delete',
      text: 'Are you sure you want to delete your account?',
      icon: 'trash-outline',
      tone: 'danger',
      yes: 'Delete',
      no: 'Cancel',
    })
    if (sure) start(password)
  }

  return (
    <Screen scroll title="Delete Account" ground={colors.ground}>
      <View style={styles.warning}>
        <Icon name="warning" color={colors.danger} size={28} />
        <View style={styles.losses}>
          <Text style={[text.strong, styles.red]}>Deleting your account will: </Text>
          {lossesOf(words, !!institution.features?.enableCollegeHierarchy).map((loss) => (
            <View key={loss} style={styles.loss}>
              <Text style={text.body}>•</Text>
              <Text style={[text.body, styles.words]}>{loss}</Text>
            </View>
          ))}
        </View>
      </View>
      <Text style={[text.strong, styles.final]}>Once your account is deleted, it cannot be recovered.</Text>
      <FormField
        label="To delete your account, confirm your password."
        placeholder="Password"
        secret
        autoComplete="current-password"
        value={typed}
        onChange={(text) => {
          // A new keystroke makes the old complaint outdated, so both states change together.
          setTyped(text)
          setMessage('')
        }}
        message={message}
      />
      <Button kind="danger" title="Delete Account" onPress={() => void onDelete()} />
    </Screen>
  )
}

const styles = StyleSheet.create({
  warning: {
    flexDirection: 'row',
    gap: space.m,
    padding: space.l,
    borderRadius: radius.m,
    backgroundColor: colors.surface,
  },
  losses: { flex: 1, gap: 6 },
  red: { color: colors.danger },
  loss: { flexDirection: 'row', gap: space.s },
  words: { flex: 1 },
  final: { textAlign: 'center' },
})
