import { StyleSheet, Text } from 'react-native'
import { getCourseUserFeePaidDetailsApi } from '@/api/feeCollection'
import { opensProfiles } from '@/courses'
import { useRecord } from '@/core/cache'
import { CourseRole } from '@/core/enums'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/ids'
import type { PaymentRecord } from '@/records/fee'
import { Avatar } from '@/ui/Avatar'
import { useMerge } from '@/ui/data/useMerge'
import { pageSize, usePagedList } from '@/ui/data/usePagedList'
import { space, text } from '@/ui/design'
import { push } from '@/ui/navigation/moves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Notice } from '@/ui/Notice'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { fullName } from '@/ui/people/PersonRow'
import { Screen } from '@/ui/Screen'
import { Touchable } from '@/ui/Touchable'
import { PaymentRow } from './PaymentRow'

/** What one student has paid for a course, for its staff. */
export function CoursePaymentDetails({ navigation, route }: ScreenProps<'CoursePaymentDetails'>) {
  const { subscriber, userId, courseId } = route.params
  const role = useRecord('course', courseId)?.role
  const list = usePagedList<PaymentRecord>({
    key: ['studentPayments', courseId, userId],
    load: (index, size) => getCourseUserFeePaidDetailsApi(userId, courseId, index, size),
    size: pageSize(15, 30),
  })
  useMerge(list, observables.getPaymentObservable, {
    mine: ({ courseID, payment }) => sameId(courseID, courseId) && sameId(payment.user?.id, userId),
    record: ({ payment }) => payment,
    gone: () => false,
  })
  return (
    <Screen title="Payments" contentStyle={styles.page}>
      <PagedFlatList
        list={list}
        head={
          <Touchable
            style={styles.person}
            disabled={!opensProfiles(role)}
            onPress={() => push(navigation, 'UserProfilePublicView', { user: subscriber.id })}
          >
            <Avatar uri={subscriber.profilePic?.originalFile} size={44} />
            <Text style={text.heading}>{fullName(subscriber)}</Text>
          </Touchable>
        }
        row={(payment) => (
          // Whose payments these are stands above them.
          <PaymentRow payment={payment} courseID={courseId} courseRole={CourseRole.SUBSCRIBER} />
        )}
        empty={<Notice icon="wallet-outline" text="No Payments" />}
      />
    </Screen>
  )
}

const styles = StyleSheet.create({
  page: { padding: 0 },
  person: { flexDirection: 'row', alignItems: 'center', gap: space.m, padding: space.l },
})
