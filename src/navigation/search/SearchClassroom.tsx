/*
 * Searches courses and classrooms with one text and shows the results in two tabs. The text lives
 * in `SearchClassroom` and feeds two paged lists, which load through `find` so that some texts
 * never reach the API. Each tab hands its list to `Results`, which draws the rows in a grid under
 * a line that repeats the text. While the box is empty, nothing is loaded and a hint stands in
 * place of the tabs.
 */
import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { searchClassroomApi } from '@/api/classrooms'
import { searchCourseApi } from '@/api/courses'
import { useObservable } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { ClassroomRole } from '@/core/common/enums'
import { changeRecord } from '@/core/kept/cache'
import { manifest } from '@/core/user/manifest'
import { variables } from '@/core/common/theme'
import { useWords } from '@/core/user/me'
import { Grid } from '@/navigation/lists/Grid'
import { os } from '@/platform/os'
import type { ClassroomRecord } from '@/records/classroom'
import type { PagedListRecord } from '@/records/common'
import type { CourseRecord } from '@/records/course'
import { CircularLoader } from '@/ui/CircularLoader'
import { pageSize, usePagedList, type PagedListView } from '@/ui/data/usePagedList'
import { colors, space, text, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { FailedNotice, Notice } from '@/ui/Notice'
import { SearchBox } from '@/ui/SearchBox'
import { TabPages } from '@/ui/TabPages'
import { Touchable } from '@/ui/Touchable'
import { useMoves } from '@/ui/navigation/useMoves'
import { FoundClassroom, FoundCourse } from './found'

/**
 * An empty page in the shape the API gives, so `find` can answer "." and ".." without a request.
 * Three dots are searched as usual.
 */
const nothing = { body: [], length: 0 }
/** A lone "." or ".." can't stand in an address, and names nothing. */
const find =
  <T,>(text: string, search: (text: string, index: number, size: number) => Promise<PagedListRecord<T>>) =>
  (index: number, size: number) =>
    /^\.{1,2}$/.test(text) ? Promise.resolve(nothing) : search(text, index, size)

/** One text finds classrooms and courses while it is typed. */
export function SearchClassroom() {
  // The route hides the usual header, so this page draws its own bar, with its own way back and
  // the safe area's insets as padding.
  const moves = useMoves()
  const { top, left, right } = useSafeAreaInsets()
  const { classroom, courses } = useWords()
  const [search, setSearch] = useState('')
  // Shared by both lists so that they follow the same text. `when` holds them back while the box
  // is empty.
  const options = {
    search,
    when: search !== '',
    size: pageSize(10, 40),
    nextWhile: 'beyond',
  } as const

  // Both lists are made here and not inside a tab, so they belong to the page whichever tab is in
  // front. Their keys must differ to keep courses and classrooms apart.
  const found = usePagedList<CourseRecord>({
    ...options,
    key: ['foundCourses'],
    kind: 'course',
    load: find(search, searchCourseApi),
  })
  const rooms = usePagedList<ClassroomRecord>({
    ...options,
    key: ['foundClassrooms'],
    kind: 'classroom',
    load: find(search, searchClassroomApi),
  })
  // Whoever is no longer in a classroom still finds it.
  useObservable(observables.getClassroomObservables, ({ channel, delete: gone }) => {
    // The kept record is changed and no row is taken out of `rooms`: the classroom stays in the
    // results, now with the role of a guest. Changes that aren't a deletion are passed over here.
    if (gone) changeRecord('classroom', channel.id, (old) => ({ ...old, role: ClassroomRole.GUEST }))
  })

  // The results reach down behind the keyboard.
  useFocusEffect(
    useCallback(() => {
      // Switched on when the page gains focus and off when it loses it or goes away, so other
      // pages aren't affected. The empty dependency list matters: a new callback on each render
      // would run the cleanup and the effect again with every letter typed.
      observables.triggerKeyboardAvoidViewObservable(true)
      return () => observables.triggerKeyboardAvoidViewObservable(false)
    }, []),
  )

  return (
    <View style={styles.page}>
      <View style={[styles.bar, { paddingTop: top + 6, paddingLeft: left, paddingRight: right + space.m }]}>
        <Touchable style={styles.back} onPress={() => moves.close()} accessibilityLabel="Back">
          <Icon
            name={os === 'ios' ? 'chevron-back' : 'arrow-back'}
            size={os === 'ios' ? 33 : 25}
            color="#fff"
          />
        </Touchable>
        <SearchBox wide style={styles.box} value={search} onChange={setSearch} autoFocus />
      </View>
      {search === '' ? (
        <View style={styles.empty}>
          <Icon name="search" size={80} color={colors.edge} />
          <Text style={styles.hint}>{`Find ${classroom}s and ${courses} on ${manifest.appName}`}</Text>
        </View>
      ) : (
        <TabPages
          place="top"
          wide
          typing
          tabs={[
            {
              route: 'SearchCourses',
              label: courses,
              // Drawn anew from the current `search` and `found`, so the heading repeats the text
              // as it now stands in the box.
              draw: () => (
                <Results list={found} search={search} row={(item) => <FoundCourse course={item} />} />
              ),
            },
            {
              route: 'SearchClassrooms',
              label: `${classroom}s`,
              draw: () => (
                <Results list={rooms} search={search} row={(item) => <FoundClassroom classroom={item} />} />
              ),
            },
          ]}
        />
      )}
    </View>
  )
}

interface ResultsProps<T> {
  list: PagedListView<T>
  /**
   * Only shown in the heading; the list has already been given the text.
   */
  search: string
  row(item: T): React.ReactElement
}

/** Says that nothing was found until something is, so that nothing flickers while one types. */
const Results = <T,>({ list, search, row }: ResultsProps<T>) => {
  // With no rows and no failure the head says "No Results Found", and during a refresh the small
  // loader turns beside it. After a failure that notice gives way to the error with a retry in the
  // `empty` slot. The skeleton is a bare view, so no placeholder tiles flash up between two texts.
  const { rows, refreshing, failed } = list
  return (
    <Grid
      list={list}
      row={row}
      head={
        <View>
          <View style={styles.line}>
            <Text style={styles.about}>
              {"Search results for '"}
              <Text style={styles.searched}>{search}</Text>
              {"'"}
            </Text>
            {refreshing && <CircularLoader size={16} />}
          </View>
          {!rows.length && !failed && <Notice icon="search" text="No Results Found" />}
        </View>
      }
      skeleton={<View />}
      empty={failed ? <FailedNotice error={failed} retry={list.refresh} /> : <View />}
    />
  )
}

/**
 * `flexShrink` with `minWidth: 0` lets a long search text wrap rather than push the loader out of
 * the line.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingBottom: 6,
    backgroundColor: variables.primaryColor,
  },
  back: { width: touch + 4, height: touch, alignItems: 'center', justifyContent: 'center' },
  box: { flex: 1 },
  empty: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.l, padding: space.xl },
  hint: { ...text.body, textAlign: 'center', color: colors.soft },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    minHeight: touch,
    paddingVertical: space.s,
  },
  about: { ...text.small, flexShrink: 1, minWidth: 0 },
  searched: { fontWeight: 'bold' },
})
