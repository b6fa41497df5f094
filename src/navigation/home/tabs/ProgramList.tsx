/*
 * Loads the user's programs in one go rather than by pages, and lists them under their count.
 * Programs that the department hub announces are merged into the loaded list.
 */
import { loadMyProgramsApi } from '@/api/classrooms'
import { ProgramListItem } from '@/college'
import { departmentObservable } from '@/core/hubs/departmentObservable'
import { CountLine } from '@/navigation/lists/CountLine'
import type { ProgramRecord } from '@/records/college'
import { useMerge } from '@/ui/data/useMerge'
import { usePagedList, wholeList } from '@/ui/data/usePagedList'
import { PagedFlatList } from '@/ui/PagedFlatList'

/** The programs of a college that the user belongs to. */
export function ProgramList() {
  // The home tabs call the same loader without arguments to count the programs, and show this tab
  // by that count.
  const list = usePagedList<ProgramRecord>({
    key: ['myPrograms'],
    kind: 'program',
    load: loadMyProgramsApi,
    size: wholeList,
  })
  useMerge(list, departmentObservable.getProgramObservable, { record: ({ program }) => program })
  return (
    <PagedFlatList
      list={list}
      head={<CountLine count={list.count} one="program" many="programs" />}
      row={(program) => <ProgramListItem program={program} />}
      empty="No Programs"
    />
  )
}
