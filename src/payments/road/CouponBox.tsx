/*
 * Draws the three states of a coupon: a closed link, an open field, and an applied code with its
 * saving. It keeps no state itself; the code, error, busy flag and actions come from the coupon
 * object, which the payment dialog creates and also reads its fee from. Typing, applying and
 * removing here therefore change the total shown there.
 */
import { StyleSheet, Text, View } from 'react-native'
import type { CourseRecord } from '@/records/course'
import { Button } from '@/ui/Button'
import { colors, radius, space, text, touch } from '@/ui/design'
import { FormField } from '@/ui/FormField'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'
import { couponOf } from './breakdown'
import type { Coupon } from './useCoupon'

/** Where a coupon is typed, and what it saves. */
export function CouponBox({ coupon, course }: { coupon: Coupon; course?: CourseRecord }) {
  const { applied, busy } = coupon
  // Closed comes first, so an applied coupon shows its saving and its Remove button only while the
  // box is open.
  if (!coupon.isOpen) {
    return (
      <Touchable style={styles.link} onPress={coupon.open}>
        <Icon name="pricetag-outline" size={18} color={colors.accent} />
        <Text style={text.link}>Apply Coupon Code</Text>
      </Touchable>
    )
  }
  // Worked out from the coupon's own fee, not the one the dialog was opened with. If couponOf
  // finds nothing, the row with the saving is left out, but the code can still be removed.
  const saved = applied ? couponOf(coupon.fee, course) : undefined
  // An applied code locks the field, so it has to be removed before another can be typed. Apply
  // and Cancel then give way to Remove. The keyboard's done key applies the code just as the
  // button does.
  return (
    <View style={styles.box}>
      <FormField
        label={applied ? 'Coupon Code' : 'Apply Coupon'}
        placeholder="Coupon code"
        autoCapitalize="none"
        autoFocus
        returnKeyType="done"
        value={coupon.code}
        onChange={coupon.type}
        onNext={coupon.apply}
        disabled={!!applied}
        message={coupon.error}
      />
      {saved && (
        <View style={styles.saved}>
          <Text style={text.small}>
            Coupon Applied{saved.modules ? ' For All Selected Modules' : ''} :{' '}
            <Text style={styles.name}>{saved.name}</Text>
          </Text>
          <Text style={styles.saving}>{saved.saving}</Text>
        </View>
      )}
      <View style={styles.buttons}>
        {applied ? (
          <Button small kind="refuse" title="Remove" busy={busy} onPress={coupon.remove} />
        ) : (
          <>
            <Button small kind="outline" title="Cancel" disabled={busy} onPress={coupon.cancel} />
            <Button small title="Apply" busy={busy} onPress={coupon.apply} />
          </>
        )}
      </View>
    </View>
  )
}

/**
 * The saving needs `overflow: 'hidden'` because iOS doesn't clip the background of a Text to its
 * rounded corners otherwise.
 */
const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', alignSelf: 'flex-end', gap: space.s, minHeight: touch },
  box: { gap: space.m, padding: space.m, borderRadius: radius.m, backgroundColor: colors.ground },
  buttons: { flexDirection: 'row', justifyContent: 'flex-end', gap: space.m },
  saved: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.s },
  name: { fontWeight: 'bold', letterSpacing: 1.5, color: colors.ink },
  saving: {
    ...text.note,
    paddingHorizontal: space.s,
    paddingVertical: 3,
    borderRadius: radius.s,
    overflow: 'hidden',
    fontWeight: '700',
    color: '#fff',
    backgroundColor: colors.accent,
  },
})
