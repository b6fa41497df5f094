import { memo, type ReactElement } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import type { Id } from '@/records/common'
import { Button } from '@/ui/Button'
import { CheckBox } from '@/ui/CheckBox'
import type { PagedListView } from '@/ui/data/usePagedList'
import { inColumn, space } from '@/ui/design'
import { Notice } from '@/ui/Notice'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { Screen } from '@/ui/Screen'
import { SearchBox } from '@/ui/SearchBox'
import { useStable } from '@/ui/useStable'
import { ChosenPeople } from './ChosenPeople'
import { PersonRow, type Person } from './PersonRow'
import { SelectAll } from './SelectAll'
import type { useChosen } from './useChosen'

type Someone = Person & { id: Id; regNo?: string; registerNumber?: string }

interface Props<T extends Someone> {
  /** Who is chosen: "Students". */
  who: string
  title?: string
  placeholder?: string
  typed: string
  onType(text: string): void
  list: PagedListView<T>
  choice: ReturnType<typeof useChosen<T>>
  /** Gets everybody of the list, also who isn't loaded yet: it is offered to take them all. */
  takeAll?(): Promise<readonly T[] | undefined>
  /** Who of the list can be chosen; everybody otherwise. */
  fits?(person: T): boolean
  /** How somebody is drawn. */
  row?(person: T, state: { checked: boolean; toggle(): void }): ReactElement
  /** Whether nobody at all is a choice, too. */
  canBeEmpty?: boolean
  empty: string
  /** Only a search finds people. */
  onlyFound?: boolean
  /** The choice is being saved. */
  busy?: boolean
  onContinue(chosen: readonly T[]): void
}

interface RowProps {
  person: Someone
  checked: boolean
  onPress(person: Someone): void
}

/** A tick draws its own row again, not the whole list. */
const PlainRow = memo(function PlainRow({ person, checked, onPress }: RowProps) {
  return (
    <PersonRow
      person={person}
      registerNumber={person.registerNumber ?? person.regNo}
      onPress={() => onPress(person)}
      state={{ checked }}
      end={<CheckBox checked={checked} />}
    />
  )
})

/** The page on which people are ticked in a list, for a form or to be added to something. */
export function PeoplePicker<T extends Someone>(props: Props<T>) {
  const { who, title = `Select ${who}`, typed, onType, list, choice, takeAll, fits } = props
  const { canBeEmpty, onlyFound, busy, empty, onContinue, placeholder = `Search ${who}` } = props
  const { chosen, has, toggle, remove } = choice
  const press = useStable(toggle)
  const row = (person: T) =>
    props.row?.(person, { checked: has(person), toggle: () => toggle(person) }) ?? (
      <PlainRow key={person.id} person={person} checked={has(person)} onPress={press} />
    )
  return (
    <Screen
      title={title}
      footer={
        <>
          <ChosenPeople
            title={`Selected ${who} (${chosen.length})`}
            people={chosen}
            onRemove={remove}
            disabled={busy}
          />
          <Button
            title="Continue"
            disabled={!canBeEmpty && !chosen.length}
            busy={busy}
            onPress={() => onContinue(chosen)}
          />
        </>
      }
    >
      <SearchBox value={typed} onChange={onType} placeholder={placeholder} style={styles.search} />
      {takeAll && !typed && list.current && list.rows.length > 0 && (
        <SelectAll who={who} list={list} choice={choice} fits={fits} takeAll={takeAll} disabled={busy} />
      )}
      {!onlyFound || typed ? (
        <PagedFlatList list={list} row={row} empty={empty} />
      ) : chosen.length ? (
        <ScrollView style={styles.page} contentContainerStyle={inColumn}>
          {chosen.map(row)}
        </ScrollView>
      ) : (
        <View style={styles.middle}>
          <Notice icon="search" text={`Search and Find ${who}`} />
        </View>
      )}
    </Screen>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  middle: { flex: 1, justifyContent: 'center' },
  search: { marginHorizontal: space.l, marginVertical: space.s },
})
