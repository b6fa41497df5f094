/*
 * Draws one team as a list of people, for whichever page asks for it. The caller brings the
 * loader, the wording of a role and the text for an empty team; this component adds the list's
 * key, the rows and the press that opens a profile.
 */
import { StyleSheet, Text } from 'react-native'
import type { Id } from '@/records/common'
import type { TeamMemberRecord } from '@/records/work'
import { usePagedList, wholeList } from '@/ui/data/usePagedList'
import { colors, text } from '@/ui/design'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { useMoves } from '@/ui/navigation/useMoves'
import { PersonRow } from '@/ui/people/PersonRow'
import { profileOpener } from './profileOpener'

interface Props {
  /** Whose team it is. */
  of: 'department' | 'program' | 'section'
  id: Id
  load(): Promise<TeamMemberRecord[]>
  roleOf(member: TeamMemberRecord): string
  empty: string
}

/** The staff of a department, a program or a section, with what each of them is there. */
export function TeamList({ of, id, load, roleOf, empty }: Props) {
  const moves = useMoves()
  // The kind of team is part of the key, so a department and a program with the same id don't
  // share a list: department 7 gives ['departmentTeam', 7].
  const list = usePagedList<TeamMemberRecord>({ key: [`${of}Team`, id], load, size: wholeList })
  return (
    <PagedFlatList
      list={list}
      row={(member) => {
        const { id: memberId, firstName, lastName, profilePic } = member
        return (
          <PersonRow
            person={{ firstName, lastName, profilePic }}
            onPress={profileOpener(moves, memberId)}
            notes={
              <Text style={styles.role} numberOfLines={1}>
                {roleOf(member)}
              </Text>
            }
          />
        )
      }}
      empty={empty}
    />
  )
}

const styles = StyleSheet.create({ role: { ...text.small, color: colors.accent } })
