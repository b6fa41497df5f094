import { useState } from 'react'
import { FlatList, StyleSheet, Text, View } from 'react-native'
import { resourceBgDownloadObservables } from '@/core/hubs/resourceBgDownloadObservables'
import { showToast } from '@/core/common/toast'
import { ResourceDownloadModule } from '@/platform/bgDownload'
import type { OfflineResourceRecord } from '@/records/offline'
import { deleteOfflineStorageResourceData } from '@/resources/offline/upkeep'
import { colors, space, text } from '@/ui/design'
import { closePage } from '@/ui/navigation/moves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Screen } from '@/ui/Screen'
import { DownloadedResourceItem } from './DownloadedResourceItem'

const Hairline = () => <View style={styles.hairline} />

/** What the device holds of one classroom. */
export function DownloadedResources({ navigation, route }: ScreenProps<'DownloadedResources'>) {
  const { classroom, resources } = route.params.data
  const [held, setHeld] = useState(resources)

  async function remove({ id, info }: OfflineResourceRecord) {
    const left = held.filter((resource) => resource.id !== id)
    setHeld(left)
    showToast('Deleted from storage')
    if (!left.length) setTimeout(() => closePage(navigation, route.key), 100)
    ResourceDownloadModule.cancelDownload(id)
    await deleteOfflineStorageResourceData(classroom.id, id)
    // The classroom's list may be open below.
    resourceBgDownloadObservables.triggerResourceDownloadStatusObservable({
      id,
      status: 'STATUS_CANCEL',
      saveToOfflineStorage: false,
      classroomId: classroom.id,
      contentType: info?.contentType ?? '',
    })
  }
  return (
    <Screen title={classroom.name}>
      <FlatList
        data={held}
        keyExtractor={({ id }) => String(id)}
        initialNumToRender={15}
        ListHeaderComponent={<Text style={styles.heading}>Resources</Text>}
        ItemSeparatorComponent={Hairline}
        renderItem={({ item }) => (
          <DownloadedResourceItem resource={item} onDelete={() => void remove(item)} />
        )}
      />
    </Screen>
  )
}

const styles = StyleSheet.create({
  heading: { ...text.heading, paddingHorizontal: space.l, paddingTop: space.l, paddingBottom: space.s },
  hairline: { height: StyleSheet.hairlineWidth, backgroundColor: colors.line },
})
