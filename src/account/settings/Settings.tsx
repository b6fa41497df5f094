/*
 * Shows the settings menu, whose rows open other pages, unfold a group or start a mail. What is
 * offered depends on the right to edit the profile, on the platform and on what the user's record
 * already holds. The only state of its own is whether the security group is unfolded. All three
 * rows of that group lead to the same Security page, which picks its form by the type it is given.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { supportEmail } from '@/core/services/env'
import { manifest } from '@/core/user/manifest'
import { canEditProfile } from '@/core/user/profileRights'
import { auth, user, useSession } from '@/core/user/session'
import { showToast } from '@/core/common/toast'
import { useMe } from '@/core/user/me'
import { openAddress } from '@/platform/openAddress'
import { isWeb, os } from '@/platform/os'
import { colors, space, text } from '@/ui/design'
import { Icon, type IconName } from '@/ui/Icon'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Screen } from '@/ui/Screen'
import { Touchable } from '@/ui/Touchable'

export function Settings({ route }: ScreenProps<'Settings'>) {
  const moves = useMoves()
  // The route may come without params. This start value counts for the first render only; after
  // that the row's own presses decide.
  const [showView, setShowView] = useState(!!route.params?.isAlertClicked)
  const me = useMe()
  // Without this right the e-mail and phone rows are gone, and the security row speaks of the
  // password alone. Delete Account then remains on iOS only. user and auth are read inside the
  // callback, so each run sees their current values.
  const mayEdit = useSession(() => canEditProfile(user, auth))
  // These words start both the title and the description of a row: with no username it reads "Add
  // Email" and "Add your email address".
  const email = me.username ? 'Change' : 'Add'
  const phone = me.phone ? 'Change' : 'Add'
  // Calling this during render only builds the press handler; the page opens when the handler
  // runs.
  const security = (type: 'email' | 'phone' | 'password') => () => moves.push('Security', { type })
  // When the mail address can't be opened, the toast shows it, so the user can still write from
  // elsewhere.
  const writeMail = () =>
    void openAddress(`mailto:${supportEmail}`).catch(() => showToast(`Write to us at ${supportEmail}`))

  return (
    <Screen scroll ground={colors.ground} contentStyle={styles.list}>
      <Entry
        title="Login & Security"
        about={`Update your ${mayEdit ? 'email, phone, ' : ''}password`}
        icon={showView ? 'chevron-up' : 'chevron-forward'}
        expanded={showView}
        onPress={() => setShowView(!showView)}
      />
      {showView && (
        <View style={styles.group}>
          {mayEdit && (
            <>
              <Entry
                title={`${email} Email`}
                about={`${email} your email address`}
                onPress={security('email')}
                inner
              />
              <Entry
                title={`${phone} Phone`}
                about={`${phone} your phone number`}
                onPress={security('phone')}
                inner
              />
            </>
          )}
          <Entry title="Change Password" about="Update your password" onPress={security('password')} inner />
        </View>
      )}
      {os === 'android' && !isWeb && (
        <Entry
          title="Storage"
          about="Manage downloads and storage"
          onPress={() => moves.push('StorageSettings')}
        />
      )}
      <Entry title="Contact Us" about="Need help? Contact us" onPress={writeMail} />
      {(mayEdit || os === 'ios') && (
        <Entry
          title="Delete Account"
          about={`Delete your ${manifest.appName} account`}
          onPress={() => moves.push('DeleteAccount')}
        />
      )}
    </Screen>
  )
}

interface EntryProps {
  title: string
  about: string
  onPress(): void
  icon?: IconName
  /**
   * Marks a row inside the unfolded group, which gets its own ground and a line below.
   */
  inner?: boolean
  /**
   * Given only by the row that unfolds; for the others it stays undefined, so they claim neither
   * an open nor a closed state.
   */
  expanded?: boolean
}

/**
 * Title and description are joined into one label, so a screen reader has the whole row in one go.
 */
const Entry = ({ title, about, onPress, icon = 'chevron-forward', inner, expanded }: EntryProps) => (
  <Touchable
    style={[styles.row, inner && styles.inner]}
    pressed="shade"
    onPress={onPress}
    accessibilityLabel={`${title}. ${about}`}
    accessibilityState={{ expanded }}
  >
    <View style={styles.words}>
      <Text style={text.strong}>{title}</Text>
      <Text style={text.small}>{about}</Text>
    </View>
    <Icon name={icon} size={20} color={colors.faint} />
  </Touchable>
)

/**
 * The group's negative top margin cancels the list's gap of the same size, so the unfolded rows
 * sit right under their heading.
 */
const styles = StyleSheet.create({
  list: { padding: 0, paddingTop: space.m, gap: space.s },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 72,
    paddingHorizontal: space.l,
    paddingVertical: space.m,
    backgroundColor: colors.surface,
  },
  words: { flex: 1, gap: 2 },
  group: { marginTop: -space.s, marginLeft: space.l, borderLeftWidth: 4, borderLeftColor: colors.primary },
  inner: { backgroundColor: colors.disabled, borderBottomWidth: 1, borderBottomColor: colors.line },
})
