/*
 * Searches for people by what is typed and offers an Add button for those who are not in the team
 * yet. The text is part of the load's key, so each text has its own result, and an empty field
 * asks for nothing and shows a hint. Adding sends nothing from here: `onAdd` hands the person to
 * ManageTeam, which opens the sheet where a role is picked.
 */
import { useState } from 'react'
import { FlatList, StyleSheet, Text, View } from 'react-native'
import { sameId } from '@/core/common/ids'
import { RefreshControl } from '@/platform/refresh'
import type { Id } from '@/records/common'
import type { TeamMemberRecord } from '@/records/work'
import { Button } from '@/ui/Button'
import { useLoad } from '@/ui/data/useLoad'
import { colors, inColumn, space, text } from '@/ui/design'
import { Loaded } from '@/ui/Loaded'
import { Notice } from '@/ui/Notice'
import { PersonRow } from '@/ui/people/PersonRow'
import { RoomForFloating } from '@/ui/RoomForFloating'
import { SearchBox } from '@/ui/SearchBox'
import { SkeletonRows } from '@/ui/SkeletonRows'
import { TeamMemberRole } from './roles'
import { callsOf, type Team } from './teams'

interface Props {
  team: Team
  /** Whom an organisation that is being created will have: they can't be added again. */
  chosen: readonly { userID: Id }[]
  onAdd(person: TeamMemberRecord): void
}

/** Finds people who may join a team. */
export function TeamSearch({ team, chosen, onAdd }: Props) {
  const [typed, setTyped] = useState('')
  // `callsOf` picks the search that belongs to this kind of team, and kind and id stand in the key
  // so that two teams never share results.
  const found = useLoad(
    ['teamSearch', team.kind, team.id, typed],
    async () => (await callsOf(team).search(typed)).body,
    { when: typed !== '', settle: 800, fresh: true, final: () => true },
  )
  const isOfAll = team.kind === 'enterprise' || team.kind === 'organization'
  // The role that marks somebody as not in the team depends on the kind of team. A person with the
  // GUEST role can be added to a classroom, but in an organisation's team the same role counts as
  // membership and only USER can be added.
  const outsider = isOfAll ? TeamMemberRole.USER : TeamMemberRole.GUEST
  const row = (person: TeamMemberRecord) => {
    const isMember = person.role !== outsider
    // People picked for an organisation that isn't stored yet still come back from the search as
    // outsiders, so they are compared by id. They lose the button but get no 'Already' note.
    const isChosen = chosen.some(({ userID }) => sameId(userID, person.id))
    return (
      <PersonRow
        person={person}
        notes={isMember && <Text style={styles.member}>Already {person.role} of this team</Text>}
        action={
          !isMember && !isChosen && <Button small kind="outline" title="Add" onPress={() => onAdd(person)} />
        }
      />
    )
  }
  // The field has the focus from the start, so the keyboard is usually up. With
  // `keyboardShouldPersistTaps` set to 'handled', a tap on Add works at once and isn't spent on
  // closing the keyboard.
  return (
    <View style={styles.page}>
      <SearchBox value={typed} onChange={setTyped} autoFocus style={styles.search} />
      {typed ? (
        <Loaded load={found} skeleton={<SkeletonRows />}>
          {(people) => (
            <FlatList
              ListFooterComponent={RoomForFloating}
              data={people}
              keyExtractor={({ id }) => String(id)}
              renderItem={({ item }) => row(item)}
              initialNumToRender={15}
              contentContainerStyle={styles.list}
              keyboardShouldPersistTaps="handled"
              ListEmptyComponent={<Notice icon="search" text="No Data Found" />}
              refreshControl={
                <RefreshControl refreshing={false} onRefresh={found.reload} colors={[colors.primary]} />
              }
            />
          )}
        </Loaded>
      ) : (
        <View style={styles.middle}>
          <Notice icon="search" text="Find user and add to your team" />
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  search: { marginHorizontal: space.l, marginVertical: space.s },
  list: { ...inColumn, flexGrow: 1, paddingBottom: space.xl },
  middle: { flex: 1, justifyContent: 'center' },
  member: { ...text.small, fontWeight: '600', color: colors.accent },
})
