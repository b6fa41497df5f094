import { StyleSheet, View } from 'react-native'
import { getAllStaffMembersApi, getDepartmentById } from '@/api/departments'
import { createdOn } from '@/college/createdOn'
import { Statements } from '@/college/Statements'
import { TeamList } from '@/college/TeamList'
import { useOpenedRecord } from '@/college/useOpenedRecord'
import { departmentObservable } from '@/core/hubs/departmentObservable'
import { orgAvatar } from '@/images'
import { AppStatusBar } from '@/ui/AppStatusBar'
import { Avatar } from '@/ui/Avatar'
import { colors } from '@/ui/design'
import { Header } from '@/ui/Header'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Screen } from '@/ui/Screen'
import { TabPages } from '@/ui/TabPages'
import { DepartmentPrograms } from './DepartmentPrograms'

/** One department: its programs, its staff, and what it stands for. */
export function DepartmentSingleView({ route }: ScreenProps<'DepartmentSingleView'>) {
  const moves = useMoves()
  const { departmentId: id, department: given } = route.params
  const leave = () => moves.close()
  const { data } = useOpenedRecord({
    kind: 'department',
    id,
    hub: departmentObservable.getDepartmentObservable,
    record: ({ department }) => department,
    load: () => getDepartmentById(id),
    gone: leave,
  })
  const { name = '', logo, time, vision, mission } = data ?? given ?? {}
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
            draw: () => (
              <TeamList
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
