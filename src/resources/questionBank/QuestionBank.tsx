import { getAllUniversityApi } from '@/api/questionBank'
import { pageSize, usePagedList } from '@/ui/data/usePagedList'
import { push } from '@/ui/navigation/moves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { Screen } from '@/ui/Screen'
import { ListHead, NumberedRow } from './NumberedRow'

/** Past examination papers: first, whose they are. */
export function QuestionBank({ navigation, route }: ScreenProps<'QuestionBank'>) {
  const organizationId = route.params?.organizationId
  const list = usePagedList({
    key: ['universities', organizationId],
    load: (index, size) => getAllUniversityApi(index, size, organizationId),
    size: pageSize(20, 30),
  })
  return (
    <Screen title="Question Bank">
      <ListHead name="University/Board" />
      <PagedFlatList
        list={list}
        empty="No Data Found"
        row={(university, place) => (
          <NumberedRow
            place={place}
            name={university.name}
            onPress={() => push(navigation, 'UniversityCourses', { university })}
          />
        )}
      />
    </Screen>
  )
}
