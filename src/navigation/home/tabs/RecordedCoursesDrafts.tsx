import { useNavigation } from '@react-navigation/native'
import { StyleSheet, Text, View } from 'react-native'
import { getDraftedCoursesApi } from '@/api/courseDrafts'
import { observables } from '@/core/hubs/observables'
import { getEnterprise, user, useSession } from '@/core/session'
import { getLanguage } from '@/core/words'
import type { CourseRecord } from '@/records/course'
import { useMerge } from '@/ui/data/useMerge'
import { pageSize, usePagedList } from '@/ui/data/usePagedList'
import { colors, space, text, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { goTo } from '@/ui/navigation/moves'
import type { AppNavigation } from '@/ui/navigation/routes'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { Touchable } from '@/ui/Touchable'
import { DraftedItem } from './DraftedItem'

/** Recorded courses that are being written and not published yet. */
export function RecordedCoursesDrafts() {
  const list = usePagedList<CourseRecord>({
    key: [],
    load: getDraftedCoursesApi,
    size: pageSize(10, 30),
  })
  useMerge(list, observables.getDraftedCourseObservable, {
    mine: ({ isCoursePublished }) => !isCoursePublished,
    record: ({ course }) => course,
  })
  return (
    <PagedFlatList
      list={list}
      head={<CreateRow />}
      gap={space.m}
      style={styles.ground}
      contentStyle={styles.edges}
      row={(course) => <DraftedItem course={course} />}
      empty="No Drafts"
    />
  )
}

function CreateRow() {
  const navigation = useNavigation<AppNavigation>()
  const { role, organizationID } = useSession(() => user)
  const { createCourse } = useSession(getEnterprise).permissions ?? {}
  if (!Array.isArray(createCourse) || !createCourse.includes(role)) return null
  const { course } = getLanguage()
  return (
    <View style={styles.create}>
      <Text style={text.body}>
        Create <Text style={text.title}>{course}</Text>
      </Text>
      <Touchable
        style={styles.plus}
        onPress={() => goTo(navigation, 'CreateCourse', { organizationID })}
        accessibilityLabel={`Create ${course}`}
      >
        <Icon name="add" size={26} color="#fff" />
      </Touchable>
    </View>
  )
}

const styles = StyleSheet.create({
  ground: { backgroundColor: colors.ground },
  edges: { paddingHorizontal: space.m, paddingTop: space.m },
  create: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: space.xs,
    paddingBottom: space.m,
  },
  plus: {
    width: touch,
    height: touch,
    borderRadius: touch / 2,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.primary,
  },
})
