/*
 * Draws a card that asks for an address and offers a button to the screen where one is added. It
 * takes no props and doesn't look at the address or the fee itself: CreateCourse decides when to
 * show it, above its buttons in the footer. The word for a course comes from the institution's
 * wording.
 */
import { StyleSheet, Text, View } from 'react-native'
import { useWords } from '@/core/user/me'
import { Button } from '@/ui/Button'
import { colors, radius, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { useMoves } from '@/ui/navigation/useMoves'

/** Says why a course that costs something can't be saved yet. */
export function AddressBankDetails() {
  const words = useWords()
  const moves = useMoves()
  // The address screen is pushed on top, so the course form stays open beneath it with what was
  // typed.
  return (
    <View style={styles.box}>
      <View style={styles.head}>
        <Icon name="warning-outline" size={22} color={colors.warning} />
        <Text style={text.strong}>Address Required</Text>
      </View>
      <Text style={text.small}>
        Please add your address to your profile before creating a paid {words.course_small}. We need your
        address for bank transactions.
      </Text>
      <Button small kind="outline" title="Add Address" onPress={() => moves.push('AddAddress')} />
    </View>
  )
}

const styles = StyleSheet.create({
  box: { gap: space.m, padding: space.l, borderRadius: radius.l, backgroundColor: colors.surface },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.s },
})
