/*
 * Offers e-mail and phone as two rows in a sheet and reports the one pressed. It keeps no state:
 * the caller holds visible and verb, and has to clear visible after onPick, as StartPage does.
 */
import { StyleSheet, Text, View } from 'react-native'
import { colors, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Sheet } from '@/ui/Sheet'
import { Touchable } from '@/ui/Touchable'

/**
 * The values are also shown: with the verb "Login using" the rows read "Login using email" and
 * "Login using phone". Renaming one changes the text as well.
 */
export type Way = 'email' | 'phone'

interface Props {
  visible: boolean
  /** The beginning of each row, such as "Login using". */
  verb: string
  onPick(way: Way): void
  onClose(): void
}

/** By e-mail or by phone: the choice before signing in and signing up. */
export const WaySheet = ({ visible, verb, onPick, onClose }: Props) => (
  <Sheet visible={visible} onClose={onClose}>
    <View>
      {(['email', 'phone'] as const).map((way) => (
        <Touchable
          key={way}
          style={[styles.row, way === 'phone' && styles.next]}
          pressed="shade"
          onPress={() => onPick(way)}
        >
          <Icon name={way === 'email' ? 'mail-outline' : 'call-outline'} color={colors.accent} size={24} />
          <Text style={text.strong}>{`${verb} ${way}`}</Text>
        </Touchable>
      ))}
    </View>
  </Sheet>
)

/**
 * The hairline belongs to the second row alone, so it parts the two without a line above the
 * first.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: space.l, minHeight: 60 },
  next: { borderTopWidth: StyleSheet.hairlineWidth, borderTopColor: colors.edge },
})
