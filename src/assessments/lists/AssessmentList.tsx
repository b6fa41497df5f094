/*
 * Lays out a paged list of assessments as spaced cards, with a notice when there are none. The
 * caller owns the list and decides how a row looks, so student and staff pages share one layout.
 */
import type { ReactElement } from 'react'
import { StyleSheet } from 'react-native'
import type { AssessmentRecord } from '@/records/work'
import type { PagedListView } from '@/ui/data/usePagedList'
import { colors, space } from '@/ui/design'
import { Notice } from '@/ui/Notice'
import { PagedFlatList } from '@/ui/PagedFlatList'

interface Props {
  list: PagedListView<AssessmentRecord>
  /**
   * A plain function, not a component: hooks belong inside the item it returns.
   */
  row(assessment: AssessmentRecord): ReactElement
  empty: string
  threshold?: number
}

/** The cards of one tab. */
export const AssessmentList = ({ list, row, empty, threshold }: Props) => (
  <PagedFlatList
    list={list}
    row={row}
    empty={<Notice icon="book-outline" text={empty} />}
    threshold={threshold}
    gap={space.m}
    style={styles.ground}
    contentStyle={styles.list}
  />
)

const styles = StyleSheet.create({
  ground: { backgroundColor: colors.ground },
  list: { padding: space.l },
})
