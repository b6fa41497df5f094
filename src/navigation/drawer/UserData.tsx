/*
 * Draws the signed-in account as a row that, for a family, unfolds into the other accounts. News
 * of a user goes from the app-user observable through followUser and parentAfter into keepParent,
 * so the stored parent record stays current while this component is mounted. The list is worked
 * out from that record and the current auth on each render. Choosing an account first asks whether
 * a live class is running and then hands over to switchAccount, which replaces the session.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/common/ids'
import { isInClass } from '@/core/live/liveClassroomData'
import { auth, keepParent, parentData, useSession } from '@/core/user/session'
import { showToast } from '@/core/common/toast'
import { useMe } from '@/core/user/me'
import type { UserRecord } from '@/records/user'
import { Avatar } from '@/ui/Avatar'
import { Button } from '@/ui/Button'
import { colors, space, text } from '@/ui/design'
import { Icon, type IconName } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'
import { getAllUsers, parentAfter } from './parentRecord'
import { switchAccount } from './switchAccount'

/**
 * parentAfter hands back the very same object when the news does not concern the parent, so the
 * identity check saves a needless write. While a child is signed in, the child's own news ends
 * here.
 */
function followUser(changed: UserRecord) {
  const next = parentAfter(parentData, auth, changed)
  if (next && next !== parentData) keepParent(next)
}

/** Who is signed in; a parent also finds the children's accounts here and goes over to them. */
export function UserData({ openProfile, close }: { openProfile(): void; close(): void }) {
  const shown = useMe()
  const signedIn = useSession(() => auth)
  // Empty unless the signed-in account belongs to the stored family; otherwise it holds the
  // signed-in account too, which is filtered out again below.
  const allUsers = getAllUsers(
    useSession(() => parentData),
    signedIn,
  )
  const [showSwitchUsers, setShowSwitchUsers] = useState(false)
  // Handles the record that was there before the subscription below began; the observable then
  // brings later ones. Being an effect event, it may read shown without becoming a dependency, so
  // it runs on mount and not on every change.
  const onStart = useEffectEvent(() => followUser(shown))
  useEffect(() => onStart(), [])
  useObservable(observables.getAppUserObservable, followUser)

  const isFamily = allUsers.length > 1
  // Without a family the row leads to the profile. For a user without tutorProfile the home
  // already is UserProfileScreen, so closing the drawer is enough to get there.
  const onHeader = () => {
    if (isFamily) return setShowSwitchUsers(!showSwitchUsers)
    if (shown.tutorProfile) openProfile()
    else close()
  }
  const onUser = async (account: UserRecord) => {
    // Checked before switching, because a switch ends the current session. The result of
    // switchAccount is dropped, as it reports its own failures.
    if (await isInClass()) return showToast('Please leave from the active live class and try again')
    void switchAccount(account)
  }
  return (
    <View>
      <UserItem
        child={shown}
        large
        icon={isFamily ? (showSwitchUsers ? 'chevron-up' : 'chevron-down') : 'chevron-forward'}
        expanded={isFamily ? showSwitchUsers : undefined}
        onPress={onHeader}
      />
      {isFamily && showSwitchUsers && (
        <View style={styles.accounts}>
          <Button
            kind="outline"
            title="View Profile"
            style={styles.profile}
            onPress={() => {
              // Folded first, since this state outlives the visit to the profile if the drawer
              // stays mounted.
              setShowSwitchUsers(false)
              openProfile()
            }}
          />
          {allUsers
            .filter(({ id }) => !sameId(id, signedIn.id))
            .map((account) => (
              <UserItem
                key={account.id}
                child={account}
                icon="chevron-forward"
                onPress={() => void onUser(account)}
              />
            ))}
        </View>
      )}
    </View>
  )
}

interface ItemProps {
  child: UserRecord
  icon: IconName
  large?: boolean
  /**
   * Left undefined for rows that do not unfold, so that no expanded or collapsed state is
   * announced for them.
   */
  expanded?: boolean
  onPress(): void
}

function UserItem({ child, icon, large = false, expanded, onPress }: ItemProps) {
  // Trimming covers a missing half: 'Meera' without a last name gives 'Meera', not 'Meera '.
  const name = `${child.firstName ?? ''} ${child.lastName ?? ''}`.trim()
  return (
    <Touchable pressed="shade" style={styles.user} onPress={onPress} accessibilityState={{ expanded }}>
      <Avatar uri={child.profilePic?.thumbnail} size={large ? 52 : 40} />
      <View style={styles.who}>
        <View style={styles.name}>
          <Text style={[text.strong, styles.words]} numberOfLines={large ? 2 : 1}>
            {name}
          </Text>
          {large && child.profileLocked && <Icon name="lock-closed" size={14} color={colors.soft} />}
        </View>
        <Text style={text.small} numberOfLines={1}>
          {child.username || child.phone}
        </Text>
      </View>
      <Icon name={icon} size={20} color={colors.faint} />
    </Touchable>
  )
}

const styles = StyleSheet.create({
  user: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 60,
    paddingHorizontal: space.l,
    paddingVertical: space.s,
  },
  who: { flex: 1 },
  name: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  words: { flexShrink: 1 },
  profile: { marginHorizontal: space.l },
  accounts: { gap: space.xs, paddingTop: space.s },
})
