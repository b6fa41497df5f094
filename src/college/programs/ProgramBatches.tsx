/*
 * Shows a program's batches under a switch between published ones and drafts, with a row for
 * creating a new one. Creating passes the program to the form, taking the one from the page if it
 * is the newest and otherwise reading it first. The lists themselves are left to BatchList.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { getProgramById } from '@/api/departments'
import { CourseRole } from '@/core/common/enums'
import { readRecord } from '@/core/kept/cache'
import type { ProgramRecord } from '@/records/college'
import type { Id } from '@/records/common'
import { AddRow } from '@/ui/AddRow'
import { useAction } from '@/ui/data/useAction'
import { colors, space, touch } from '@/ui/design'
import { useMoves } from '@/ui/navigation/useMoves'
import { Touchable } from '@/ui/Touchable'
import { BatchList } from './BatchList'

interface Props {
  programId: Id
  program?: ProgramRecord | null
  /** It isn't what a list or an earlier visit has told. */
  isNewest: boolean
}

/** The batches of a program, those that are published or those still in the making. */
export function ProgramBatches({ programId, program, isNewest }: Props) {
  const moves = useMoves()
  // Also serves as the key of BatchList below, so a switch mounts a new list instead of carrying
  // the state of the other kind over.
  const [isDraftBatch, setIsDraftBatch] = useState(false)
  // The form of a batch begins with what the program charges now.
  const creating = useAction(
    async () => (isNewest && program) || readRecord('program', programId, getProgramById),
    {
      cover: !isNewest,
      // What arrives here is the page's own program if isNewest is set and there is one; otherwise
      // readRecord supplies it. The cover is asked for only when isNewest is false.
      opens: (found) => moves.push('CreateCourse', { programId, program: found }),
    },
  )
  // The row for creating is withheld from analysts alone. While the program is still unknown its
  // role is undefined, which doesn't count as an analyst.
  return (
    <View style={styles.page}>
      {program?.role !== CourseRole.ANALYST && (
        <AddRow verb="Create" noun="Batch" style={styles.add} onPress={() => creating.start()} />
      )}
      <View style={styles.switch} accessibilityRole="tablist">
        {(['Batches', 'Drafts'] as const).map((title) => {
          // With isDraftBatch false, 'Batches' compares false with false and is selected, while
          // 'Drafts' compares false with true and isn't.
          const selected = isDraftBatch === (title === 'Drafts')
          return (
            <Touchable
              key={title}
              style={styles.half}
              onPress={() => setIsDraftBatch(title === 'Drafts')}
              accessibilityRole="tab"
              accessibilityState={{ selected }}
            >
              <Text style={[styles.title, selected && styles.chosen]}>{title}</Text>
            </Touchable>
          )
        })}
      </View>
      <BatchList key={String(isDraftBatch)} programId={programId} isDraft={isDraftBatch} />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.surface },
  add: { paddingHorizontal: space.l },
  switch: { flexDirection: 'row', paddingHorizontal: space.l },
  half: { flex: 1, minHeight: touch, alignItems: 'center', justifyContent: 'center' },
  title: { fontSize: 16, lineHeight: 22, color: colors.faint },
  chosen: { fontWeight: 'bold', textDecorationLine: 'underline', color: colors.accent },
})
