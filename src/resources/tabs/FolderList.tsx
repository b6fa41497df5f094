import { useEffect, useEffectEvent, type ReactElement } from 'react'
import { useObservable } from '@/core/hubs/hub'
import { sameId } from '@/core/common/ids'
import { storage } from '@/core/kept/storage'
import type { Id } from '@/records/common'
import type { ResourceRecord } from '@/records/work'
import { changesOf, requestsOf, type Home } from '@/resources/home'
import { useMerge } from '@/ui/data/useMerge'
import { usePagedList } from '@/ui/data/usePagedList'
import { getFileIDFromUrl } from '@/ui/files/fileIds'
import { PagedFlatList } from '@/ui/PagedFlatList'

interface Props {
  home: Home
  folderId: Id | null
  size: number
  row(resource: ResourceRecord): ReactElement
  head?: ReactElement
  onCount?(count: number): void
}

/** What lies in one folder. Another folder is another list: give it the folder as its key. */
export function FolderList({ home, folderId, size, row, head, onCount }: Props) {
  const { id, fromCourse } = home
  const list = usePagedList<ResourceRecord>({
    key: ['resources', fromCourse, id, folderId],
    load: (index, many) => requestsOf(home).load(id, index, many, folderId),
    size,
  })
  const isHere = ({ groupID }: ResourceRecord) => String(groupID ?? null) === String(folderId)
  // Other pages may have kept the file under the name of its address.
  useObservable(changesOf(home), ({ channelID, resource, delete: gone }) => {
    const isMine = !fromCourse && sameId(channelID, id)
    if (gone && isMine && list.rows.some((row) => sameId(row.id, resource.id)))
      void storage.remove(`file_${getFileIDFromUrl(resource.file?.originalFile)}`)
  })
  useMerge(list, changesOf(home), {
    mine: ({ channelID, courseID }) => sameId(fromCourse ? courseID : channelID, id),
    record: ({ resource }) => resource,
    unknown: (resource) => (isHere(resource) ? 'end' : 'ignore'),
    known: (old, next) => (isHere(next) ? next : old),
    refill: true,
  })
  const { loaded, count } = list
  const tell = useEffectEvent((total: number) => onCount?.(total))
  useEffect(() => {
    if (loaded) tell(count)
  }, [loaded, count])
  return <PagedFlatList list={list} row={row} head={head} empty="No Resources" />
}
