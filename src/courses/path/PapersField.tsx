/*
 * Lets a teacher attach files to a lesson and take them off again. The list itself belongs to the
 * parent: both picking and removing send it a function that turns the old list into the new one.
 */
import type { RefObject } from 'react'
import { StyleSheet, View, type ScrollView } from 'react-native'
import { showToast } from '@/core/common/toast'
import type { PickedFileRecord } from '@/records/common'
import { colors, radius, space } from '@/ui/design'
import { AddRow } from '@/ui/AddRow'
import { FileAttachPreview } from '@/ui/files/FileAttachPreview'
import { FileLoaderIndicator } from '@/ui/files/FileLoaderIndicator'
import { refusalText } from '@/ui/files/pickRules'
import { usePickFiles } from '@/ui/files/usePickFiles'
import { lessonPapers } from './lessonPapers'

interface Props {
  papers: readonly PickedFileRecord[]
  /**
   * Gets a function and not a finished list, because picking takes time and the list may have
   * changed when it ends.
   */
  onChange(change: (papers: readonly PickedFileRecord[]) => readonly PickedFileRecord[]): void
  /** The page that holds them at its end. */
  page: RefObject<ScrollView | null>
}

/** The files that go with a lesson. */
export function PapersField({ papers, onChange, page }: Props) {
  const picking = usePickFiles({
    types: lessonPapers,
    many: true,
    checks: ['small', 'large'],
    refuse: (why, { name }) => showToast(refusalText(why, name)),
  })
  async function pick() {
    const picked = await picking.pick()
    // Nothing picked leaves both the list and the scroll position alone.
    if (!picked.length) return
    // New files go to the end, without a check for doubles: [a, b] and a pick of [b] give [a, b,
    // b].
    onChange((before) => [...before, ...picked])
    // The wait gives the new rows time to be laid out, so that the end scrolled to includes them.
    // The page may be gone by then, hence `?.`.
    setTimeout(() => page.current?.scrollToEnd(), 500)
  }
  // Removal goes by position, so taking index 1 from [a, b, b] leaves [a, b] and not [a].
  return (
    <View style={styles.box}>
      <AddRow verb="Add" noun="Resources" onPress={() => void pick()} disabled={picking.loading} />
      <FileAttachPreview
        attachedFiles={papers}
        onRemoveItem={(at) => onChange((before) => before.filter((_, place) => place !== at))}
      />
      {picking.loading && <FileLoaderIndicator type="filePick" onForceCloseModal={picking.hide} />}
    </View>
  )
}

const styles = StyleSheet.create({
  box: { gap: space.s, padding: space.m, borderRadius: radius.m, backgroundColor: colors.ground },
})
