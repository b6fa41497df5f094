/*
 * Lists term exam results, either as a screen of its own or inside another page's tab. The route
 * parameters of the screen serve as the props of the list, and they alone decide which of three
 * calls loads it. The results come as one whole list, and pressing one opens its document by exam
 * id and name.
 */
import { StyleSheet, Text, View } from 'react-native'
import {
  getCourseSubscriberExamResultApi,
  getExamResultApi,
  getExamResultForAdminApi,
} from '@/api/studentRecords'
import { getDateAndTime } from '@/core/common/times'
import type { TermExamResultRecord } from '@/records/profile'
import { usePagedList, wholeList } from '@/ui/data/usePagedList'
import { space, text } from '@/ui/design'
import { LeadingRow } from '@/ui/LeadingRow'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { Screen } from '@/ui/Screen'

type Whose = ScreenProps<'TermExam'>['route']['params']

/** A student's results in one course. */
export const TermExam = ({ route }: ScreenProps<'TermExam'>) => (
  <Screen title="Exam Results">
    <TermExamList {...route.params} />
  </Screen>
)

/**
 * The course goes first: with formCourse set, isMyprofile and userId play no part. After that,
 * one's own results are fetched without an id, and those of others by user id.
 */
const loadOf = ({ formCourse, courseID = '', isMyprofile, userId = '' }: Whose) =>
  formCourse
    ? getCourseSubscriberExamResultApi(courseID)
    : isMyprofile
      ? getExamResultApi()
      : getExamResultForAdminApi(userId)

export function TermExamList(whose: Whose) {
  const moves = useMoves()
  const list = usePagedList<TermExamResultRecord>({
    key: ['termExams', whose.courseID, whose.userId],
    load: () => loadOf(whose),
    size: wholeList,
  })
  // Standard and grade share a line that is drawn when at least one of them is there, so a result
  // without both leaves no empty gap. The exam name falls back to an empty text because the next
  // page builds a file name from it.
  return (
    <PagedFlatList
      list={list}
      empty="No Exams Found"
      row={({ id, examName = '', standard, grade, publishedTime }, place) => (
        <LeadingRow
          place={place}
          title={examName}
          onPress={() => moves.goTo('TermExamSingleView', { examID: id, examName })}
        >
          {!!(standard || grade) && (
            <View style={styles.halves}>
              <Fact name="Standard" value={standard} />
              <Fact name="Grade" value={grade} />
            </View>
          )}
          <Fact name="Published On" value={getDateAndTime(publishedTime)} />
        </LeadingRow>
      )}
    />
  )
}

/**
 * Draws nothing for a missing or empty value, so a label never stands alone.
 */
const Fact = ({ name, value }: { name: string; value?: string }) =>
  value ? (
    <Text style={text.small}>
      {name} : <Text style={styles.value}>{value}</Text>
    </Text>
  ) : null

const styles = StyleSheet.create({
  halves: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.l },
  value: { fontWeight: '600' },
})
