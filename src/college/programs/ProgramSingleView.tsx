/*
 * Puts a program's header and menu above tabs for outcomes, batches, students and, for an admin,
 * the team. One page load feeds the header, the outcomes and the batches, while the students and
 * the team are loaded by their own tabs. The menu leads up to the department that the program
 * belongs to.
 */
import { StyleSheet, View } from 'react-native'
import { getDepartmentById, getProgramById, getProgramTeamMembersApi } from '@/api/departments'
import { createdOn } from '@/college/createdOn'
import { TeamList } from '@/college/TeamList'
import { isMissing, useMissing } from '@/college/useMissing'
import { departmentObservable } from '@/core/hubs/departmentObservable'
import { readRecord } from '@/core/kept/cache'
import type { Id } from '@/records/common'
import type { TeamMemberRecord } from '@/records/work'
import { AppStatusBar } from '@/ui/AppStatusBar'
import { useAction } from '@/ui/data/useAction'
import { useRecordPage } from '@/ui/data/useRecordPage'
import { colors } from '@/ui/design'
import { Header } from '@/ui/Header'
import { Icon } from '@/ui/Icon'
import { Menu } from '@/ui/Menu'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { TabPages } from '@/ui/TabPages'
import { ProgramBatches } from './ProgramBatches'
import { ProgramPSOs } from './ProgramPSOs'
import { ProgramStudents } from './ProgramStudents'

/**
 * Both department fields must be set for the addition: role 'Lecturer' with department role
 * 'Coordinator' gives 'Lecturer (Coordinator)', and otherwise the role stands alone.
 */
const roleOf = ({ role = '', departmentTeamMember, departmentTeamRole }: TeamMemberRecord) =>
  departmentTeamMember && departmentTeamRole ? `${role} (${departmentTeamRole})` : role

/** One program: what its graduates can do, its batches and their students, and who runs it. */
export function ProgramSingleView({ route }: ScreenProps<'ProgramSingleView'>) {
  const moves = useMoves()
  const { programId: id, program: given } = route.params
  const { record = given, load, leave } = useRecordPage('program', id, getProgramById, { final: isMissing })
  // The event takes along what is known of the program, because the list of a department's
  // programs may need its departmentID to recognise the event as its own. The id comes last so
  // that it is set even when there is no record.
  useMissing(load.failed, () =>
    departmentObservable.triggerProgramObservable({ delete: true, program: { ...record, id } }),
  )
  // Until a record is there, role and departmentID are undefined, so neither the menu entry nor
  // the team tab is offered.
  const { name = '', time, role, departmentID } = record ?? {}
  const department = useAction((of: Id) => readRecord('department', of, getDepartmentById), {
    cover: true,
    // The department found is passed along with its id, so the next page has a name and logo to
    // show while it loads.
    opens: (found) => moves.goTo('DepartmentSingleView', { departmentId: found.id, department: found }),
  })
  return (
    <View style={styles.page}>
      <AppStatusBar />
      <Header
        onBackPress={leave}
        image={<Icon name="school" size={28} color="#fff" />}
        middleComponent={{ text: name, note: createdOn(time) }}
        rightComponent={
          <Menu
            entries={[
              departmentID !== undefined && {
                text: 'Go to Department',
                icon: 'business-outline',
                onPress: () => department.start(departmentID),
              },
            ]}
          />
        }
      />
      <TabPages
        place="top"
        back="history"
        tabs={[
          { route: 'ProgramPSOs', label: 'PSOs', draw: () => <ProgramPSOs load={load} /> },
          {
            route: 'ProgramBatches',
            label: 'Batches',
            // This passes load.data and not the record, which may be the one from the route:
            // isNewest speaks of the load, and the two have to belong together.
            draw: () => <ProgramBatches programId={id} program={load.data} isNewest={load.current} />,
          },
          { route: 'ProgramStudents', label: 'Students', draw: () => <ProgramStudents programId={id} /> },
          {
            route: 'ProgramManageTeam',
            label: 'Manage Team',
            when: role === 'ADMIN',
            // Drawn for the role 'ADMIN' only. The word 'program' keeps this team's key apart from
            // that of a department with the same id.
            draw: () => (
              <TeamList
                of="program"
                id={id}
                load={() => getProgramTeamMembersApi(id)}
                roleOf={roleOf}
                empty="No Data"
              />
            ),
          },
        ]}
      />
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.surface } })
