/*
 * Lists the universities and boards page by page, and is the first of three steps: a press hands
 * the whole university record to UniversityCourses, which goes on to the subjects of a course.
 */
import { getAllUniversityApi } from '@/api/questionBank'
import { pageSize, usePagedList } from '@/ui/data/usePagedList'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { Screen } from '@/ui/Screen'
import { ListHead, NumberedRow } from './NumberedRow'

/** Past examination papers: first, whose they are. */
export function QuestionBank({ route }: ScreenProps<'QuestionBank'>) {
  const moves = useMoves()
  // The screen can be opened without params, in which case organizationId is undefined both in the
  // key and in the request.
  const organizationId = route.params?.organizationId
  // The key carries organizationId because load depends on it; without it two organizations would
  // share one list.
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
            onPress={() => moves.push('UniversityCourses', { university })}
          />
        )}
      />
    </Screen>
  )
}
