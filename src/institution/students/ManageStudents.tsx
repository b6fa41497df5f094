/*
 * Lists students page by page and lets the viewer narrow the list by name or register number.
 * `useRegister` holds the search state and decides which of the three calls fills the list;
 * RegisterSearch drives it and PagedFlatList shows the rows. A register number is looked up before
 * the list changes, so an unknown number leaves the rows as they are and only brings a message.
 */
import {
  getSubscribersRegisterApi,
  searchStudentByRegisterNumberApi,
  searchStudentRegisterUsingNameApi,
} from '@/api/registers'
import { useMe } from '@/core/user/me'
import { mayInInstitution } from '@/core/user/rights'
import { RegisterRow } from '@/institution/registers/RegisterRow'
import { RegisterSearch } from '@/institution/registers/RegisterSearch'
import { useRegister } from '@/institution/registers/useRegister'
import type { StudentRegisterRecord } from '@/records/register'
import { AddRow } from '@/ui/AddRow'
import { pageSize } from '@/ui/data/usePagedList'
import { space } from '@/ui/design'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { Screen } from '@/ui/Screen'

/** The register of students, of the institution or of one of its organisations. */
export function ManageStudents({ route }: ScreenProps<'ManageStudents'>) {
  const moves = useMoves()
  const me = useMe()
  const { organizationID } = me
  const { navigationFrom, organizationId } = route.params ?? {}
  // Opened from the drawer, the page takes the viewer's own organisation and ignores the one in
  // the params. From elsewhere the param counts, and it may be undefined.
  const organization = navigationFrom === 'drawer' ? organizationID : organizationId
  // `organization` is also part of the list's key there, so the rows of two organisations are kept
  // apart.
  const { list, ...register } = useRegister<StudentRegisterRecord>({
    who: 'student',
    first: 'name',
    organization,
    size: pageSize(20, 40),
    id: ({ userID }) => userID,
    // `useRegister` offers a start and an end day as well; they are left out because this page has
    // no search by date.
    all: (index, size) => getSubscribersRegisterApi(index, size, organization),
    byName: (index, size, text) => searchStudentRegisterUsingNameApi(index, size, text, organization),
    byNumber: searchStudentByRegisterNumberApi,
  })
  return (
    <Screen title="Manage Students">
      {mayInInstitution(me, 'changeRegisters') && (
        <AddRow
          verb="Add"
          noun="Student"
          style={{ paddingHorizontal: space.l }}
          onPress={() => moves.goTo('AddStudentForm')}
        />
      )}
      <RegisterSearch register={register} kinds={['name', 'register_number']} />
      <PagedFlatList
        list={list}
        row={(student, place) => (
          <RegisterRow
            person={student}
            place={place}
            onPress={() => moves.goTo('StudentDetails', { student })}
          />
        )}
        empty="No Data Found"
      />
    </Screen>
  )
}
