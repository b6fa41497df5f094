import { StyleSheet } from 'react-native'
import { getStudentCertificateForAdminApi } from '@/api/certificates'
import { CourseRole } from '@/core/common/enums'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import { sameId } from '@/core/common/ids'
import type { CourseCertificateRecord } from '@/records/certificate'
import { AddRow } from '@/ui/AddRow'
import { useMerge } from '@/ui/data/useMerge'
import { usePagedList, wholeList } from '@/ui/data/usePagedList'
import { useHandedRecord } from '@/ui/data/useRecordPage'
import { space } from '@/ui/design'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Notice } from '@/ui/Notice'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { Screen } from '@/ui/Screen'
import { CertificateItem } from './CertificateItem'

const issuers = new Set<string>([CourseRole.ADMIN, CourseRole.TUTOR])

/** The certificates that a student got in a course. */
export function Certificate({ route }: ScreenProps<'Certificate'>) {
  const moves = useMoves()
  const { subscriber, courseId, courseName, courseRole } = route.params
  const { role = courseRole } = useHandedRecord('course', { id: courseId, role: courseRole })
  const list = usePagedList<CourseCertificateRecord>({
    key: ['certificates', courseId, subscriber.id],
    load: () => getStudentCertificateForAdminApi(courseId, subscriber.id!),
    size: wholeList,
  })
  useMerge(list, ClassroomPageObservables.getCourseCertificateObserver, {
    mine: ({ certificate }) => sameId(certificate.course?.id, courseId),
    record: ({ certificate }) => certificate,
  })
  const issues = issuers.has(role)
  return (
    <Screen title="Certificates" contentStyle={styles.page}>
      {issues && (
        <AddRow
          verb="Generate"
          noun="Certificate"
          style={styles.add}
          onPress={() => moves.goTo('GenerateCertificate', { subscriber, courseId, courseName })}
        />
      )}
      <PagedFlatList
        list={list}
        row={(certificate) => (
          <CertificateItem certificate={certificate} student={subscriber} canDelete={issues} />
        )}
        empty={<Notice icon="ribbon-outline" text="No Certificates Found" />}
      />
    </Screen>
  )
}

const styles = StyleSheet.create({ page: { padding: 0 }, add: { paddingHorizontal: space.l } })
