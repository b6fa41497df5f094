/*
 * Builds the signed-in user's profile page from a head, an optional address reminder and a list of
 * sections. Students first pass through a component that loads their figures; tutors go straight
 * to the shared layout. ownEntries decides from user, institution, rights and figures which
 * sections there are, and each one opens its page through moves. The route is optional, and its
 * absence turns the page into a home without a way back.
 */
import { ScrollView, StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useHeld } from '@/core/hubs/hub'
import { pageObservable } from '@/core/hubs/profilePageObservable'
import { canEditProfile } from '@/core/user/profileRights'
import { auth, user, useSession } from '@/core/user/session'
import { variables } from '@/core/common/theme'
import { useInstitution, useMe } from '@/core/user/me'
import { getIamInappTesterObservable } from '@/payments/inAppTester'
import { RefreshControl } from '@/platform/refresh'
import { ProfileOption } from '@/profile/ProfileOption'
import { AddressHeader } from '@/ui/AddressHeader'
import { AppStatusBar } from '@/ui/AppStatusBar'
import { colors, column, radius, space } from '@/ui/design'
import { useMoves } from '@/ui/navigation/useMoves'
import { useRoomForFloating } from '@/ui/navigation/foot'
import type { ScreenProps } from '@/ui/navigation/routes'
import { ownEntries, type OwnProfile } from './ownEntries'
import { StudentBar } from './StudentBar'
import { usePhotoMenu } from './usePhotoMenu'
import { UserDetails } from './UserDetails'
import { useStudentFigures } from './useStudentFigures'

/**
 * Partial, because the page is also rendered outside a navigator's screen, where route is
 * undefined.
 */
type Props = Partial<ScreenProps<'UserProfile'>>

/** The signed-in user's own page. Without a route it is the home of students and parents. */
export function UserProfilePage(props: Props) {
  // The two branches are different components, so a change of this flag mounts the page anew.
  const isTutor = useSession(() => !!user.tutorProfile)
  return isTutor ? <Sections {...props} /> : <StudentSections {...props} />
}

/**
 * A component of its own because hooks can't be called conditionally: this way the figures are
 * never loaded for a tutor.
 */
function StudentSections(props: Props) {
  const { figures, refresh } = useStudentFigures()
  return <Sections {...props} figures={figures} refresh={refresh} />
}

/**
 * Both stay undefined for tutors. Without refresh the page has no pull to refresh, and without
 * figures the sections get no badges.
 */
interface SectionsProps extends Props {
  figures?: Partial<OwnProfile>
  refresh?(): void
}

function Sections({ route, figures, refresh }: SectionsProps) {
  const moves = useMoves()
  const { left, right, bottom } = useSafeAreaInsets()
  // Added to the bottom padding, so that the last section can be scrolled clear of what floats
  // over the page.
  const room = useRoomForFloating()
  const me = useMe()
  const mayEdit = useSession(() => canEditProfile(user, auth))
  const enterprise = useInstitution()
  const isTester = useHeld(getIamInappTesterObservable)
  // Nothing is known until the first answer; then there may be none.
  const address = useHeld(pageObservable.getAddressObservable)
  // A tutor has no bar above the cover, so without a cover photo the status bar takes a palette
  // colour of its own.
  const isBare = !!me.tutorProfile && !me.coverPhoto?.originalFile
  // Called once here, since its parts go to different places: the button to StudentBar or, for
  // tutors, to the head, and the sheet behind the ScrollView, where it doesn't scroll along.
  const photos = usePhotoMenu()
  // Goes through ownEntries into the parameters of the contact details, which then scroll to the
  // address.
  const focus = route?.params?.focus
  return (
    <View style={styles.page}>
      <AppStatusBar backgroundColor={isBare ? variables.primaryPalette1 : undefined} />
      {!me.tutorProfile && <StudentBar more={photos.more} isHome={!route} />}
      <ScrollView
        refreshControl={
          refresh && (
            <RefreshControl
              refreshing={false}
              onRefresh={refresh}
              colors={[colors.primary]}
              tintColor={colors.primary}
            />
          )
        }
        contentContainerStyle={{ paddingBottom: bottom + space.xl + room }}
      >
        <UserDetails photos={photos} onBack={route && (() => moves.close())} />
        <View style={[styles.sections, { paddingLeft: left + space.m, paddingRight: right + space.m }]}>
          {address && !address.permanentAddress && <AddressHeader style={styles.card} />}
          {ownEntries({ user: me, enterprise, isTester, mayEdit, focus, ...figures }).map((entry) => (
            <ProfileOption
              key={entry.label}
              entry={entry}
              onOpen={({ route: name, params }) => moves.goTo(name as 'Notes', params as never)}
            />
          ))}
        </View>
      </ScrollView>
      {photos.sheet}
    </View>
  )
}

/**
 * The sections are centred and stop growing at the column width, so wide windows don't stretch
 * them.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.ground },
  sections: {
    width: '100%',
    maxWidth: column,
    alignSelf: 'center',
    gap: space.s,
    paddingTop: space.m,
  },
  card: { borderRadius: radius.m },
})
