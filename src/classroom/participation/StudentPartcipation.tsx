/*
 * Lists a classroom's participations page by page and merges new ones in as events arrive. The
 * role shapes the rows: a subscriber sees their own score in a row that can't be pressed, while
 * others get a chevron and open ParticipationSingleView. That page takes its students and scores
 * from an observable, so a row has to publish its record before it navigates.
 */
import { StyleSheet, Text, View } from 'react-native'
import { getClassParticipationsApi } from '@/api/classroomMembers'
import { ClassroomRole } from '@/core/common/enums'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/common/ids'
import { getDateOnly, getTimeV1 } from '@/core/common/times'
import type { ClassroomRoleName } from '@/records/classroom'
import type { ClassParticipationRecord } from '@/records/people'
import { useMerge } from '@/ui/data/useMerge'
import { pageSize, usePagedList } from '@/ui/data/usePagedList'
import { colors, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { Screen } from '@/ui/Screen'
import { Touchable } from '@/ui/Touchable'
import { ViewMoreText } from '@/ui/ViewMoreText'

/** What the students of a classroom got points for. */
export function StudentPartcipation({ route }: ScreenProps<'StudentPartcipation'>) {
  const { classroomID, classroomRole } = route.params
  // The classroom's id is part of the key, which keeps the lists of two classrooms apart.
  const list = usePagedList<ClassParticipationRecord>({
    key: ['participations', classroomID],
    load: (index, size) => getClassParticipationsApi(classroomID, index, size),
    size: pageSize(15, 30),
  })
  // The observable isn't bound to one classroom, so `mine` drops the events of others.
  useMerge(list, observables.getStudentParticipationsObservable, {
    mine: (event) => sameId(event.classroomID, classroomID),
    record: ({ classParticipation }) => classParticipation as ClassParticipationRecord,
    // Events are for everybody: they leave out the student's own points.
    known: (old) => old,
  })
  return (
    <Screen title="Student Partcipation">
      <PagedFlatList
        list={list}
        row={(participation) => (
          <ParticipationItem participation={participation} classroomRole={classroomRole} />
        )}
        empty="No Data Found"
        threshold={1}
      />
    </Screen>
  )
}

interface ItemProps {
  participation: ClassParticipationRecord
  classroomRole: ClassroomRoleName
}

function ParticipationItem({ participation, classroomRole }: ItemProps) {
  const moves = useMoves()
  // The empty default is there for the route, whose `title` param must be a string.
  const { title = '', description, time, score, total } = participation
  const date = `${getDateOnly(time)} , ${getTimeV1(time)}`
  const isStudent = classroomRole === ClassroomRole.SUBSCRIBER
  const open = () => {
    // Publishing comes first, or the page that opens could draw the record of an earlier press.
    // The copy is shallow: the list of students is shared with the row.
    observables.triggerStudentParticipationObserverObservable({ ...participation })
    moves.goTo('ParticipationSingleView', { classroomRole, title, date })
  }
  // Both kinds of row share these contents. A student has no further page to open, so the
  // description can unfold right here; for others it is cut to two lines, as the next page shows
  // it in full. `!!description` turns an empty text into false, since React Native takes strings
  // only inside a Text. A score of 0 out of 10 reads 0/10, and a missing one –/10, because `??`
  // lets zero through.
  const contents = (
    <>
      <View style={styles.middle}>
        <Text style={text.strong} numberOfLines={2}>
          {title}
        </Text>
        <Text style={text.note}>Created On : {date}</Text>
        {isStudent ? (
          <ViewMoreText text={description} numberOfLines={2} textStyle={text.small} />
        ) : (
          !!description && (
            <Text style={text.small} numberOfLines={2}>
              {description}
            </Text>
          )
        )}
      </View>
      {isStudent ? (
        <Text style={text.strong}>
          {score ?? '–'}/{total}
        </Text>
      ) : (
        <Icon name="chevron-forward" size={20} color={colors.faint} />
      )}
    </>
  )
  if (isStudent) return <View style={styles.row}>{contents}</View>
  return (
    <Touchable style={styles.row} pressed="shade" onPress={open}>
      {contents}
    </Touchable>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m, padding: space.l },
  middle: { flex: 1, gap: space.xs },
})
