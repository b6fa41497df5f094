/*
 * Lists the people who claimed one coupon, loading them page by page. The coupon comes whole with
 * the route, while the course is looked up in the cache for the viewer's role. That role decides
 * whether a row can be pressed to open the person's profile.
 */
import { getClaimedSubscriberApi } from '@/api/coupons'
import { opensProfiles } from '@/core/user/rights'
import { useRecord } from '@/core/kept/cache'
import type { PersonRecord } from '@/records/people'
import { pageSize, usePagedList } from '@/ui/data/usePagedList'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { PersonRow } from '@/ui/people/PersonRow'
import { Screen } from '@/ui/Screen'

/** The students who used a coupon. */
export function CouponClaimedUsers({ route }: ScreenProps<'CouponClaimedUsers'>) {
  const moves = useMoves()
  const { courseId, coupon } = route.params
  const hasProfiles = opensProfiles(useRecord('course', courseId)?.role)
  // Both ids are in the key, so each coupon of each course has a list of its own.
  const list = usePagedList<PersonRecord>({
    key: ['couponClaims', courseId, coupon.id],
    load: (index, size) => getClaimedSubscriberApi(courseId, coupon.id, index, size),
    size: pageSize(15, 30),
  })
  // A row without the right to profiles gets no onPress at all. An empty list shows nothing, as
  // the empty fragment stands in for a notice.
  return (
    <Screen title="Claimed Users">
      <PagedFlatList
        list={list}
        row={(person) => (
          <PersonRow
            person={person}
            onPress={hasProfiles ? () => moves.push('UserProfilePublicView', { user: person.id }) : undefined}
          />
        )}
        empty={<></>}
      />
    </Screen>
  )
}
