/*
 * Tells somebody that paying needs an address, and offers the way on that their profile allows.
 * The wording is a function of its own because the renewal page puts the same text in a dialog.
 * Both the text and the button depend on the profile lock.
 */
import { StyleSheet, Text, View } from 'react-native'
import { user, useSession } from '@/core/user/session'
import { Button } from '@/ui/Button'
import { colors, radius, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { useMoves } from '@/ui/navigation/useMoves'

/**
 * Reads the lock at the moment of the call, so call it while rendering or asking rather than
 * keeping its result.
 */
export const addressText = () =>
  user.profileLocked
    ? 'Please add your address to your profile before making online payments. Please contact your institution admin or tutor to update your address.'
    : 'Please add your address to your profile before paying. Your address is required for bank transactions.'

/** Stands where somebody without an address would pay; a page that shows nothing else can be left by `onClose`. */
export function AddressRequired({ onClose }: { onClose?(): void }) {
  const moves = useMoves()
  // Follows the same flag that addressText reads, so the button fits the text above it. A locked
  // profile gets no way to add an address, just an OK, and that only where onClose is given.
  const isLocked = useSession(() => user.profileLocked)
  return (
    <View style={styles.box}>
      <View style={styles.head}>
        <Icon name="warning-outline" size={22} color={colors.warning} />
        <Text style={text.strong}>Address Required</Text>
      </View>
      <Text style={text.small}>{addressText()}</Text>
      {!isLocked ? (
        <Button small kind="outline" title="Add Address" onPress={() => moves.goTo('AddAddress')} />
      ) : (
        onClose && <Button small kind="outline" title="OK" onPress={onClose} />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  box: { gap: space.s, padding: space.m, borderRadius: radius.m, backgroundColor: colors.surface },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.s },
})
