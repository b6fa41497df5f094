/*
 * Draws the side menu and carries out its entries. The rows come from `menuOf`, which gets the
 * user, the institution and the tester flag; inviting friends, signing out and the policies are
 * added here. Entries that lead to a page go through `open`, which closes the drawer and then
 * navigates. Whether the drawer is open decides about the back handler, the first drawing and
 * whether the menu counts as covered.
 */
import { useEffect, useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { getDrawerStatusFromState, type DrawerContentComponentProps } from '@react-navigation/drawer'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useUpdateCheck } from '@/account'
import { useHeld } from '@/core/hubs/hub'
import { isInClass } from '@/core/live/liveClassroomData'
import { showToast } from '@/core/common/toast'
import { useInstitution, useMe } from '@/core/user/me'
import { getIamInappTesterObservable } from '@/payments/inAppTester'
import { appVersion } from '@/platform/appInfo'
import { beneath } from '@/platform/beneath'
import { useAsk } from '@/ui/ask'
import { Badge } from '@/ui/Badge'
import { useWaiting } from '@/ui/data/waiting'
import { colors, space, text, touch } from '@/ui/design'
import { Icon, type IconName } from '@/ui/Icon'
import { PipModule } from '@/ui/media/PipModule'
import { addBackHandler } from '@/ui/navigation/back'
import { useBareScreen } from '@/ui/navigation/foot'
import { goTo } from '@/ui/navigation/moves'
import type { AppNavigation } from '@/ui/navigation/routes'
import { Touchable } from '@/ui/Touchable'
import { inviteFriends } from './inviteFriends'
import { menuOf } from './menu'
import { onLogoutPress } from './signOut'
import { UserData } from './UserData'

/** The menu beside the home. It lives as long as the session, also while it is closed. */
export function DrawerContent({ navigation, state }: DrawerContentComponentProps) {
  const { top, left, bottom } = useSafeAreaInsets()
  // The hooks bring fresh values into each render, so the entries follow changes of the user,
  // institution or tester flag.
  const viewer = {
    user: useMe(),
    enterprise: useInstitution(),
    isTester: useHeld(getIamInappTesterObservable),
  }
  const unseenMsgCount = useWaiting('complaints')
  const ask = useAsk()
  useUpdateCheck()
  // The navigator's state is the one source for this; the menu keeps no open flag of its own.
  const isOpen = getDrawerStatusFromState(state) === 'open'
  useBareScreen(isOpen)
  useEffect(() => {
    // The handler is registered only while the drawer is open, so a closed one doesn't take the
    // back key from the pages.
    if (!isOpen) return
    const remove = addBackHandler('overlay', () => {
      navigation.closeDrawer()
      return true
    })
    // In a browser the drawer closes by itself at the same key, which must not reach the page behind it.
    return () => void setTimeout(remove)
  }, [isOpen, navigation])
  // Beside a home that is just being drawn, nobody sees it.
  const [isDrawn, setDrawn] = useState(false)
  // A drawer that starts closed is drawn after 500 ms. Opening it earlier clears that timer and
  // starts one of 0 ms. `isDrawn` is never set back, so the menu stays mounted after closing.
  useEffect(() => {
    const timer = setTimeout(() => setDrawn(true), isOpen ? 0 : 500)
    return () => clearTimeout(timer)
  }, [isOpen])

  // Takes the arguments of `goTo` without the navigation, which is filled in here. The type is
  // derived from `goTo`, so a change of its parameters carries over.
  const open = (...page: Parameters<typeof goTo> extends [unknown, ...infer Page] ? Page : never) => {
    navigation.closeDrawer()
    goTo(navigation as unknown as AppNavigation, ...page)
  }
  // The order matters: the floating player is told to close first, without waiting, then the live
  // class is checked, and only then comes the question. Signing out starts after a "Continue".
  const onSignOutPressed = async () => {
    void PipModule.closePipVideoPlayerActivity()
    // During a live class the attempt ends with this message, before the question is asked.
    if (await isInClass()) return showToast('Please leave from the active live class and try again')
    const sure = await ask({
      title: 'Sign Out',
      text: 'Are you sure you want to sign out?',
      icon: 'warning-outline',
      tone: 'warning',
      no: 'Cancel',
      yes: 'Continue',
    })
    if (sure) void onLogoutPress()
  }
  // If opened before the timer has run, the menu is drawn at once, but `beneath` still treats it
  // as covered until `isDrawn` is set. That makes even an early opening pass from covered to
  // uncovered. Hooks must stay above this return.
  if (!isDrawn && !isOpen) return null
  // The routes serve as React keys, so `menuOf` must not return the same route twice. The waiting
  // count goes to the `Complaints` row alone.
  return (
    <View
      style={[styles.menu, { paddingTop: top, paddingLeft: left, paddingBottom: bottom }]}
      // In browsers it takes the focus when it is uncovered, also if it opens before it was ever drawn.
      tabIndex={-1}
      {...beneath(!isOpen || !isDrawn)}
    >
      <ScrollView contentContainerStyle={styles.entries}>
        <UserData openProfile={() => open('UserProfile')} close={() => navigation.closeDrawer()} />
        <View style={styles.divider} />
        {menuOf(viewer).map(({ label, icon, route, params }) => (
          <Row
            key={route}
            label={label}
            icon={icon}
            count={route === 'Complaints' ? unseenMsgCount : 0}
            onPress={() => open(route, params?.(viewer.user) as never)}
          />
        ))}
        <View style={styles.divider} />
        <Row
          label="Invite Friends"
          icon="share-social-outline"
          onPress={() => {
            // The drawer is closed before the invitation starts, and nothing here waits for its
            // result.
            navigation.closeDrawer()
            void inviteFriends()
          }}
        />
        <Row label="Sign Out" icon="log-out-outline" onPress={() => void onSignOutPressed()} />
      </ScrollView>
      <View style={styles.foot}>
        <Touchable style={styles.terms} onPress={() => open('PrivacyPolicy')} accessibilityRole="link">
          <Text style={[text.small, styles.link]}>Terms and Policies</Text>
        </Touchable>
        <Text style={text.note}>V {appVersion}</Text>
      </View>
    </View>
  )
}

interface RowProps {
  label: string
  icon: IconName
  count?: number
  onPress(): void
}

/**
 * A count of 3 adds ", 3 new" to the spoken label; for 0 or no count the label is spoken alone.
 */
const Row = ({ label, icon, count, onPress }: RowProps) => (
  <Touchable
    pressed="shade"
    style={styles.row}
    onPress={onPress}
    accessibilityLabel={count ? `${label}, ${count} new` : label}
  >
    <Icon name={icon} size={22} color={colors.soft} />
    <Text style={[text.body, styles.label]} numberOfLines={1}>
      {label}
    </Text>
    <Badge count={count} />
  </Touchable>
)

const styles = StyleSheet.create({
  menu: { flex: 1, backgroundColor: colors.surface },
  entries: { paddingVertical: space.s },
  divider: {
    height: StyleSheet.hairlineWidth,
    marginVertical: space.s,
    backgroundColor: colors.edge,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.l,
    minHeight: touch + 4,
    paddingHorizontal: space.l + 4,
  },
  label: { flex: 1 },
  foot: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    minHeight: touch + 4,
    paddingHorizontal: space.l + 4,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.line,
  },
  terms: { minHeight: touch, justifyContent: 'center' },
  link: { color: colors.accent },
})
