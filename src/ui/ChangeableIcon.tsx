import { useState } from 'react'
import { StyleSheet, View, type ImageRequireSource } from 'react-native'
import type { Crop } from '@/platform/pick/types'
import type { FileRefRecord } from '@/records/common'
import { ActionSheet } from './ActionSheet'
import { useAsk } from './ask'
import { Avatar } from './Avatar'
import { CircularLoader } from './CircularLoader'
import { useAction } from './data/useAction'
import { colors, radius, shadow, touch } from './design'
import { pictureForm } from './files/pictureForm'
import { Icon } from './Icon'
import { Touchable } from './Touchable'

const side = 104

interface Props {
  icon?: FileRefRecord
  name?: string
  time?: string
  /** Only who may change it gets the camera. */
  canChange: boolean
  /** The heading of the choices. */
  title: string
  crop: Crop
  /** The form's field for the picture. */
  part: string
  send(form: FormData): Promise<unknown>
  remove(): Promise<unknown>
  /** Asks for the record with its new picture: the channel that would bring it may be cut. */
  reload?(): void
  /** What is asked before the picture is removed. */
  sure?: string
  /** Stands in for a missing picture, where that isn't the initial of the name. */
  instead?: ImageRequireSource
}

/** The picture of a classroom or course on its information page. */
export function ChangeableIcon(props: Props) {
  const { icon, name, time, canChange, title, crop, part, send, remove, reload, sure, instead } = props
  const ask = useAsk()
  const [isChoosing, setIsChoosing] = useState(false)
  const change = useAction(
    async () => {
      const form = await pictureForm(crop, part, () => setIsChoosing(false))
      if (form) await send(form)
    },
    { saved: reload },
  )
  const removal = useAction(remove, { saved: reload })
  async function askToRemove() {
    setIsChoosing(false)
    const question = { title: 'Remove', text: sure, icon: 'trash-outline', tone: 'danger' } as const
    if (!sure || (await ask({ ...question, yes: 'Delete', no: 'Cancel' }))) removal.start()
  }
  const isBusy = removal.busy || (change.busy && !isChoosing)
  return (
    <View>
      <Avatar
        uri={icon?.originalFile}
        name={instead ? undefined : name}
        instead={instead}
        time={time}
        size={side}
        corner={radius.l}
      />
      {isBusy && <CircularLoader style={styles.busy} color="#fff" />}
      {canChange && (
        <Touchable
          style={styles.camera}
          // A removal that is still under way would take the next picture.
          disabled={removal.busy}
          onPress={() => setIsChoosing(true)}
          accessibilityLabel="Change picture"
        >
          <Icon name="camera" size={20} />
        </Touchable>
      )}
      <ActionSheet
        isLight
        visible={isChoosing}
        header={title}
        onRequestClose={() => setIsChoosing(false)}
        actionButtons={[
          {
            title: 'Select New Photo',
            icon: { type: 'Ionicons', name: 'image-outline' },
            onPress: () => change.start(),
          },
          ...(icon?.originalFile
            ? [
                {
                  title: 'Remove Photo',
                  icon: { type: 'Ionicons', name: 'trash-outline', color: colors.danger } as const,
                  onPress: () => void askToRemove(),
                },
              ]
            : []),
        ]}
      />
    </View>
  )
}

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
