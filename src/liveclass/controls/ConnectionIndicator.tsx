/*
 * Shows the user's own connection as one coloured icon and, after a press, a card of details. The
 * latest record from broadcastObservables is kept in state; connectionBand turns it into the
 * colour and the spoken word, connectionFacts into the rows of the card, so an open card follows
 * each new record.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { useObservable } from '@/core/hubs/hub'
import type { ConnectionStatsRecord } from '@/liveclass/conference/types'
import { broadcastObservables } from '@/liveclass/state/broadcastObservables'
import { Backdrop } from '@/ui/Backdrop'
import { radius, shadow, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Modal } from '@/ui/Modal'
import { Touchable } from '@/ui/Touchable'
import { connectionBand, connectionFacts } from './connection'

/** The bars of the user's own connection; a press tells more. */
export function ConnectionIndicator({ isShown }: { isShown: boolean }) {
  // Good until the conference says otherwise.
  const [stats, setStats] = useState<ConnectionStatsRecord>({ connectionQuality: 100 })
  const [isOpen, setOpen] = useState(false)
  const { top, left } = useSafeAreaInsets()
  useObservable(broadcastObservables.getLocalConnectionQualityObservable, setStats)
  // Has to stay below the hooks, which React needs in the same order at each render. Records are
  // therefore taken in even while nothing is shown.
  if (!isShown) return null
  // Until a first record arrives this is GOOD, and the card shows 0KBps, 0% loss and empty
  // addresses.
  const band = connectionBand(stats)
  const close = () => setOpen(false)
  return (
    <>
      <Touchable
        style={styles.button}
        accessibilityLabel={`Connection: ${band.text}`}
        onPress={() => setOpen(true)}
      >
        <Icon name="cellular" size={18} color={band.color} />
      </Touchable>
      <Modal
        visible={isOpen}
        transparent
        animationType="fade"
        supportedOrientations={['portrait', 'landscape']}
        onRequestClose={close}
        onForceCloseModal={close}
      >
        <Backdrop style={styles.clear} onPress={close} />
        <View style={[styles.card, { top: top + 44, left: left + space.s }]}>
          {connectionFacts(stats).map(([label, value]) => (
            <View key={label} style={styles.fact}>
              <Text style={[text.small, styles.label]}>{label}</Text>
              <Text style={[text.small, styles.value]}>: {value}</Text>
            </View>
          ))}
        </View>
      </Modal>
    </>
  )
}

/**
 * The fixed label width lines the values up in a column, and maxWidth narrows the card where 320
 * does not fit.
 */
const styles = StyleSheet.create({
  button: { width: 40, height: 40, alignItems: 'center', justifyContent: 'center' },
  clear: { backgroundColor: 'transparent' },
  card: {
    position: 'absolute',
    width: 320,
    maxWidth: '95%',
    gap: 2,
    padding: space.m,
    borderRadius: radius.m,
    backgroundColor: '#e9ecef',
    ...shadow.raised,
  },
  fact: { flexDirection: 'row' },
  label: { width: 124, fontWeight: '600' },
  value: { flex: 1 },
})
