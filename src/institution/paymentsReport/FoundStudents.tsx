/*
 * Searches the students of an organisation by the typed text and hands the chosen one to its
 * caller. The text, the organisation and an optional course go to the search service through
 * usePagedList; the answer is reshaped for PersonRow, and pressing a row passes that same reshaped
 * student to onChoose.
 */
import { StyleSheet, Text } from 'react-native'
import { orgPaymentsSearchStudentsApi } from '@/api/adminPayments'
import type { Id } from '@/records/common'
import { pageSize, usePagedList } from '@/ui/data/usePagedList'
import { colors, inColumn, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Notice } from '@/ui/Notice'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { PersonRow, type Person } from '@/ui/people/PersonRow'

export type Student = Person & { id: Id }

interface Props {
  typed: string
  organizationId: Id
  courseId?: Id
  onChoose(student: Student): void
}

/** The students whose payments can be shown alone. */
export function FoundStudents({ typed, organizationId, courseId, onChoose }: Props) {
  // The key names the organisation and the course, while the typed text goes in separately as
  // `search`.
  const list = usePagedList<Student>({
    key: ['payingStudents', organizationId, courseId],
    search: typed,
    fresh: true,
    async load(index, size) {
      const found = await orgPaymentsSearchStudentsApi(typed, index, size, organizationId, courseId)
      // Turns the phone object into the single text that a Person carries. A countryCode of '+00'
      // with a phone of '12345' gives '+00 12345', and without a code just '12345'. Without a
      // number the code isn't shown by itself.
      const body = found.body.map(({ phone, ...student }) => ({
        ...student,
        phone: phone?.phone && [phone.countryCode, phone.phone].filter(Boolean).join(' '),
      }))
      return { body, length: found.length }
    },
    size: pageSize(10, 30),
    settle: 800,
    onRefresh: 'empty',
  })
  return (
    <>
      <Text style={styles.caption}>
        Showing results for <Text style={styles.strong}>&apos;{typed}&apos;</Text>
      </Text>
      <PagedFlatList
        list={list}
        row={(student) => (
          <PersonRow
            person={student}
            onPress={() => onChoose(student)}
            end={<Icon name="chevron-forward" size={20} color={colors.faint} />}
          />
        )}
        empty={<Notice icon="search" text="No Data Found" />}
      />
    </>
  )
}

const styles = StyleSheet.create({
  caption: { ...inColumn, ...text.small, paddingHorizontal: space.l, paddingTop: space.m },
  strong: { fontWeight: 'bold', color: colors.ink },
})
