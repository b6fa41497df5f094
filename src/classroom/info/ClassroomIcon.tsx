/*
 * Shows the classroom's picture and lets an administrator replace or remove it from an action
 * sheet. Replacing picks a photo, compresses it, packs it into a form and uploads it, while
 * removing is a single call. Each has its own useAction, whose busy flag puts a loader over the
 * picture. The picture itself is drawn from the classroom prop, so it changes when a new record is
 * passed in.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { removeClassroomIconApi, updateClassroomIconApi } from '@/api/classroomMembers'
import { compressImage } from '@/core/compressImage'
import { ClassroomRole } from '@/core/enums'
import { showToast } from '@/core/toast'
import { getLanguage } from '@/core/words'
import { formOf } from '@/platform/form'
import { pickPhoto } from '@/platform/pick'
import type { ClassroomRecord } from '@/records/classroom'
import { ActionSheet } from '@/ui/ActionSheet'
import { Avatar } from '@/ui/Avatar'
import { CircularLoader } from '@/ui/CircularLoader'
import { useAction } from '@/ui/data/useAction'
import { colors, radius, shadow, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'

const side = 104

/** The classroom's picture, which its administrators can change. */
export function ClassroomIcon({ classroom }: { classroom: ClassroomRecord }) {
  const { id, name, time, icon, role } = classroom
  // Also used to tell picking from uploading: a change that is busy while the sheet is open is
  // still waiting for a photo, so no loader is shown.
  const [isChoosing, setIsChoosing] = useState(false)

  const change = useAction(async () => {
    const photo = await pickPhoto({ width: 800, height: 800 })
    // Leaving the picker without a photo returns before the sheet is closed, so the user is back
    // at the same choice.
    if (!photo) return
    setIsChoosing(false)
    // A failed compression becomes undefined, which ends in the toast below, and nothing is
    // uploaded.
    const small = await compressImage(photo).catch(() => undefined)
    if (!small) return showToast('File not supported')
    // Takes what follows the last slash: "/tmp/a/cat.jpg" gives "cat.jpg". Without a slash
    // lastIndexOf gives -1, the slice starts at 0 and the whole path is the name.
    const fileName = photo.path.slice(photo.path.lastIndexOf('/') + 1)
    const file = { ...small, type: photo.mime }
    await updateClassroomIconApi(id, await formOf([{ name: 'channelIcon', file, fileName }]))
  })
  const removal = useAction(() => removeClassroomIconApi(id))

  return (
    <View>
      <Avatar uri={icon?.originalFile} name={name} time={time} size={side} corner={radius.l} />
      {(removal.busy || (change.busy && !isChoosing)) && <CircularLoader style={styles.busy} color="#fff" />}
      {role === ClassroomRole.ADMIN && (
        <Touchable
          style={styles.camera}
          onPress={() => setIsChoosing(true)}
          accessibilityLabel="Change picture"
        >
          <Icon name="camera" size={20} />
        </Touchable>
      )}
      <ActionSheet
        visible={isChoosing}
        header={`${getLanguage().classroom} Icon`}
        onRequestClose={() => setIsChoosing(false)}
        actionButtons={[
          {
            title: 'Select New Photo',
            icon: { type: 'Ionicons', name: 'image-outline' },
            onPress: () => change.start(),
          },
          ...(icon?.thumbnail
            ? [
                {
                  title: 'Remove Photo',
                  icon: { type: 'Ionicons' as const, name: 'trash-outline', color: colors.danger },
                  onPress() {
                    setIsChoosing(false)
                    removal.start()
                  },
                },
              ]
            : []),
        ]}
      />
    </View>
  )
}

/**
 * The camera button hangs 10 over the corner of the picture. Its radius of touch / 2 is more than
 * half its side of touch - 4, which makes it a circle.
 */
const styles = StyleSheet.create({
  busy: { ...StyleSheet.absoluteFill, borderRadius: radius.l, backgroundColor: 'rgba(0,0,0,0.4)' },
  camera: {
    position: 'absolute',
    right: -10,
    bottom: -10,
    width: touch - 4,
    height: touch - 4,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: touch / 2,
    backgroundColor: colors.surface,
    ...shadow.card,
  },
})
