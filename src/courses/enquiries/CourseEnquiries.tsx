/*
 * Shows the enquiries about one course as a paged list that keeps up with changes while it is
 * open. Pages come from the request, useMerge brings in what the observable reports, and drop
 * takes out a deleted row at once. The set of deleted ids ties the last two together.
 */
import { useRef } from 'react'
import { StyleSheet, View } from 'react-native'
import { getCourseEnquiriesApi } from '@/api/courseEnquiries'
import { useRecord } from '@/core/kept/cache'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/common/ids'
import type { Id } from '@/records/common'
import type { CourseEnquiryRecord } from '@/records/work'
import { useMerge } from '@/ui/data/useMerge'
import { pageSize, usePagedList } from '@/ui/data/usePagedList'
import { colors, space } from '@/ui/design'
import { Notice } from '@/ui/Notice'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { EnquiryItem } from './EnquiryItem'

/** Who asked about a course, a tab of its page for the staff. */
export function CourseEnquiries({ course: id }: { course: Id }) {
  // Without a kept record, the rows get a course that has just its id.
  const course = useRecord('course', id) ?? { id }
  const list = usePagedList<CourseEnquiryRecord>({
    key: ['courseEnquiries', id],
    load: (index, size) => getCourseEnquiriesApi(id, index, size),
    size: pageSize(10, 30),
  })
  // A change that was still on its way doesn't bring one back.
  const deleted = useRef(new Set<string>())
  useMerge(list, observables.getCourseEnquiryObservable, {
    // Ids are compared as text, since a Set tells 5 from "5".
    mine: (enquiry) => sameId(enquiry.courseID, id) && !deleted.current.has(String(enquiry.id)),
    record: (enquiry) => enquiry,
  })
  function drop(enquiry: CourseEnquiryRecord) {
    // Noted before the row goes, so that a later change to it is refused. No request is sent from
    // here.
    deleted.current.add(String(enquiry.id))
    list.change((rows) => rows.filter((row) => !sameId(row.id, enquiry.id)))
  }
  return (
    <View style={styles.page}>
      <PagedFlatList
        list={list}
        gap={space.m}
        contentStyle={styles.list}
        row={(enquiry) => (
          <EnquiryItem enquiry={enquiry} course={course} onEnquiryDeleted={() => drop(enquiry)} />
        )}
        empty={<Notice icon="help-circle-outline" text="No Enquiries" />}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.ground },
  list: { padding: space.m },
})
