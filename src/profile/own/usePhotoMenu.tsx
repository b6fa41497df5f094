/*
 * Gathers what the own profile needs to show and change its two pictures: a handle for each
 * picture, a control for the header and an action sheet. One flag opens the sheet, set by the
 * staff button or by the menu entry. Both pictures receive the same closing function, so dealing
 * with either one puts the sheet away.
 */
import { mayInInstitution } from '@/core/user/rights'
import { useState } from 'react'
import { canEditProfile } from '@/core/user/profileRights'
import { auth, user, useSession } from '@/core/user/session'
import { useMe } from '@/core/user/me'
import { ActionSheet } from '@/ui/ActionSheet'
import { HeaderButton } from '@/ui/HeaderButton'
import { Menu } from '@/ui/Menu'
import { useMoves } from '@/ui/navigation/useMoves'
import { usePicture } from './usePicture'

/** The signed-in user's two pictures, and the button and sheet that change them. */
export function usePhotoMenu() {
  const moves = useMoves()
  const me = useMe()
  const mayEdit = useSession(() => canEditProfile(user, auth))
  const [isChoosing, setIsChoosing] = useState(false)
  // `usePicture` calls this itself: on a removal at once, on a new choice only when `pictureForm`
  // reports the pick. The sheet therefore stays up while the user is still choosing.
  const close = () => setIsChoosing(false)
  const profile = usePicture('profilePic', close)
  const cover = usePicture('coverPhoto', close)
  const isStaff = mayInInstitution(me, 'run')
  const more = isStaff ? (
    <HeaderButton label="Update Photo" icon="ellipsis-vertical" onPress={() => setIsChoosing(true)} />
  ) : (
    <Menu
      entries={[
        {
          text: 'View as Public',
          icon: 'eye',
          // `publicView` makes the opened page show the line that says it is a preview.
          onPress: () => moves.push('UserProfilePublicView', { user: me.id!, publicView: true }),
        },
        mayEdit && { text: 'Update Photo', icon: 'camera', onPress: () => setIsChoosing(true) },
      ]}
    />
  )
  // A removal clears the picture in the session at once, so its entry leaves the sheet without
  // waiting for the server.
  const sheet = (
    <ActionSheet
      visible={isChoosing}
      header="Update Photo"
      onRequestClose={close}
      actionButtons={[
        { title: 'Select New Profile Picture', onPress: profile.choose },
        ...(profile.picture?.thumbnail
          ? [{ title: 'Remove Profile Picture', danger: true, onPress: profile.remove }]
          : []),
        { title: 'Select New Cover Picture', onPress: cover.choose },
        ...(cover.picture?.originalFile
          ? [{ title: 'Remove Cover Picture', danger: true, onPress: cover.remove }]
          : []),
      ]}
    />
  )
  return { profile, cover, more, sheet }
}
