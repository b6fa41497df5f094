/*
 * Shows the assessments of one classroom with a student's score or absence, loaded page by page.
 * The route brings the classroom record and says whose results these are, which picks the
 * student's or the staff's call. Each assessment carries the student's own result, and that result
 * becomes the participant of the answers page when a row is opened.
 */
import { StyleSheet, Text, View } from 'react-native'
import { getEvaluatedAssessmentForAdminApi, getEvaluatedAssessmentForStudentApi } from '@/api/assessments'
import type { AssessmentRecord } from '@/records/work'
import { pageSize, usePagedList } from '@/ui/data/usePagedList'
import { colors, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { Screen } from '@/ui/Screen'
import { Touchable } from '@/ui/Touchable'

/** How a student did in the tests of one classroom. */
export function ClassroomSingleView({ route }: ScreenProps<'ClassroomSingleView'>) {
  const moves = useMoves()
  const { classroom, isMyprofile, userId } = route.params
  const list = usePagedList<AssessmentRecord>({
    key: ['classTests', classroom.id, userId, isMyprofile],
    // The staff's call needs the user id besides the classroom; both calls page by index and size.
    load: (index, size) =>
      isMyprofile
        ? getEvaluatedAssessmentForStudentApi(classroom.id, index, size)
        : getEvaluatedAssessmentForAdminApi(classroom.id, userId, index, size),
    size: pageSize(20, 30),
  })
  return (
    <Screen title={classroom.name}>
      <PagedFlatList
        list={list}
        threshold={2}
        head={<Text style={styles.heading}>Assessments</Text>}
        empty="No Assessments Found"
        row={(assessment) => {
          // The result doubles as the participant for the next page. It may be missing, so the
          // assertion in open holds only because open is handed over solely when there is a
          // participant.
          const { result: participant, external } = assessment
          const open = () =>
            moves.goTo('AssessmentParticipantAnswers', {
              assessment,
              participant: participant!,
              userResult: true,
              isClassroomAssessment: true,
            })
          // Staff entered the marks of one that was held elsewhere: there are no answers.
          return (
            <AssessmentsListItem
              assessment={assessment}
              onPress={external || !participant ? undefined : open}
            />
          )
        }}
      />
    </Screen>
  )
}

/**
 * Without onPress the row is disabled, announces itself as text instead of a button and loses its
 * chevron, so nothing suggests that it opens.
 */
function AssessmentsListItem({ assessment, onPress }: { assessment: AssessmentRecord; onPress?(): void }) {
  // Absence wins over any score. Otherwise a score of 14 out of 20 reads 14 / 20, and a score of 0
  // still reads 0 / 20, because only null and undefined are replaced by nothing. A missing result
  // leaves the place before the slash blank.
  const { title, absent, result, total } = assessment
  return (
    <Touchable
      style={styles.row}
      pressed="shade"
      disabled={!onPress}
      onPress={onPress}
      accessibilityRole={onPress ? 'button' : 'text'}
    >
      <View style={styles.texts}>
        <Text style={text.strong} numberOfLines={1}>
          {title}
        </Text>
        {absent ? (
          <Text style={styles.absent}>Absent</Text>
        ) : (
          <Text style={text.small}>
            Score:- <Text style={styles.score}>{`${result?.score ?? ''} / ${total ?? ''}`}</Text>
          </Text>
        )}
      </View>
      {onPress && <Icon name="chevron-forward" size={20} color={colors.faint} />}
    </Touchable>
  )
}

const styles = StyleSheet.create({
  heading: { ...text.heading, paddingHorizontal: space.l, paddingTop: space.l, paddingBottom: space.s },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 64,
    paddingHorizontal: space.l,
    paddingVertical: space.m,
  },
  texts: { flex: 1, gap: 2 },
  absent: { ...text.small, fontWeight: '700', color: colors.danger },
  score: { fontWeight: '700', color: colors.ink },
})
