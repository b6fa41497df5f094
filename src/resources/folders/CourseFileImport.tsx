/*
 * Lists the resources of a course folder by folder, lets rows be ticked, and then either requests
 * their import into a classroom or publishes the ticked ids through an observable. The outer
 * component owns the path and the ticks; the inner one is keyed by the folder, so each folder
 * starts with a fresh list while the ticks outlive the remount. Realtime changes go two ways: into
 * the path, where a folder may be renamed or cut off, and into the rows of the list. While
 * something is ticked, opening another folder and going back are refused with a toast.
 */
import { useEffect, useEffectEvent, useState, type Dispatch, type SetStateAction } from 'react'
import { StyleSheet, View } from 'react-native'
import { getCourseResourcesFromClassroomApi, onImportResourcesFromCourseApi } from '@/api/courseResources'
import { loadResourcesApi } from '@/api/classroomResources'
import { ResourceType } from '@/core/common/enums'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/common/ids'
import { showToast } from '@/core/common/toast'
import { useWords } from '@/core/user/me'
import type { Id } from '@/records/common'
import type { FolderPathEntry, ResourceRecord } from '@/records/work'
import { tellChange } from '@/resources/home'
import { ResourceRow } from '@/resources/rows/ResourceRow'
import { Button } from '@/ui/Button'
import { CheckBox } from '@/ui/CheckBox'
import { useAction } from '@/ui/data/useAction'
import { useMaker } from '@/ui/data/useMaker'
import { useMerge } from '@/ui/data/useMerge'
import { pageSize, usePagedList } from '@/ui/data/usePagedList'
import { colors, inColumn, touch } from '@/ui/design'
import { useBack } from '@/ui/navigation/back'
import type { ScreenProps } from '@/ui/navigation/routes'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { Screen } from '@/ui/Screen'
import { Touchable } from '@/ui/Touchable'
import { useMoves } from '@/ui/navigation/useMoves'
import { FolderPathStrip } from './FolderPathStrip'
import { useFolderPath, useRefused } from './useFolderPath'

type Props = ScreenProps<'CourseFileImport'>

/** Takes resources of a course into one of its classrooms, or hands them to the form that makes the classroom. */
export function CourseFileImport(props: Props) {
  const { classroomId, isFromCourse = false, selectedResources = [] } = props.route.params
  // Only with isFromCourse do the ticks start from those handed over in the route; otherwise the
  // page starts with none. They live here and not in Folder because a change of folder remounts
  // Folder.
  const [chosen, setChosen] = useState<readonly Id[]>(isFromCourse ? selectedResources : [])
  const folders = useFolderPath({ id: classroomId, fromCourse: isFromCourse }, 'Resources')
  useObservable(observables.getCourseResourcesObservable, folders.heed)
  // The key remounts Folder whenever the last entry of the path changes, so the count of refusals
  // and the state of a running import never carry over to another folder.
  return <Folder key={folders.folderId} {...props} {...{ folders, chosen, setChosen }} />
}

interface FolderProps extends Props {
  folders: ReturnType<typeof useFolderPath>
  chosen: readonly Id[]
  setChosen: Dispatch<SetStateAction<readonly Id[]>>
}

