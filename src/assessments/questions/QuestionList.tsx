import { useEffect, useRef, type ReactElement } from 'react'
import { FlatList, StyleSheet, View } from 'react-native'
import type { QuestionRecord } from '@/records/assessment'
import { colors, column, radius, space } from '@/ui/design'
import { useRoomForFloating } from '@/ui/navigation/foot'

interface Props {
  questions: readonly QuestionRecord[]
  row(question: QuestionRecord, index: number): ReactElement
  head: ReactElement
  foot?: ReactElement | false
  /** Scrolls to this question; another object does it again. */
  reveal?: { at: number }
}

/** The questions of an assessment, each on a card. Formulas are costly: only cards near the window exist. */
export function QuestionList({ questions, row, head, foot, reveal }: Props) {
  const list = useRef<FlatList<QuestionRecord>>(null)
  const room = useRoomForFloating()
  const show = (index: number) => list.current?.scrollToIndex({ index, viewOffset: 10 })
  useEffect(() => {
    if (reveal) show(reveal.at)
  }, [reveal])
  return (
    <FlatList
      ref={list}
      style={styles.list}
      contentContainerStyle={[styles.content, { paddingBottom: space.xl + room }]}
      data={questions as QuestionRecord[]}
      extraData={row}
      keyExtractor={({ questionID }) => String(questionID)}
      renderItem={({ item, index }) => <View style={styles.card}>{row(item, index)}</View>}
      ListHeaderComponent={<View style={styles.head}>{head}</View>}
      ListFooterComponent={foot || null}
      // Cards that were never drawn have no place yet: first to about where it should be.
      onScrollToIndexFailed={({ index, averageItemLength }) => {
        list.current?.scrollToOffset({ offset: averageItemLength * index, animated: false })
        setTimeout(() => show(index), 100)
      }}
      initialNumToRender={5}
      maxToRenderPerBatch={5}
      windowSize={5}
      keyboardShouldPersistTaps="handled"
    />
  )
}

const styles = StyleSheet.create({
  list: { flex: 1 },
  content: { width: '100%', maxWidth: column, alignSelf: 'center', padding: space.l },
  head: { gap: space.l, marginBottom: space.l },
  card: { marginBottom: space.l, padding: space.l, borderRadius: radius.l, backgroundColor: colors.surface },
})
