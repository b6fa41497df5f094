/*
 * Lists the programs of one department and keeps that list in step with program events from the
 * department hub. The list is used bare as a tab of the department's page and, through Programs,
 * as a screen of its own.
 */
import { loadProgramsApi } from '@/api/departments'
import { departmentObservable } from '@/core/hubs/departmentObservable'
import { sameId } from '@/core/common/ids'
import type { ProgramRecord } from '@/records/college'
import type { Id } from '@/records/common'
import { useMerge } from '@/ui/data/useMerge'
import { usePagedList, wholeList } from '@/ui/data/usePagedList'
import type { ScreenProps } from '@/ui/navigation/routes'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { Screen } from '@/ui/Screen'
import { ProgramListItem } from './ProgramListItem'

/** The programs of a department. */
export function DepartmentPrograms({ departmentId }: { departmentId: Id }) {
  const list = usePagedList<ProgramRecord>({
    key: ['programs', departmentId],
    kind: 'program',
    load: () => loadProgramsApi(departmentId),
    size: wholeList,
  })
  useMerge(list, departmentObservable.getProgramObservable, {
    // The department named by the event wins over the one in the program: an event with
    // departmentID 4 goes to department 4's list even if its program says 9.
    mine: ({ departmentID, program }) => sameId(departmentID ?? program.departmentID, departmentId),
    record: ({ program }) => program,
  })
  return (
    <PagedFlatList list={list} row={(program) => <ProgramListItem program={program} />} empty="No Programs" />
  )
}

export const Programs = ({ route }: ScreenProps<'Programs'>) => (
  <Screen title="Programs">
    <DepartmentPrograms departmentId={route.params.departmentId} />
  </Screen>
)
