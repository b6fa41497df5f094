/*
 * Loads one person's profile and shows it with cover, rating, chat button and the sections the
 * viewer may open. The outer component handles loading and loss: when no profile can be had, it
 * reports that and closes the page. The inner one is mounted only with a profile at hand and works
 * out what this viewer gets. Without a sign-in there are no sections, no chat, and neither
 * username nor phone.
 */
import { useEffect, useEffectEvent } from 'react'
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { getTutorReviewsApi } from '@/api/tutorReviews'
import { getUserApi } from '@/api/viewedUser'
import { sameId } from '@/core/common/ids'
import { auth, isSignedIn } from '@/core/user/session'
import { variables } from '@/core/common/theme'
import { showFailure } from '@/core/common/toast'
import { useInstitution, useMe } from '@/core/user/me'
import { mayInInstitution } from '@/core/user/rights'
import { CoverBack, ProfileHead } from '@/profile/ProfileHead'
import { ProfileOption } from '@/profile/ProfileOption'
import type { PublicProfileRecord } from '@/records/profile'
import { AppStatusBar } from '@/ui/AppStatusBar'
import { useLoad } from '@/ui/data/useLoad'
import { colors, column, space } from '@/ui/design'
import { Loaded } from '@/ui/Loaded'
import { useMoves } from '@/ui/navigation/useMoves'
import { useRoomForFloating } from '@/ui/navigation/foot'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Rating } from '@/ui/Rating'
import { ChatButton } from './ChatButton'
import { publicEntries } from './publicEntries'

/** Somebody's profile as others see it. */
export function UserProfilePublicView({ route }: ScreenProps<'UserProfilePublicView'>) {
  const moves = useMoves()
  const load = useLoad(['profile', route.params.user], () => getUserApi(route.params.user), {
    final: () => true,
  })
  // Null is an answer without a profile; a failure counts only while there is no data. A reload
  // that fails therefore leaves the shown profile standing.
  const isLost = load.data === null || (load.data === undefined && !!load.failed)
  const leave = () => moves.close()
  // An effect event sees the current `leave` without being a dependency. Were `leave` listed
  // below, its new identity on each render would run the effect again, with another toast and
  // another close.
  const giveUp = useEffectEvent(() => {
    showFailure('Something went wrong')
    leave()
  })
  useEffect(() => {
    if (isLost) giveUp()
  }, [isLost])
  return (
    <View style={styles.page}>
      <Loaded load={load}>
        {(profile) => <Profile profile={profile} isPreview={!!route.params.publicView} onBack={leave} />}
      </Loaded>
    </View>
  )
}

interface Props {
  /**
   * Comes loaded from `Loaded`, so the hooks below can use its `userId` without a check.
   */
  profile: PublicProfileRecord
  /** The signed-in user sees what others see. */
  isPreview: boolean
  onBack(): void
}

function Profile({ profile, isPreview, onBack }: Props) {
  const { userId, profilePic, coverPhoto, tutor, stars, ratedUsers } = profile
  const moves = useMoves()
  const { top, left, right, bottom } = useSafeAreaInsets()
  // Gives the cover a share of the window: 800 high makes about 145, plus the top inset. Below 572
  // the share would fall under 104, so 104 is used.
  const { height } = useWindowDimensions()
  // Extra space at the end of the scroll content, added to the bottom inset, so that the last
  // section can be scrolled clear of what floats above it.
  const room = useRoomForFloating()
  const viewer = useMe()
  const enterprise = useInstitution()
  // A student has reviews only after having taught.
  const reviews = useLoad(['hasReviews', userId], () => getTutorReviewsApi(userId, 0, 10, false), {
    when: mayInInstitution(viewer, 'run') && !tutor,
  })
  // Also decides the status bar: with a cover it gets no colour of its own, without one it takes
  // the palette's.
  const cover = coverPhoto?.originalFile
  // False while the request runs and whenever it is not made, as for a tutor or a viewer who is
  // not staff. "Reviews" can thus join a student's sections a moment later.
  const hasReviews = (reviews.data?.length ?? 0) > 0
  // The sections have pages only for those who are signed in.
  const entries = isSignedIn() ? publicEntries({ profile, viewer, enterprise, hasReviews }) : []
  return (
    <ScrollView contentContainerStyle={{ paddingBottom: bottom + space.xl + room }}>
      <AppStatusBar backgroundColor={cover ? undefined : variables.primaryPalette1} />
      <ProfileHead
        // Nobody's address or number is for the whole world.
        person={isSignedIn() ? profile : { ...profile, username: undefined, phone: undefined }}
        cover={cover}
        // On a low screen the picture must not reach the way back.
        coverHeight={Math.max(height / 5.5, 104) + top}
        picture={profilePic?.thumbnail && profilePic.originalFile}
        over={
          <View style={[styles.back, { top: top + space.s, left: left + space.s }]}>
            <CoverBack onPress={onBack} />
          </View>
        }
        action={isSignedIn() && !sameId(auth.id, userId) && <ChatButton userId={userId} />}
      >
        <Rating rating={stars} ratedUsers={ratedUsers} size={15} people />
        {isPreview && <Text style={styles.preview}>Your profile will look like this to others</Text>}
      </ProfileHead>
      <View style={[styles.sections, { paddingLeft: left + space.m, paddingRight: right + space.m }]}>
        {entries.map((entry) => (
          <ProfileOption
            key={entry.label}
            entry={entry}
            // The same section of somebody else may be open further down.
            onOpen={({ route, params }) => moves.push(route as 'Notes', params as never)}
          />
        ))}
      </View>
    </ScrollView>
  )
}

/**
 * The sections fill a narrow screen and stay centred at `column` width on a wide one; the side
 * insets are added where they are rendered, since they are known only there.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.ground },
  back: { position: 'absolute' },
  preview: {
    marginTop: space.s,
    paddingVertical: space.xs,
    textAlign: 'center',
    fontSize: 13,
    color: '#fff',
    backgroundColor: variables.primaryPalette4,
  },
  sections: { width: '100%', maxWidth: column, alignSelf: 'center', gap: space.s, paddingTop: space.m },
})
