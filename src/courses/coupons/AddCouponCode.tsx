/*
 * Shows a course's coupons as cards, under a row that opens the form for a new one. The coupons
 * come in one request, and two paths keep the list current after that: coupons announced through
 * an observable are merged in, and a card that deletes its coupon calls back to have its row
 * filtered out. The course is read from the cache, because the cards need its currency and role.
 */
import { getCouponCodeApi } from '@/api/coupons'
import { useRecord } from '@/core/kept/cache'
import { observables } from '@/core/hubs/observables'
import type { CouponRecord } from '@/records/coupon'
import { AddRow } from '@/ui/AddRow'
import { useMerge } from '@/ui/data/useMerge'
import { usePagedList, wholeList } from '@/ui/data/usePagedList'
import { colors, space } from '@/ui/design'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Notice } from '@/ui/Notice'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { Screen } from '@/ui/Screen'
import { CouponCodeItem } from './CouponCodeItem'

/** The coupons of a course. */
export function AddCouponCode({ route }: ScreenProps<'AddCouponCode'>) {
  const moves = useMoves()
  const { courseId } = route.params
  // Without a cached course the cards still get its id, which their requests need, but no currency
  // or role.
  const course = useRecord('course', courseId) ?? { id: courseId }
  const list = usePagedList<CouponRecord>({
    key: ['coupons', courseId],
    // The request takes no page or size, which is why the list is declared whole.
    load: () => getCouponCodeApi(courseId).then(({ body }) => body),
    size: wholeList,
  })
  useMerge(list, observables.getShowCouponCodesObservable, {
    record: (coupon) => coupon,
    // No announced coupon counts as deleted; deletions reach the list through onDeleted below.
    gone: () => false,
    unknown: 'end',
  })
  return (
    <Screen title="Coupon Codes" ground={colors.ground}>
      <AddRow
        verb="Add"
        noun="Coupon Code"
        style={{ paddingHorizontal: space.l }}
        onPress={() => moves.goTo('AddEditCouponCode', { courseId })}
      />
      <PagedFlatList
        list={list}
        gap={space.m}
        contentStyle={{ padding: space.l, paddingTop: space.m }}
        row={(coupon) => (
          <CouponCodeItem
            coupon={coupon}
            course={course}
            onDeleted={() => list.change((rows) => rows.filter(({ id }) => id !== coupon.id))}
          />
        )}
        empty={<Notice icon="pricetag-outline" text="No Coupon Codes Available" />}
      />
    </Screen>
  )
}
