import { StyleSheet, Text, View } from 'react-native'
import { observables } from '@/core/hubs/observables'
import type { LearningPathItemRecord } from '@/records/learningPath'
import { CircularLoader } from '@/ui/CircularLoader'
import { colors, radius, space, text, touch } from '@/ui/design'
import { attachedFile, opened } from '@/ui/files/attachedFile'
import { FileIcon } from '@/ui/files/FileIcon'
import { useOpenFile } from '@/ui/files/useOpenFile'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'

interface Props {
  item: NonNullable<LearningPathItemRecord['resources']>[number]
  canDownload: boolean
}

/** A file that goes with a lesson; a press opens it for those who may have it. */
export function VideoResourceItem({ item, canDownload }: Props) {
  const { id, fileName = '', contentType = '', file = { originalFile: '' } } = item
  const document = { fileID: String(id), fileName, contentType, duration: 0, file }
  const opening = useOpenFile(opened(attachedFile(document)))
  const open = () => {
    observables.triggerPlayerScreenChangeStateObservable()
    opening.open()
  }
  const contents = (
    <>
      <FileIcon type={contentType} size={18} />
      <Text style={[text.small, styles.name]} numberOfLines={1}>
        {fileName}
      </Text>
    </>
  )
  if (!canDownload) return <View style={styles.row}>{contents}</View>
  return (
    <Touchable style={styles.row} pressed="shade" onPress={open} disabled={opening.isComing}>
      {contents}
      {opening.isComing ? <CircularLoader /> : <Icon name="chevron-forward" size={18} color={colors.faint} />}
    </Touchable>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: touch,
    paddingHorizontal: space.m,
    borderRadius: radius.s,
    backgroundColor: colors.surface,
  },
  name: { flex: 1, color: colors.ink },
})
