/*
 * Shows one section with tabs for its students, courses and team, and a menu for editing,
 * archiving and deleting it. It draws from the record given in the route until a loaded one takes
 * its place. Archiving and deleting end in the same announcement that the section is gone, and the
 * handling of a failed load is given that announcement too.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { archiveClgClassroomApi } from '@/api/archives'
import {
  deleteClgClassroomApi,
  getAllClgClassroomTeamMembersApi,
  getClgClassroomByIDApi,
} from '@/api/collegeClassrooms'
import { ArchiveDetails } from '@/classroom'
import { createdOn } from '@/college/createdOn'
import { TeamList } from '@/college/TeamList'
import { isMissing, useMissing } from '@/college/useMissing'
import { apiLoaderObservables as sections } from '@/core/hubs/collegeClassroomObservables'
import { useWords } from '@/core/user/me'
import { AppStatusBar } from '@/ui/AppStatusBar'
import { Avatar } from '@/ui/Avatar'
import { useAction } from '@/ui/data/useAction'
import { useRecordPage } from '@/ui/data/useRecordPage'
import { colors } from '@/ui/design'
import { Header } from '@/ui/Header'
import { Menu } from '@/ui/Menu'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Sheet } from '@/ui/Sheet'
import { TabPages } from '@/ui/TabPages'
import { useSecretDeletion } from '@/ui/useSecretDeletion'
import { ClgCourse } from './ClgCourse'
import { ClgStudents } from './ClgStudents'
import { roleInSection } from './roleInSection'

/** One section of a batch: its students, its subjects and its team. */
export function ClgClassroom({ route }: ScreenProps<'ClgClassroom'>) {
  const moves = useMoves()
  const { clgClassroom: given } = route.params
  // The default lets the header and the tabs be drawn at once from what the opening page already
  // knew. The id for the load comes from the given record, since the loaded one does not exist
  // yet.
  const { record: section = given, load } = useRecordPage('clgClassroom', given.id, getClgClassroomByIDApi, {
    final: isMissing,
  })
  const { id, name, time } = section
  // The batch named by the route wins over the one in the record. Where neither names one this is
  // undefined, and the two menu entries that need a batch are left out.
  const batchID = route.params.batchId ?? section.batchID
  const { clg_classroom, clg_classroom_small } = useWords()
  const [isArchiving, setIsArchiving] = useState(false)
  // Whatever lists it, and this page itself, hear of it here.
  const drop = () => sections.triggerClgClassroomObservable({ delete: true, classroom: section, batchID })
  useMissing(load.failed, drop)
  // The time comes from the archive sheet, which may also hand over null, and it is passed on as
  // it is. The announcement waits for the save, so a failed request leaves the section in the
  // lists.
  const archiving = useAction((archiveTime: string | null) => archiveClgClassroomApi(id, { archiveTime }), {
    cover: true,
    saved: drop,
  })
  const deletion = useSecretDeletion({
    title: `Delete ${clg_classroom}`,
    text: `Are you sure you want to delete this ${clg_classroom_small}?`,
    // The password typed for the deletion goes along with the request; it is not checked here.
    send: (password) => deleteClgClassroomApi(id, password),
    done: drop,
  })
  return (
    <View style={styles.page}>
      <AppStatusBar />
      <Header
        onBackPress={() => moves.close()}
        image={<Avatar name={name} time={time} size={36} />}
        middleComponent={{ text: name ?? '', note: createdOn(time) }}
        rightComponent={
          <Menu
            entries={[
              batchID !== undefined && {
                text: 'Go to Batch',
                icon: 'book-outline',
                // The target screen calls its parameter course, but what it gets is the batch's
                // id.
                onPress: () => moves.push('Course', { course: batchID }),
              },
              batchID !== undefined && {
                text: `Edit ${clg_classroom}`,
                icon: 'pencil-outline',
                // Passing the section's id is what turns the form into an edit. With the batch's
                // id alone it would create a new section.
                onPress: () => moves.goTo('CreateClgClassroom', { batchId: batchID, collegeClassroomID: id }),
              },
              {
                text: `Archive ${clg_classroom}`,
                icon: 'archive-outline',
                // This only opens the sheet. Nothing is sent until the button inside it is
                // pressed.
                onPress: () => setIsArchiving(true),
              },
              {
                text: `Delete ${clg_classroom}`,
                icon: 'trash-outline',
                danger: true,
                onPress: deletion.ask,
              },
            ]}
          />
        }
      />
      <TabPages
        place="top"
        tabs={[
          { route: 'ClgStudents', label: 'Students', draw: () => <ClgStudents clgClassroomId={id} /> },
          { route: 'ClgCourse', label: 'Courses', draw: () => <ClgCourse clgClassroom={section} /> },
          {
            route: 'ClgManageTeam',
            label: 'Manage Team',
            // The team list is shared with other uses, so the section supplies its own loader and
            // its own way of telling a member's role.
            draw: () => (
              <TeamList
                of="section"
                id={id}
                load={() => getAllClgClassroomTeamMembersApi(id)}
                roleOf={roleInSection}
                empty="No Data"
              />
            ),
          },
        ]}
      />
      <Sheet visible={isArchiving} title={`Archive ${clg_classroom}`} onClose={() => setIsArchiving(false)}>
        <ArchiveDetails
          description="To extend the student’s access, please "
          warningMessage={`All courses and students under this ${clg_classroom_small} will be archived.`}
          messageIfDate="Access of all students will be revoked on"
          onArchiveBtnPressed={(lastDay) => {
            // The sheet closes before the request starts, so it does not stay open while the
            // request runs, and it stays closed if the request fails.
            setIsArchiving(false)
            archiving.start(lastDay)
          }}
        />
      </Sheet>
      {deletion.view}
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: colors.surface } })
