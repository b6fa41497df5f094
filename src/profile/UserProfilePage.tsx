/*
 * Shows the signed-in user's picture, name and contact above a list of links to other pages. The
 * same component serves in two places, and the presence of `route` tells them apart: with it there
 * is a header that goes back, without it a bar with the app's name and the menu button. The user
 * and the right to edit come from the session, the wording of some links from the institution's
 * language, and every move goes through `navigation`.
 */
import { DrawerActions, useNavigation } from '@react-navigation/native'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { observables } from '@/core/hubs/observables'
import { manifest } from '@/core/manifest'
import { canEditProfile } from '@/core/profileRights'
import { auth, user, useSession } from '@/core/session'
import { getLanguage } from '@/core/words'
import { Avatar } from '@/ui/Avatar'
import { Button } from '@/ui/Button'
import { colors, radius, shadow, space, text } from '@/ui/design'
import { Header } from '@/ui/Header'
import { HeaderButton } from '@/ui/HeaderButton'
import { Icon, type IconName } from '@/ui/Icon'
import { closePage, goTo } from '@/ui/navigation/moves'
import type { AppNavigation, ScreenProps } from '@/ui/navigation/routes'
import { Touchable } from '@/ui/Touchable'

/** The signed-in user's own page. Without a route it is the home of students and parents, with the menu. */
export function UserProfilePage({ route }: Partial<ScreenProps<'UserProfile'>>) {
  const navigation = useNavigation<AppNavigation>()
  // `top` pads only the bar drawn here. `bottom` is added to the scrolled content, so the last
  // link can be scrolled clear of the system's edge.
  const { top, bottom } = useSafeAreaInsets()
  // Both functions read the imported `user` and `auth` when they are called, not a copy taken
  // earlier. `user` must be an object here, since null can't be destructured.
  const { firstName, lastName, username, phone, profilePic } = useSession(() => user)
  // Decides only whether the edit button is drawn.
  const mayEdit = useSession(() => canEditProfile(user, auth))
  // `courses` is used as it comes, while `classroom` gets an "s": "Courses" and "Classroom" give
  // "Courses and Classrooms".
  const { courses, classroom } = getLanguage()
  // The order here is the order on the page. The label is also the key and the spoken name of its
  // link, so no two may be alike. `auth.id` is read at the press, not when the list is built.
  const entries: [label: string, icon: IconName, open: () => void][] = [
    [
      `${courses} and ${classroom}s`,
      'book-outline',
      () => goTo(navigation, 'CoursesAndClassrooms', { userId: auth.id!, isMyprofile: true }),
    ],
    ['Notifications', 'notifications-outline', () => goTo(navigation, 'Notifications')],
    ['Announcements', 'megaphone-outline', () => goTo(navigation, 'NoticeBoard')],
    ['Calendar', 'calendar', () => goTo(navigation, 'Calendar')],
    [`Explore new ${courses}`, 'compass-outline', () => goTo(navigation, 'Explore')],
  ]
  // Used only by the bar without a route. The action needs a drawer navigator around this page to
  // answer it; the trigger for the unseen messages goes out first.
  const openMenu = () => {
    observables.triggerLoadUnseenMsgCountObservable(true)
    navigation.dispatch(DrawerActions.openDrawer())
  }
  // The way back closes this page by its `route.key`, which exists only when it was opened as a
  // route. Below the header both forms are the same. A missing first or last name becomes empty
  // text rather than the word "undefined", and an empty username falls back to the phone number.
  return (
    <View style={styles.page}>
      {route ? (
        <Header onBackPress={() => closePage(navigation, route.key)} middleComponent={{ text: 'Profile' }} />
      ) : (
        <View style={[styles.bar, { paddingTop: top }]}>
          <HeaderButton label="Menu" icon="menu" onPress={openMenu} />
          <Text style={styles.title} numberOfLines={1} accessibilityRole="header">
            {manifest.appName}
          </Text>
        </View>
      )}
      <ScrollView contentContainerStyle={[styles.content, { paddingBottom: bottom + space.xl }]}>
        <View style={styles.person}>
          <Avatar uri={profilePic?.thumbnail} size={96} />
          <Text style={text.title}>{`${firstName ?? ''} ${lastName ?? ''}`}</Text>
          <Text style={text.small}>{username || phone}</Text>
          {mayEdit && (
            <Button
              small
              kind="outline"
              title="Edit Profile"
              style={styles.edit}
              onPress={() => goTo(navigation, 'EditProfile')}
            />
          )}
        </View>
        {entries.map(([label, icon, open]) => (
          <Touchable
            key={label}
            pressed="shade"
            style={styles.entry}
            onPress={open}
            accessibilityLabel={label}
          >
            <Icon name={icon} color={colors.accent} />
            <Text style={[text.body, styles.label]}>{label}</Text>
            <Icon name="chevron-forward" size={18} color={colors.faint} />
          </Touchable>
        ))}
      </ScrollView>
    </View>
  )
}

/**
 * `label` takes the room that is left, which keeps the chevrons in one column at the right edge.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.ground },
  bar: { flexDirection: 'row', alignItems: 'center', minHeight: 56, backgroundColor: colors.primary },
  title: { flex: 1, fontSize: 20, fontWeight: 'bold', color: '#fff' },
  content: { gap: space.s, padding: space.l },
  person: { alignItems: 'center', gap: space.xs, paddingVertical: space.l },
  edit: { alignSelf: 'center', marginTop: space.s },
  entry: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.l,
    minHeight: 56,
    paddingHorizontal: space.l,
    borderRadius: radius.m,
    backgroundColor: colors.surface,
    ...shadow.card,
  },
  label: { flex: 1 },
})
