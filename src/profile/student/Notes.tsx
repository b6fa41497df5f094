import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { getStudentNotesApi } from '@/api/studentNotes'
import { sameId } from '@/core/common/ids'
import type { NoteRecord } from '@/records/profile'
import { AddRow } from '@/ui/AddRow'
import { merged } from '@/ui/data/useMerge'
import { pageSize, usePagedList } from '@/ui/data/usePagedList'
import { colors, space } from '@/ui/design'
import type { ScreenProps } from '@/ui/navigation/routes'
import { useLeaveGuard } from '@/ui/navigation/useLeaveGuard'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { Screen } from '@/ui/Screen'
import { AddNotes } from './AddNotes'
import { NotesItem } from './NotesItem'

/** What the staff notes about a student; students read what is meant for them. */
export function Notes({ route }: ScreenProps<'Notes'>) {
  const { userId, isMyprofile } = route.params
  const [isAdding, setIsAdding] = useState(false)
  const list = usePagedList<NoteRecord>({
    key: ['notes', userId, isMyprofile],
    load: (index, size) => getStudentNotesApi(userId, index, size, isMyprofile),
    size: pageSize(10, 30),
  })
  const close = () => setIsAdding(false)
  // Going back leads from the form to the notes first.
  useLeaveGuard(isAdding, close)
  return (
    <Screen title="Notes" ground={colors.ground}>
      {!isMyprofile && !isAdding && (
        <AddRow verb="Add" noun="Note" style={styles.add} onPress={() => setIsAdding(true)} />
      )}
      {isAdding && (
        <AddNotes
          userId={userId}
          onAdded={(note) => {
            list.change((rows) => merged(rows, note, false, list.idOf))
            close()
          }}
        />
      )}
      {/* The rows stay while a note is written. */}
      <View style={isAdding ? styles.hidden : styles.list}>
        <PagedFlatList
          list={list}
          threshold={1}
          gap={0}
          contentStyle={styles.rows}
          empty="No Notes Found"
          row={(note) => (
            <NotesItem
              note={note}
              isMyprofile={isMyprofile}
              onDeleted={() => list.change((rows) => rows.filter(({ id }) => !sameId(id, note.id)), true)}
            />
          )}
        />
      </View>
    </Screen>
  )
}

const styles = StyleSheet.create({
  add: { paddingHorizontal: space.l },
  list: { flex: 1 },
  rows: { paddingVertical: space.s },
  hidden: { display: 'none' },
})
