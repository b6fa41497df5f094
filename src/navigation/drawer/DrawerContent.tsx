import { DrawerContentScrollView, type DrawerContentComponentProps } from '@react-navigation/drawer'
import { StyleSheet, Text, View } from 'react-native'
import { logoutApi } from '@/api/account'
import { endSession, setPushNotificationData, user, useSession } from '@/core/session'
import { Avatar } from '@/ui/Avatar'
import { colors, space, text, touch } from '@/ui/design'
import { Icon, type IconName } from '@/ui/Icon'
import { goTo } from '@/ui/navigation/moves'
import type { AppNavigation } from '@/ui/navigation/routes'
import { Touchable } from '@/ui/Touchable'

const links = [
  ['Profile', 'person-outline', 'UserProfile'],
  ['Calendar', 'calendar-outline', 'Calendar'],
  ['Downloads', 'download-outline', 'Downloads'],
  ['Settings', 'settings-outline', 'Settings'],
] as const

export function DrawerContent({ navigation }: DrawerContentComponentProps) {
  const { firstName, lastName, username, profilePic } = useSession(() => user)
  const signOut = () => {
    void logoutApi().catch(() => undefined)
    setPushNotificationData(undefined)
    endSession()
  }
  return (
    <DrawerContentScrollView>
      <View style={styles.head}>
        <Avatar uri={profilePic?.thumbnail} size={48} />
        <View style={styles.who}>
          <Text style={text.strong} numberOfLines={1}>{`${firstName} ${lastName}`}</Text>
          <Text style={text.note} numberOfLines={1}>
            {username}
          </Text>
        </View>
      </View>
      {links.map(([label, icon, route]) => (
        <Row
          key={route}
          label={label}
          icon={icon}
          onPress={() => {
            navigation.closeDrawer()
            goTo(navigation as unknown as AppNavigation, route)
          }}
        />
      ))}
      <Row label="Sign Out" icon="log-out-outline" onPress={signOut} />
    </DrawerContentScrollView>
  )
}

function Row({ label, icon, onPress }: { label: string; icon: IconName; onPress(): void }) {
  return (
    <Touchable pressed="shade" style={styles.row} onPress={onPress} accessibilityLabel={label}>
      <Icon name={icon} color={colors.soft} />
      <Text style={text.body}>{label}</Text>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: space.m, paddingBottom: space.l },
  who: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.l, minHeight: touch + 4 },
})
