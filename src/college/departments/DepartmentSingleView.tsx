/*
 * Puts a department's header above three tabs: programs, staff and info. The header and the info
 * tab draw from one record, which is the loaded one or, until then, the one passed in the route.
 * The programs and staff tabs need only the id and load their own lists.
 */
import { StyleSheet, View } from 'react-native'
import { getAllStaffMembersApi, getDepartmentById } from '@/api/departments'
import { createdOn } from '@/college/createdOn'
import { Statements } from '@/college/Statements'
import { TeamList } from '@/college/TeamList'
import { isMissing, useMissing } from '@/college/useMissing'
import { departmentObservable } from '@/core/hubs/departmentObservable'
import { orgAvatar } from '@/images'
import { AppStatusBar } from '@/ui/AppStatusBar'
import { Avatar } from '@/ui/Avatar'
import { useRecordPage } from '@/ui/data/useRecordPage'
import { colors } from '@/ui/design'
import { Header } from '@/ui/Header'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Screen } from '@/ui/Screen'
import { TabPages } from '@/ui/TabPages'
import { DepartmentPrograms } from './DepartmentPrograms'

/** One department: its programs, its staff, and what it stands for. */
export function DepartmentSingleView({ route }: ScreenProps<'DepartmentSingleView'>) {
  const { departmentId: id, department: given } = route.params
  // The record from the route stands in only while the page's own is undefined, so a caller that
  // has the department can show its name at once.
  const {
    record = given,
    load,
    leave,
  } = useRecordPage('department', id, getDepartmentById, {
    final: isMissing,
  })
  // The hub used here is the one the Departments list listens to. The event carries just the id,
  // because the record may never have been loaded.
  useMissing(load.failed, () =>
    departmentObservable.triggerDepartmentObservable({ delete: true, department: { id } }),
  )
  // With neither record at hand the empty object keeps the page drawable: the title is then
  // 'Department Of ' with no name after it.
  const { name = '', logo, time, vision, mission } = record ?? {}
  return (
    <View style={styles.page}>
      <AppStatusBar />
      <Header
        onBackPress={leave}
        image={<Avatar uri={logo?.thumbnail} instead={orgAvatar} size={44} />}
        middleComponent={{ text: `Department Of ${name}`, note: createdOn(time), lines: 2 }}
      />
      <TabPages
        place="top"
        tabs={[
          { route: 'DeptPrograms', label: 'Programs', draw: () => <DepartmentPrograms departmentId={id} /> },
          {
            route: 'DeptStaffs',
            label: 'Staffs',
            // A member with role 'Professor' and hod set is shown as 'Professor (HOD)'; one
            // without a role gets an empty text in front of the mark.
            draw: () => (
              <TeamList
                of="department"
                id={id}
                load={() => getAllStaffMembersApi(id)}
                roleOf={({ role = '', hod }) => (hod ? `${role} (HOD)` : role)}
                empty="Department staffs will appear here"
              />
            ),
          },
          {
            route: 'DepartmentInfo',
            label: 'Info',
            draw: () => (
              <Screen scroll>
                <Statements vision={vision} mission={mission} missing="Not provided" />
              </Screen>
            ),
          },
        ]}
      />
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.surface } })
