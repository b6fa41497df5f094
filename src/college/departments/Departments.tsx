/*
 * Lists all departments of the college, each opening its own page when pressed. The list is loaded
 * in one go and then kept up to date by department events from the hub.
 */
import { loadDepartmentsApi } from '@/api/departments'
import { departmentObservable } from '@/core/hubs/departmentObservable'
import { orgAvatar } from '@/images'
import type { DepartmentRecord } from '@/records/college'
import { Avatar } from '@/ui/Avatar'
import { useMerge } from '@/ui/data/useMerge'
import { usePagedList, wholeList } from '@/ui/data/usePagedList'
import { radius } from '@/ui/design'
import { LeadingRow } from '@/ui/LeadingRow'
import { useMoves } from '@/ui/navigation/useMoves'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { Screen } from '@/ui/Screen'

/** The departments of a college. */
export function Departments() {
  const list = usePagedList<DepartmentRecord>({
    key: ['departments'],
    kind: 'department',
    load: loadDepartmentsApi,
    size: wholeList,
  })
  // There is no 'mine' test, unlike in the list of programs, since this list isn't limited to one
  // parent that an event would have to match.
  useMerge(list, departmentObservable.getDepartmentObservable, {
    record: ({ department }) => department,
  })
  return (
    <Screen title="Departments">
      <PagedFlatList
        list={list}
        row={(department) => <DepartmentItem department={department} />}
        empty="No Departments"
      />
    </Screen>
  )
}

function DepartmentItem({ department }: { department: DepartmentRecord }) {
  const moves = useMoves()
  // Only the id travels to the department's page, not the record, so that page relies on its own
  // load. A department without a logo gets the general picture instead.
  const { id, name, logo } = department
  return (
    <LeadingRow
      picture={<Avatar uri={logo?.thumbnail} instead={orgAvatar} size={40} corner={radius.s} />}
      title={name}
      lines={2}
      onPress={() => moves.goTo('DepartmentSingleView', { departmentId: id })}
    />
  )
}
