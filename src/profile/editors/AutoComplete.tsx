/*
 * Shows one page for choosing a named value, whichever list it comes from, and gives the choice
 * back to the form that asked. The route's page selects a kind, which either loads its whole list
 * and filters it on the device or asks the server for each typed name. Both ways end in the same
 * list of rows, and a tap on a row answers and closes the page. A value with id 0 stands for a
 * name that the search didn't find, and callers rely on that to know what they still have to make.
 */
import { useState } from 'react'
import { FlatList, StyleSheet, Text, View } from 'react-native'
import type { Words } from '@/core/common/words'
import { getAllCountriesApi, getAllStatesOfCountryApi, searchTownApi } from '@/api/contactDetails'
import {
  searchCompanyApi,
  searchCourseApi,
  searchDesignationApi,
  searchScoolsApi,
  searchUniversityApi,
} from '@/api/educationAndWork'
import { useWords } from '@/core/user/me'
import type { Id } from '@/records/common'
import type { NamedRecord } from '@/records/profile'
import { useLoad } from '@/ui/data/useLoad'
import { colors, inColumn, space, text } from '@/ui/design'
import type { AutoCompleteTypes } from '@/ui/form/pickValue'
import { Loaded } from '@/ui/Loaded'
import { useMoves } from '@/ui/navigation/useMoves'
import { useAnswer } from '@/ui/navigation/answers'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Notice } from '@/ui/Notice'
import { RoomForFloating } from '@/ui/RoomForFloating'
import { Screen } from '@/ui/Screen'
import { SearchBox } from '@/ui/SearchBox'
import { Touchable } from '@/ui/Touchable'
import { containing, withNewValue } from './searchedValues'

/**
 * Each kind in the table below has either all or search, and the page chooses its loading, its
 * search box and its empty text by which one is there.
 */
interface Kind {
  title: string
  /** Short lists come whole and are searched here. */
  all?(of: Id): Promise<NamedRecord[]>
  /**
   * Gets the trimmed text and the same ref that all gets.
   */
  search?(name: string, of: Id): Promise<NamedRecord[]>
}

/**
 * Built from the words on each call, because the title for a course depends on them.
 */
const kindOf = (page: AutoCompleteTypes, words: Words): Kind =>
  ({
    school: { title: 'School/College', search: searchScoolsApi },
    course: { title: words.course, search: searchCourseApi },
    university: { title: 'Board/University', search: searchUniversityApi },
    country: { title: 'Country', all: getAllCountriesApi },
    state: { title: 'State', all: getAllStatesOfCountryApi },
    town: { title: 'Town', search: searchTownApi },
    company: { title: 'Company', search: searchCompanyApi },
    designation: { title: 'Designation', search: searchDesignationApi },
  })[page]

/** Where the forms of a profile choose a value of the platform's lists, or name a new one. */
export function AutoComplete({ route }: ScreenProps<'AutoComplete'>) {
  const moves = useMoves()
  // ref narrows a list to what it belongs to, such as the states of one country; it is 0 when the
  // caller names nothing.
  const { page, ref: of = 0, ask } = route.params
  const { title, all, search } = kindOf(page, useWords())
  const [searchKey, setSearchKey] = useState('')
  const answer = useAnswer(ask)
  // Answers the waiting form first and then leaves the page.
  const pick = (value: NamedRecord) => {
    answer(value)
    moves.close()
  }
  // Spaces around a name neither start a search nor make a new one: "  " counts as nothing typed.
  const wanted = searchKey.trim()
  // The condition is what makes the all! in the loader hold; the search below relies on its own in
  // the same way.
  const whole = useLoad(['values', page, of], () => all!(of), { when: !!all })
  // The typed name is part of the key, so the results for "ab" and "abc" are kept apart.
  const found = useLoad(['values', page, of, wanted], () => search!(wanted, of), {
    when: !!search && !!wanted,
    keep: true,
  })
  // Typing "abc" when the server finds just "ABC School" adds a row with id 0 that reads "Add
  // 'abc'". Picking it answers with the bare name "abc", so the wording of the row doesn't reach
  // the form. If "Abc" is among the results no row is added, as case is ignored.
  return (
    <Screen title={title}>
      {(search || whole.data) && (
        <SearchBox value={searchKey} onChange={setSearchKey} autoFocus={!!search} style={styles.search} />
      )}
      {all ? (
        <Loaded load={whole}>
          {(values) => <Values values={containing(values, searchKey)} pick={pick} none="No Data Found" />}
        </Loaded>
      ) : wanted ? (
        <Loaded load={found}>
          {(values) => (
            <Values
              // Whether a name is new shows only once its own search has answered.
              values={found.current ? withNewValue(values, wanted) : values}
              pick={(value) => pick(value.id === 0 ? { id: 0, name: wanted } : value)}
            />
          )}
        </Loaded>
      ) : (
        <Notice icon="search" text="Type a name to search for it" />
      )}
    </Screen>
  )
}

interface ValuesProps {
  values: readonly NamedRecord[]
  none?: string
  pick(value: NamedRecord): void
}

/**
 * Rows are keyed by id, so a list can hold one new value at most. Taps count while the keyboard is
 * open, and an empty list stays blank unless none is given.
 */
const Values = ({ values, none, pick }: ValuesProps) => (
  <FlatList
    ListFooterComponent={RoomForFloating}
    contentContainerStyle={inColumn}
    data={values as NamedRecord[]}
    keyExtractor={({ id }) => String(id)}
    keyboardShouldPersistTaps="handled"
    initialNumToRender={20}
    ListEmptyComponent={none ? <Notice text={none} /> : undefined}
    renderItem={({ item }) => (
      <Touchable style={styles.row} pressed="shade" onPress={() => pick(item)}>
        <Text style={[text.body, item.id === 0 && styles.added]}>{item.name}</Text>
      </Touchable>
    )}
    ItemSeparatorComponent={Line}
  />
)

const Line = () => <View style={styles.line} />

const styles = StyleSheet.create({
  search: { marginHorizontal: space.l, marginVertical: space.m },
  row: { minHeight: 52, justifyContent: 'center', paddingHorizontal: space.l, paddingVertical: space.s },
  added: { fontWeight: '600', color: colors.accent },
  line: { height: StyleSheet.hairlineWidth, backgroundColor: colors.line },
})
