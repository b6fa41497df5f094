/*
 * Walks through the folders of a classroom or course and moves one resource into the folder that
 * is shown when "Move Here" is pressed. The path hook holds the position; the list below is
 * remounted for each folder and shows folders only. Changes from elsewhere feed both: a renamed or
 * deleted folder alters the path, and a new one appears in the list. After a successful move the
 * page closes and publishes its path, so that a page of the same home can follow the resource.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { ResourceType } from '@/core/common/enums'
import { useObservable } from '@/core/hubs/hub'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import { sameId } from '@/core/common/ids'
import { variables } from '@/core/common/theme'
import type { Id } from '@/records/common'
import type { ResourceRecord } from '@/records/work'
import { changesOf, requestsOf, type Home } from '@/resources/home'
import { ResourcePicture } from '@/resources/rows/ResourcePicture'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { useMerge } from '@/ui/data/useMerge'
import { usePagedList } from '@/ui/data/usePagedList'
import { colors, inColumn, space, text, touch } from '@/ui/design'
import { FontIcon } from '@/ui/FontIcon'
import { Icon } from '@/ui/Icon'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { Screen } from '@/ui/Screen'
import { Touchable } from '@/ui/Touchable'
import { FolderPathStrip } from './FolderPathStrip'
import { FolderSheet } from './FolderSheet'
import { useFolderPath, useRefused } from './useFolderPath'

/** Lets the user choose the folder into which a resource goes. */
export function MoveToFoldersList({ route }: ScreenProps<'MoveToFoldersList'>) {
  const moves = useMoves()
  const { document, classroomId, fromCourse } = route.params
  // State without a setter keeps one and the same object for the life of the page, where a literal
  // would be a new object on each render.
  const [home] = useState({ id: classroomId, fromCourse })
  const folders = useFolderPath(home, 'Home')
  const leave = () => moves.close()
  // The path is corrected first. If the deleted resource is the one being moved, there is nothing
  // left to place and the page closes.
  useObservable(changesOf(home), (change) => {
    folders.heed(change)
    if (change.delete && sameId(change.resource.id, document.id)) leave()
  })
  const [isAdding, setIsAdding] = useState(false)
  // The target is the folder shown at the end of the path, where null stands for the top level.
  const moving = useAction(() => requestsOf(home).move(classroomId, document.id, folders.folderId), {
    cover: true,
    // The path is published whole, because its first entry carries the key of the home. A listener
    // compares that key with its own in follow and ignores a path from another classroom or
    // course.
    saved: () => {
      leave()
      ClassroomPageObservables.triggerResourseFolderMovedObservable(folders.path)
    },
  })
  return (
    <Screen
      title="Move To"
      right={
        <Touchable style={styles.add} onPress={() => setIsAdding(true)} accessibilityLabel="Add Folder">
          <FontIcon type="MaterialIcons" name="create-new-folder" size={26} color="#fff" />
        </Touchable>
      }
      footer={
        <View style={styles.footer}>
          <ResourcePicture resource={document} small />
          <Text style={[text.strong, styles.title]} numberOfLines={1}>
            {document.title}
          </Text>
          <Touchable style={styles.cancel} onPress={leave}>
            <Text style={styles.leave}>Cancel</Text>
          </Touchable>
          <Button small title="Move Here" busy={moving.busy} onPress={() => moving.start()} />
        </View>
      }
    >
      <View style={styles.path}>
        <FolderPathStrip path={folders.path} onPress={folders.goTo} />
      </View>
      <Folders
        key={folders.folderId}
        home={home}
        folderId={folders.folderId}
        moved={document}
        onOpen={folders.open}
        onGone={folders.tellGone}
      />
      {isAdding && <FolderSheet home={home} parentId={folders.folderId} onClose={() => setIsAdding(false)} />}
    </Screen>
  )
}

/**
 * What one level of the folder tree needs: where it lies, what is being moved, and how to report a
 * folder opened or gone.
 */
interface Props {
  home: Home
  folderId: Id | null
  /**
   * Needed here only to keep a folder from being offered as its own target.
   */
  moved: ResourceRecord
  onOpen(folder: ResourceRecord): void
  /**
   * Called after the list of this folder was refused twice in a row.
   */
  onGone(): void
}

/**
 * Lists the folders directly inside one folder. It is keyed by folderId in its parent, so it never
 * has to switch its list or its count of refusals from one folder to another.
 */
function Folders({ home, folderId, moved, onOpen, onGone }: Props) {
  const { id, fromCourse } = home
  // A folder can't go into itself: the service leaves it out.
  const selected = moved.type === ResourceType.FOLDER ? moved.id : undefined
  const list = usePagedList<ResourceRecord>({
    key: ['folders', fromCourse, id, folderId],
    fresh: true,
    // Takes neither index nor size: the request names just the home, the folder, and the folder to
    // leave out.
    load: () => requestsOf(home).folders(id, folderId, selected),
    size: 15,
  })
  // The parent passes tellGone and not up. The loss is announced as a deletion, and the path is
  // then cut by heed like after any other: with Home, 4 and 9 on the way, losing 9 leaves Home and
  // 4.
  useRefused(folderId, list.failed, onGone)
  useMerge(list, changesOf(home), {
    // A change concerns this list only if it comes from the same course or classroom, is about a
    // folder, and is not about the folder being moved. The last test keeps realtime changes from
    // bringing in what the service left out.
    mine: ({ channelID, courseID, resource }) =>
      sameId(fromCourse ? courseID : channelID, id) &&
      resource.type === ResourceType.FOLDER &&
      !sameId(resource.id, selected),
    record: ({ resource }) => resource,
    // A folder not yet listed goes to the end if its parent is the folder shown, and is ignored
    // otherwise. As strings, 12 equals '12', and a missing groupID matches the null of the top
    // level.
    unknown: ({ groupID }) => (String(groupID ?? null) === String(folderId) ? 'end' : 'ignore'),
  })
  return (
    <PagedFlatList
      list={list}
      empty="No Folders"
      row={(folder) => (
        <Touchable style={styles.row} pressed="shade" onPress={() => onOpen(folder)}>
          <Icon name="folder" size={30} color={variables.primaryPalette2} />
          <Text style={[text.body, styles.title]} numberOfLines={2}>
            {folder.title}
          </Text>
          <Icon name="chevron-forward" size={20} color={colors.faint} />
        </Touchable>
      )}
    />
  )
}

const styles = StyleSheet.create({
  add: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
  path: {
    ...inColumn,
    flexDirection: 'row',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.line,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 60,
    paddingHorizontal: space.l,
    paddingVertical: space.s,
  },
  title: { flex: 1 },
  footer: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  cancel: { minHeight: touch, justifyContent: 'center', paddingHorizontal: space.s },
  leave: { fontSize: 15, fontWeight: '600', color: colors.soft },
})
