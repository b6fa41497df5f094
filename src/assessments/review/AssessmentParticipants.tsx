/*
 * Lists the participants of one assessment, ten to a page, with a button that downloads the result
 * report. Changes made from a row or on the answers page, such as a new score or more time, come
 * back through the hub and are merged into the list. An offline assessment gets its summary on
 * top.
 */
import { StyleSheet } from 'react-native'
import { getAssessmentParticipantsApi, participantsReportAddress } from '@/api/assessments'
import { useDeleted } from '@/assessments/useDeleted'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/common/ids'
import type { AssessmentParticipantRecord } from '@/records/assessment'
import { useMerge } from '@/ui/data/useMerge'
import { usePagedList } from '@/ui/data/usePagedList'
import { colors, space } from '@/ui/design'
import { FileLoaderIndicator } from '@/ui/files/FileLoaderIndicator'
import { useReport } from '@/ui/files/useReport'
import { HeaderButton } from '@/ui/HeaderButton'
import { useHandedRecord } from '@/ui/data/useRecordPage'
import type { ScreenProps } from '@/ui/navigation/routes'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { Screen } from '@/ui/Screen'
import { OfflineSummary } from './OfflineSummary'
import { Participant } from './Participant'
import { reportName } from './reportName'

/** Who has taken an assessment, and how they did; of an offline one, the list of marks. */
export function AssessmentParticipants({ route }: ScreenProps<'AssessmentParticipants'>) {
  const { assessment } = route.params
  const classroom = useHandedRecord('classroom', route.params.classroom)
  const { id, title, external } = assessment
  useDeleted(id)
  const report = useReport()
  const list = usePagedList<AssessmentParticipantRecord>({
    key: ['assessmentParticipants', id],
    // Nobody scores answers that have been replaced, or scored, since the last visit.
    fresh: true,
    load: (index, size) => getAssessmentParticipantsApi(classroom.id, id, index, size),
    size: 10,
    // A participant record is known by its user, so the user's id serves as the id of the row.
    id: ({ user }) => user.id,
  })
  // The hub carries news of other assessments too, so `mine` lets through only what belongs to
  // this one.
  useMerge(list, observables.getAssessmentParticipantsObservable, {
    mine: ({ questionaireID }) => sameId(questionaireID, id),
    record: ({ participant }) => participant,
    unknown: 'ignore',
  })
  // Nothing waits for the promise; `report.busy` decides how long the loader is shown.
  const download = () =>
    void report.get({
      url: participantsReportAddress(id),
      name: reportName(assessment),
    })
  // The summary gets a count only once the list is loaded. Until then it gets undefined and leaves
  // that line out, where a 0 would read as if nobody had taken part.
  return (
    <Screen
      title={title}
      ground={colors.ground}
      right={<HeaderButton icon="download-outline" label="Download the result report" onPress={download} />}
    >
      {external && (
        <OfflineSummary assessment={assessment} participants={list.loaded ? list.count : undefined} />
      )}
      <PagedFlatList
        list={list}
        gap={space.m}
        contentStyle={styles.list}
        row={(participant) => (
          <Participant participant={participant} assessment={assessment} classroomRole={classroom.role} />
        )}
        empty="No Participants"
      />
      {report.busy && <FileLoaderIndicator type="download" onForceCloseModal={report.hide} />}
    </Screen>
  )
}

const styles = StyleSheet.create({ list: { padding: space.m } })
