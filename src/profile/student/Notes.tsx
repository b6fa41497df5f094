/*
 * Shows the notes about a student, page by page, and lets staff add and delete them. The list hook
 * holds every loaded note, while the rows on screen are a filtered view of it for the student.
 * Adding and deleting change the held list in place, so no reload is needed. The form for a new
 * note appears on the same screen and hides the list without removing it.
 */
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { getStudentNotesApi } from '@/api/studentNotes'
import { sameId } from '@/core/common/ids'
import type { NoteRecord } from '@/records/profile'
import { AddRow } from '@/ui/AddRow'
import { CircularLoader } from '@/ui/CircularLoader'
import { merged } from '@/ui/data/useMerge'
import { pageSize, usePagedList } from '@/ui/data/usePagedList'
import { colors, space } from '@/ui/design'
import type { ScreenProps } from '@/ui/navigation/routes'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { Screen } from '@/ui/Screen'
import { AddNotes } from './AddNotes'
import { NotePrivacy } from './notePrivacy'
import { NotesItem } from './NotesItem'

/** What the staff notes about a student; students read what is meant for them. */
export function Notes({ route }: ScreenProps<'Notes'>) {
  const { userId, isMyprofile } = route.params
  const [isAdding, setIsAdding] = useState(false)
  const list = usePagedList<NoteRecord>({
    key: ['notes', userId, isMyprofile],
    // The flag goes to the server as well, and it is in the key, so the two views of one student's
    // notes are held apart.
    load: (index, size) => getStudentNotesApi(userId, index, size, isMyprofile),
    size: pageSize(10, 30),
  })
  // The staff's own notes never show to the student.
  const rows = isMyprofile
    ? list.rows.filter(({ privacy }) => privacy !== NotePrivacy.ADDMIN_ONLY)
    : list.rows
  // Emptiness is judged by the unfiltered list. Say 10 of 25 notes are loaded and none is meant
  // for the student: no row is left, but as 10 is less than 25 a loader shows instead of No Notes
  // Found. After a failure the loader would never end, so the text shows then.
  return (
    <Screen title="Notes" ground={colors.ground}>
      {!isMyprofile && !isAdding && (
        <AddRow verb="Add" noun="Note" style={styles.add} onPress={() => setIsAdding(true)} />
      )}
      {isAdding && (
        <AddNotes
          userId={userId}
          onAdded={(note) => list.change((held) => merged(held, note, false, list.idOf))}
          onClose={() => setIsAdding(false)}
        />
      )}
      {/* The rows stay while a note is written. */}
      <View style={isAdding ? styles.hidden : styles.list}>
        <PagedFlatList
          list={{ ...list, rows }}
          threshold={1}
          gap={0}
          contentStyle={styles.rows}
          // Those that can be read may stand on later pages.
          empty={list.rows.length < list.count && !list.failed ? <CircularLoader /> : 'No Notes Found'}
          row={(note) => (
            <NotesItem
              note={note}
              isMyprofile={isMyprofile}
              onDeleted={() => list.change((held) => held.filter(({ id }) => !sameId(id, note.id)), true)}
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