function Folder({ route, folders, chosen, setChosen }: FolderProps) {
  const moves = useMoves()
  const { classroomId, isFromCourse = false } = route.params
  const words = useWords()
  const { path, folderId } = folders
  const list = usePagedList<ResourceRecord>({
    key: ['courseResources', classroomId, isFromCourse, folderId],
    fresh: true,
    // A folderId of null, the first entry of the path, stands for the top level of the course.
    load: (index, size) =>
      getCourseResourcesFromClassroomApi(classroomId, index, size, folderId, isFromCourse),
    size: pageSize(10, 30),
  })
  // After two refusals in a row the path loses its last entry. At the top level folderId is null
  // and this does nothing.
  useRefused(folderId, list.failed, folders.up)
  // Applies realtime changes to the rows this list already holds, which is what the test in mine
  // asks.
  useMerge(list, observables.getCourseResourcesObservable, {
    mine: ({ resource }) => list.holds(resource.id),
    record: ({ resource }) => resource,
    // Keeps the row if the resource still lies in this folder and gives null if it has moved: with
    // folder 5 shown, a groupID of 7 yields null. Comparing as strings lets 5 equal '5', and a
    // missing groupID becomes 'null', which matches the top level.
    known: (_, next) => (String(next.groupID ?? null) === String(folderId) ? next : null),
    refill: true,
  })
  // True when the list is current but a ticked id is not among its rows. The resource may be gone,
  // or may just lie on a page that isn't loaded yet, which is why untick asks for all rows before
  // it drops anything.
  const isMissing = list.current && !chosen.every(list.holds)
  /** What is gone can't be taken, nor unticked by hand; what lies further down can. */
  const untick = useEffectEvent(async () => {
    // If the rest of the list can't be loaded, rows is undefined and the ticks stay as they are,
    // because a missing row then proves nothing.
    const rows = await list.all().catch(() => undefined)
    if (rows) setChosen((now) => now.filter(list.holds))
  })
  // Depends on isMissing alone, so a failed attempt is not repeated on each render, but only after
  // isMissing has been false in between.
  useEffect(() => {
    if (isMissing) void untick()
  }, [isMissing])
  const leave = () => moves.close()
  const has = ({ id }: ResourceRecord) => chosen.some((one) => sameId(one, id))
  const once = useMaker()
  // Asks for the import, and gives the maker a way to find its result: list reads up to 100
  // resources from the classroom's top level, and find looks for the copies among them by title.
  const importing = useAction(
    () =>
      once(onImportResourcesFromCourseApi(classroomId, undefined, { resources: chosen }), {
        list: () => loadResourcesApi(classroomId, 0, 100, null),
        // Gives the copies only if all are there. With three ids ticked, three loaded rows must
        // match and each must have a copy of the same title; if one title is not found, the result
        // is undefined.
        find(made) {
          const copies = list.rows.filter(has).map(({ title }) => made.find((copy) => copy.title === title))
          return copies.length === chosen.length && copies.every((copy) => !!copy) ? copies : undefined
        },
      }),
    {
      // The copies belong to the classroom, not to the course they came from, hence fromCourse is
      // false here.
      saved: (added) =>
        added.forEach((resource) => tellChange({ id: classroomId, fromCourse: false }, resource)),
      done: leave,
      // Something may have gone unheard.
      undo: list.reload,
    },
  )
  // With isFromCourse no request is made: the ids are published first and the page closes at once.
  // Otherwise the page stays until the action is done.
  function take() {
    if (!isFromCourse) return importing.start()
    observables.triggerCourseResourcesImportObservable(chosen)
    leave()
  }

  const toggle = (resource: ResourceRecord) =>
    setChosen(has(resource) ? chosen.filter((one) => !sameId(one, resource.id)) : [...chosen, resource.id])
  /** What is ticked belongs to the folder shown. */
  const elsewhere = (go: () => void) =>
    chosen.length ? showToast('Please import all the selected files to go to another folder') : go()
  // Returning true consumes the back key, and false lets it leave the page. The order matters:
  // ticks hold the user here first, then a deeper folder leads up one level, and only the top
  // level with nothing ticked lets go.
  useBack(() => {
    if (chosen.length) showToast('Please import all the selected files')
    else if (path.length > 1) folders.up()
    else return false
    return true
  })
  return (
    <Screen
      title={`Import From ${words.course}`}
      footer={
        list.rows.length > 0 && (
          <Button title="Import" disabled={!chosen.length} busy={importing.busy} onPress={take} />
        )
      }
    >
      <View style={styles.path}>
        <FolderPathStrip
          path={path}
          onPress={(entry: FolderPathEntry) => elsewhere(() => folders.goTo(entry))}
          named
        />
      </View>
      <PagedFlatList
        list={list}
        empty="No Resources"
        row={(resource) => (
          <ResourceRow
            resource={resource}
            brief
            onPress={
              resource.type === ResourceType.FOLDER
                ? () => elsewhere(() => folders.open(resource))
                : undefined
            }
            end={
              <Touchable
                style={styles.tick}
                onPress={() => toggle(resource)}
                disabled={importing.busy}
                accessibilityRole="checkbox"
                accessibilityLabel={resource.title}
                accessibilityState={{ checked: has(resource) }}
              >
                <CheckBox checked={has(resource)} disabled={importing.busy} />
              </Touchable>
            }
          />
        )}
      />
    </Screen>
  )
}

const styles = StyleSheet.create({
  path: {
    ...inColumn,
    flexDirection: 'row',
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.line,
  },
  tick: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
})
