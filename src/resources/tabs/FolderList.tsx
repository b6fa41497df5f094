/*
 * Loads the resources of one folder page by page and merges the changes that arrive while it is
 * shown. A change is matched to the classroom or course first and to the folder second, so one
 * stream of changes can serve whichever folder is open.
 */
import { useEffect, useEffectEvent, type ReactElement } from 'react'
import { sameId } from '@/core/common/ids'
import type { Id } from '@/records/common'
import type { ResourceRecord } from '@/records/work'
import { useRefused } from '@/resources/folders/useFolderPath'
import { changesOf, requestsOf, type Home } from '@/resources/home'
import { useMerge } from '@/ui/data/useMerge'
import { usePagedList } from '@/ui/data/usePagedList'
import { PagedFlatList } from '@/ui/PagedFlatList'

interface Props {
  home: Home
  folderId: Id | null
  /** The folder was deleted. */
  onGone(): void
  size: number
  row(resource: ResourceRecord): ReactElement
  onCount?(count: number): void
}

/** What lies in one folder. Another folder is another list: give it the folder as its key. */
export function FolderList({ home, folderId, onGone, size, row, onCount }: Props) {
  const { id, fromCourse } = home
  const list = usePagedList<ResourceRecord>({
    key: ['resources', fromCourse, id, folderId],
    load: (index, many) => requestsOf(home).load(id, index, many, folderId),
    size,
  })
  useRefused(folderId, list.failed, onGone)
  // String makes 7 and '7' equal and turns a missing groupID into 'null', which matches the
  // folderId null of the top level.
  const isHere = ({ groupID }: ResourceRecord) => String(groupID ?? null) === String(folderId)
  // With folderId 7, an unlisted resource with groupID 7 goes to the end, while a listed one whose
  // groupID becomes 9 yields null, as it no longer lies here.
  useMerge(list, changesOf(home), {
    mine: ({ channelID, courseID }) => sameId(fromCourse ? courseID : channelID, id),
    record: ({ resource }) => resource,
    unknown: (resource) => (isHere(resource) ? 'end' : 'ignore'),
    known: (_, next) => (isHere(next) ? next : null),
    refill: true,
  })
  const { loaded, count } = list
  // An effect event calls the latest onCount without being a dependency; a parent that passes a
  // new function in each render would otherwise make the effect run again.
  const tell = useEffectEvent((total: number) => onCount?.(total))
  useEffect(() => {
    if (loaded) tell(count)
  }, [loaded, count])
  return <PagedFlatList list={list} row={row} empty="No Resources" />
}
