/*
 * Draws one coupon as a card with its discount, claims, last day and last editor, and with buttons
 * to copy, edit and delete it. Editing and the list of claims open other screens, but deletion
 * runs here: it asks first, then sends the request, and tells the parent through onDeleted once
 * that has worked. The card doesn't remove itself, so the parent has to drop the row. The course
 * supplies the currency for amounts and the role that decides whether the editor's name is a link.
 */
import { format } from 'date-fns/format'
import { StyleSheet, Text, View } from 'react-native'
import { deleteCouponCodeApi } from '@/api/coupons'
import { opensProfiles } from '@/core/user/rights'
import { copyToClipboard } from '@/core/common/clipboard'
import { FeeDiscountTypes } from '@/core/common/enums'
import { money } from '@/core/common/money'
import { getFullDateAndTime, serverDay } from '@/core/common/times'
import type { CouponRecord } from '@/records/coupon'
import type { CourseRecord } from '@/records/course'
import { useAsk, toDelete } from '@/ui/ask'
import { Button } from '@/ui/Button'
import { refreshList } from '@/ui/data/lists'
import { useAction } from '@/ui/data/useAction'
import { colors, radius, shadow, space, text, touch } from '@/ui/design'
import { Icon, type IconName } from '@/ui/Icon'
import { useMoves } from '@/ui/navigation/useMoves'
import { fullName } from '@/ui/people/PersonRow'
import { Touchable } from '@/ui/Touchable'

interface Props {
  coupon: CouponRecord
  course: CourseRecord
  /**
   * Called after the server has deleted the coupon, not when the button is pressed.
   */
  onDeleted(): void
}

export function CouponCodeItem({ coupon, course, onDeleted }: Props) {
  // Missing counts are taken as 0. A maximum of 0 stands for no limit, so its line is left out,
  // while the number of claims is shown even at 0, just without the button to view them.
  const { id, name, discount, maxClaims = 0, noOfClaims = 0, lastUpdatedUser, lastUpdatedTime } = coupon
  const courseId = course.id
  const moves = useMoves()
  const ask = useAsk()
  // A coupon without a last day is stored with an empty text, and then the line about it is left
  // out.
  const lastDay = serverDay(coupon.validUpto)
  // The key given to refreshList matches that of the list in AddCouponCode, so a failed deletion
  // reloads the rows this card is shown among. A change to one key has to be made to the other as
  // well.
  const deletion = useAction(() => deleteCouponCodeApi(courseId, id), {
    said: 'Deleted successfully',
    failed: 'Something went wrong',
    saved: onDeleted,
    // A colleague may have deleted it before.
    undo: () => refreshList('coupons', courseId),
  })
  // Nothing is sent unless the question is answered with yes. The button is disabled while a
  // deletion runs, which keeps a second one from being started from this card.
  async function remove() {
    const yes = await ask(toDelete('Delete', 'Are you sure you want to delete this coupon?'))
    if (yes) deletion.start()
  }
  // The discount is written according to its type: 50 becomes a sum in the course's currency for
  // an amount, and "50%" otherwise. The edit button passes ids alone, so the form loads the coupon
  // afresh, whereas the list of claims receives the coupon itself.
  return (
    <View style={styles.card}>
      <View style={styles.top}>
        <View style={styles.tile}>
          <Icon name="pricetag-outline" color={colors.accent} />
        </View>
        <View style={styles.wide}>
          <Text style={text.strong}>{name}</Text>
          <Text style={text.small}>
            Discount:{' '}
            {discount.type === FeeDiscountTypes.AMOUNT
              ? money(discount.discount, course.currency)
              : `${discount.discount}%`}
          </Text>
        </View>
        <Act icon="copy-outline" label="Copy" onPress={() => void copyToClipboard(name)} />
        <Act
          icon="create-outline"
          label="Edit"
          onPress={() => moves.goTo('AddEditCouponCode', { courseId, couponId: id })}
        />
        <Act
          icon="trash-outline"
          label="Delete"
          color={colors.danger}
          disabled={deletion.busy}
          onPress={() => void remove()}
        />
      </View>
      {maxClaims > 0 && <Text style={text.small}>Maximum claims: {maxClaims}</Text>}
      <View style={styles.claims}>
        <Text style={text.small}>Number of claims: {noOfClaims}</Text>
        {noOfClaims > 0 && (
          <Button
            small
            kind="outline"
            title="View All"
            onPress={() => moves.goTo('CouponClaimedUsers', { courseId, coupon })}
          />
        )}
      </View>
      {lastDay && <Text style={styles.until}>Valid up to {format(lastDay, 'dd MMMM yyyy')}</Text>}
      {lastUpdatedUser && (
        <Text style={text.note}>
          Last updated by{' '}
          <Text
            style={styles.name}
            {...(opensProfiles(course.role) && {
              accessibilityRole: 'link',
              // Spreading false adds no props, so without the right to profiles the name stays
              // plain text with no link role.
              onPress: () => moves.push('UserProfilePublicView', { user: lastUpdatedUser.id }),
            })}
          >
            {fullName(lastUpdatedUser)}
          </Text>
          {'\n'}
          {getFullDateAndTime(lastUpdatedTime)}
        </Text>
      )}
    </View>
  )
}

interface ActProps {
  icon: IconName
  /**
   * Read out by screen readers; the button itself shows just an icon.
   */
  label: string
  color?: string
  disabled?: boolean
  onPress(): void
}

/**
 * Used for the three icon buttons of the card. The soft colour is the default, and deletion
 * overrides it with the danger colour.
 */
const Act = ({ icon, label, color = colors.soft, disabled, onPress }: ActProps) => (
  <Touchable style={styles.act} onPress={onPress} disabled={disabled} accessibilityLabel={label}>
    <Icon name={icon} color={color} />
  </Touchable>
)

/**
 * The act style is narrower than it is high, so that three buttons fit beside the name, which
 * takes the width that is left.
 */
const styles = StyleSheet.create({
  card: {
    gap: space.s,
    padding: space.l,
    borderRadius: radius.m,
    backgroundColor: colors.surface,
    ...shadow.card,
  },
  top: { flexDirection: 'row', alignItems: 'center' },
  tile: {
    width: touch,
    height: touch,
    marginRight: space.m,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: radius.m,
    backgroundColor: colors.tint,
  },
  wide: { flex: 1 },
  act: { width: 40, height: touch, alignItems: 'center', justifyContent: 'center' },
  claims: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  until: { ...text.small, color: colors.danger },
  name: { fontWeight: '700', color: colors.ink },
})
