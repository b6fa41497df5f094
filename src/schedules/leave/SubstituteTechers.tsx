/*
 * Lists the teachers who could take a class, page by page and with a search, and hands the chosen
 * one back. The choice isn't returned through navigation: it is published on a calendar
 * observable, and then the page closes. The page that opened this one has to be subscribed for the
 * choice to have an effect.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { getSubstituteTeachersApi, searchSubstituteTeachersApi } from '@/api/leave'
import { calendarPageObservables } from '@/core/hubs/calendarPageObservables'
import { pageSize, usePagedList } from '@/ui/data/usePagedList'
import { colors, inColumn, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { PersonRow } from '@/ui/people/PersonRow'
import { Screen } from '@/ui/Screen'
import { SearchBox } from '@/ui/SearchBox'

/** Picks who takes a class while its tutor is on leave. */
export function SubstituteTechers({ route }: ScreenProps<'SubstituteTechers'>) {
  const moves = useMoves()
  // The subject plays no part in finding teachers. It is carried through and published with the
  // choice, so the receiver gets it back beside the new teacher.
  const { date, scheduleID, subject } = route.params
  const [search, setSearch] = useState('')
  // Both requests take a moment rather than a bare day, so 2026-03-07 is sent as
  // "2026-03-07T00:00", with no time zone.
  const morning = `${date}T00:00`
  const list = usePagedList({
    key: ['substitutes', scheduleID, date],
    search,
    fresh: true,
    // An empty search goes to the plain list and any other text to the search call; both are given
    // the same class, page and morning.
    load: (index, size) =>
      search
        ? searchSubstituteTeachersApi(scheduleID, search, index, size, morning)
        : getSubstituteTeachersApi(scheduleID, index, size, morning),
    size: pageSize(10, 30),
    id: ({ userID }) => userID,
  })
  return (
    <Screen title="Announce Leave">
      <View style={styles.head}>
        <Text style={text.heading}>Select Substitute Teacher</Text>
        <SearchBox value={search} onChange={setSearch} />
      </View>
      <PagedFlatList
        list={list}
        empty="No Substitute Teachers"
        row={(teacher) => (
          <PersonRow
            person={teacher}
            end={<Icon name="chevron-forward" color={colors.faint} />}
            onPress={() => {
              // The class's id goes along so that a receiver with several classes can tell which
              // one the teacher is for.
              calendarPageObservables.triggerSubstituteTeacherObservable({
                scheduleID,
                substitute: teacher,
                subject,
              })
              moves.close()
            }}
          />
        )}
      />
    </Screen>
  )
}

const styles = StyleSheet.create({
  head: { ...inColumn, gap: space.m, padding: space.l, paddingBottom: space.s },
})
