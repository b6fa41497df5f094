import { FlatList } from 'react-native'
import { inColumn } from '@/ui/design'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Screen } from '@/ui/Screen'
import { StudentTick } from './StudentTick'

/** Those who were left unticked when the attendance was entered. */
export const AbsentStudents = ({ route }: ScreenProps<'AbsentStudents'>) => (
  <Screen title="Absentees">
    <FlatList
      contentContainerStyle={inColumn}
      data={route.params.students}
      keyExtractor={({ id }) => String(id)}
      renderItem={({ item }) => <StudentTick student={item} />}
      initialNumToRender={15}
    />
  </Screen>
)
