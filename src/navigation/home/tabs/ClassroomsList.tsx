import { useNavigation } from '@react-navigation/native'
import { StyleSheet, Text } from 'react-native'
import { getClassroomsApi } from '@/api/classrooms'
import { saveClassroom } from '@/core/cache'
import { observables } from '@/core/hubs/observables'
import { getLanguage } from '@/core/words'
import type { ClassroomRecord } from '@/records/classroom'
import { Avatar } from '@/ui/Avatar'
import { pageSize, usePagedList } from '@/ui/data/usePagedList'
import { useMerge } from '@/ui/data/useMerge'
import { space, text } from '@/ui/design'
import { push } from '@/ui/navigation/moves'
import type { AppNavigation } from '@/ui/navigation/routes'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { Touchable } from '@/ui/Touchable'

export function ClassroomsList() {
  const list = usePagedList<ClassroomRecord>({
    key: ['home', 'classrooms'],
    load: getClassroomsApi,
    size: pageSize(10, 30),
    offlineKey: 'classroomList',
  })
  useMerge(list, observables.getClassroomObservables, { record: ({ channel }) => channel })
  return (
    <PagedFlatList
      list={list}
      row={(classroom) => <Row classroom={classroom} />}
      empty={`No ${getLanguage().classroom}s`}
    />
  )
}

function Row({ classroom }: { classroom: ClassroomRecord }) {
  const navigation = useNavigation<AppNavigation>()
  const open = () => {
    saveClassroom(classroom)
    push(navigation, 'Classroom', { classroom: classroom.id })
  }
  return (
    <Touchable pressed="shade" style={styles.row} onPress={open}>
      <Avatar
        uri={classroom.icon?.thumbnail}
        name={classroom.name}
        time={classroom.time}
        corner={10}
        size={48}
      />
      <Text style={text.strong}>{classroom.name}</Text>
    </Touchable>
  )
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.m, padding: space.m },
})
