/*
 * Shows a warning strip that asks for an address, in one of two forms. The right to edit the
 * profile decides which: with it the user gets a short request and a button to the address page,
 * without it a longer text that names whom to ask. It doesn't check whether an address is missing,
 * so whoever places it must do that.
 */
import { StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native'
import { canEditProfile } from '@/core/user/profileRights'
import { auth, user, useSession } from '@/core/user/session'
import { useMoves } from '@/ui/navigation/useMoves'
import { Button } from './Button'
import { colors, space, text } from './design'
import { Icon } from './Icon'

/** Stands over the home while the user's profile has no address. */
export function AddressHeader({ style }: { style?: StyleProp<ViewStyle> }) {
  const moves = useMoves()
  // One answer picks both the sentence and the button, so the two can't disagree.
  const mayAdd = useSession(() => canEditProfile(user, auth))
  return (
    <View style={[styles.box, style]} accessibilityRole="alert">
      <Icon name="warning" size={28} color={colors.warning} />
      <View style={styles.texts}>
        <Text style={text.strong}>Address Required</Text>
        <Text style={text.small}>
          {mayAdd
            ? 'Please add your address to your profile.'
            : 'Please add your address to your profile before making online payments. Contact your institution admin or tutor to update your address.'}
        </Text>
        {mayAdd && (
          <Button
            small
            kind="outline"
            title="Add Address"
            style={styles.button}
            onPress={() => moves.goTo('AddAddress')}
          />
        )}
      </View>
    </View>
  )
}

/**
 * `texts` takes the width left beside the icon, which lets the long sentence wrap instead of
 * pushing past the edge.
 */
const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    gap: space.m,
    padding: space.l,
    backgroundColor: colors.surface,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.line,
  },
  texts: { flex: 1, gap: 2 },
  button: { marginTop: space.s },
})
