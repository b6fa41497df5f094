/*
 * Lists the downloaded resources of one classroom and deletes them one by one. The route brings
 * the records as they were when the page was opened, and the offline store decides which of them
 * are still there, so a row goes once its entry leaves the store. When the last one has been
 * deleted, the page closes itself.
 */
import { FlatList, StyleSheet, Text, View } from 'react-native'
import { sameId } from '@/core/common/ids'
import { showFailure, showToast } from '@/core/common/toast'
import { somethingWrong } from '@/core/services/failure'
import { auth } from '@/core/user/session'
import type { Id } from '@/records/common'
import { downloadsIn, useOfflineStore } from '@/resources/offline/store'
import { deleteOfflineStorageResourceData } from '@/resources/offline/upkeep'
import { colors, inColumn, space, text } from '@/ui/design'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { RoomForFloating } from '@/ui/RoomForFloating'
import { Screen } from '@/ui/Screen'
import { DownloadedResourceItem } from './DownloadedResourceItem'

const Hairline = () => <View style={styles.hairline} />

/** What the device holds of one classroom. */
export function DownloadedResources({ route }: ScreenProps<'DownloadedResources'>) {
  const moves = useMoves()
  const { classroom, resources } = route.params.data
  // The selector ignores its argument and reads through `downloadsIn`. A classroom without an
  // entry counts as holding nothing.
  const stored = useOfflineStore(() => downloadsIn(auth.id, classroom.id))?.resources ?? []
  // Rows keep the order and content of the route's records; the store only filters them. A
  // resource downloaded while this page is open therefore isn't added here.
  const held = resources.filter(({ id }) => stored.some((copy) => sameId(copy.id, id)))

  async function remove(id: Id) {
    try {
      await deleteOfflineStorageResourceData(classroom.id, id)
      showToast('Deleted from storage')
      // `held` is the list from the render in which the deletion was started, so it still contains
      // the deleted resource. With 7 alone in it, deleting 7 closes the page; with 7 and 9, the 9
      // fails the test and the page stays. The close comes 100 ms later, and only after a deletion
      // that didn't throw.
      if (held.every((one) => sameId(one.id, id))) setTimeout(() => moves.close(), 100)
    } catch {
      // A failed deletion ends here with a message, and the page stays open.
      showFailure(somethingWrong)
    }
  }
  return (
    <Screen title={classroom.name}>
      <FlatList
        ListFooterComponent={RoomForFloating}
        contentContainerStyle={inColumn}
        data={held}
        keyExtractor={({ id }) => String(id)}
        initialNumToRender={15}
        ListHeaderComponent={<Text style={styles.heading}>Resources</Text>}
        ItemSeparatorComponent={Hairline}
        renderItem={({ item }) => (
          <DownloadedResourceItem resource={item} onDelete={() => void remove(item.id)} />
        )}
      />
    </Screen>
  )
}

const styles = StyleSheet.create({
  heading: { ...text.heading, paddingHorizontal: space.l, paddingTop: space.l, paddingBottom: space.s },
  hairline: { height: StyleSheet.hairlineWidth, backgroundColor: colors.line },
})
