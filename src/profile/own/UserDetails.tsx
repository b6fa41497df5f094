/*
 * Draws the head of the user's own profile: cover, picture and, with the right to edit, a button
 * to the edit screen. Pictures, their busy states and the photo menu's button come from the page's
 * usePhotoMenu, so the page and this head share one state. A tutor's cover also reaches under the
 * status bar and carries the buttons.
 */
import { StyleSheet, useWindowDimensions, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { canEditProfile } from '@/core/user/profileRights'
import { auth, user, useSession } from '@/core/user/session'
import { useMe } from '@/core/user/me'
import { CoverBack, ProfileHead } from '@/profile/ProfileHead'
import { Button } from '@/ui/Button'
import { space, touch } from '@/ui/design'
import { useMoves } from '@/ui/navigation/useMoves'
import type { usePhotoMenu } from './usePhotoMenu'

interface Props {
  photos: ReturnType<typeof usePhotoMenu>
  /**
   * Left out when there is nothing to go back to. An empty view then takes the place of the back
   * button, so that space-between keeps the other one at the right.
   */
  onBack?(): void
}

/** Who the signed-in user is. Tutors have no bar above it: their buttons float over the cover. */
export function UserDetails({ photos: { profile, cover, more }, onBack }: Props) {
  const moves = useMoves()
  const { top, left, right } = useSafeAreaInsets()
  const { width, height } = useWindowDimensions()
  const me = useMe()
  // Read through useSession, so the button follows changes of the session.
  const mayEdit = useSession(() => canEditProfile(user, auth))
  const isPortrait = width < height
  // The cover is a fraction of the window's height, plus the top inset for tutors. A tutor's
  // portrait window of 880 with an inset of 40 gives 880 / 4.4 + 40 = 240; a student's of 900
  // gives 900 / 6 = 150.
  const [part, above] = me.tutorProfile ? [isPortrait ? 4.4 : 3.2, top] : [isPortrait ? 6 : 4.8, 0]
  const coverHeight = height / part + above
  return (
    <ProfileHead
      person={me}
      cover={cover.picture?.originalFile}
      coverHeight={coverHeight}
      picture={profile.picture?.thumbnail}
      isCoverBusy={cover.busy}
      isPictureBusy={profile.busy}
      over={
        me.tutorProfile && (
          <View style={[styles.over, { top: top + space.s, left: left + space.s, right: right + space.s }]}>
            {onBack ? <CoverBack onPress={onBack} /> : <View />}
            <View style={styles.more}>{more}</View>
          </View>
        )
      }
      action={
        mayEdit && (
          <Button
            small
            kind="outline"
            title="Edit Profile"
            style={styles.edit}
            onPress={() => moves.goTo('EditProfile')}
          />
        )
      }
    />
  )
}

/**
 * Half of the minimum width as radius gives the photo button round ends.
 */
const styles = StyleSheet.create({
  over: { position: 'absolute', flexDirection: 'row', justifyContent: 'space-between' },
  more: {
    minWidth: touch,
    alignItems: 'center',
    borderRadius: touch / 2,
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  edit: { alignSelf: 'flex-end' },
})
