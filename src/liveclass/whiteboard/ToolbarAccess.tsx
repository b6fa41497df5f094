/*
 * Lists the students with a button each to grant or revoke drawing, and two buttons below for the
 * whole class. No rights are stored here: a press calls into `rights`, and the labels change once
 * the parent renders with new ones. A press on one student leaves the sheet open, so several can
 * be changed in a row, while the buttons for all close it.
 */
import { ScrollView, StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import type { ParticipantRecord } from '@/liveclass/conference/types'
import { Avatar } from '@/ui/Avatar'
import { BottomSheet } from '@/ui/BottomSheet'
import { Button } from '@/ui/Button'
import { space, text } from '@/ui/design'
import { fullName } from '@/ui/people/PersonRow'
import { SheetFrame } from '@/ui/SheetFrame'
import type { useDrawingRights } from './useDrawingRights'

interface Props {
  rights: ReturnType<typeof useDrawingRights>
  visible: boolean
  onClose(): void
}

/** Where a host lets others draw, or stops them. */
export function ToolbarAccess({ rights, visible, onClose }: Props) {
  const { width, height } = useWindowDimensions()
  // Upright, a window of 411 × 731 allows 365.5; on its side, 731 × 411 allows 311. The list
  // scrolls within what is left.
  const maxHeight = width < height ? height / 2 : height - 100
  // Builds the press handler. `run` is undefined when there is nothing to grant or revoke, and the
  // same test disables the button.
  const forAll = (run?: () => void) => () => {
    run?.()
    // Long enough to see the list change.
    setTimeout(onClose, 200)
  }
  return (
    <BottomSheet isVisible={visible} onForceCloseModal={onClose} sticky>
      <SheetFrame title="Toolbar Access" onClose={onClose} style={{ minHeight: 210, maxHeight }}>
        <ScrollView style={styles.list}>
          {rights.students.map((person) => (
            <ParticipantViewItem
              key={person.jitsiUserID}
              user={person}
              isAllowed={rights.isAllowed(person)}
              onItemPressed={(granted) => rights.set([person], granted)}
            />
          ))}
        </ScrollView>
        <View style={styles.foot}>
          <Button
            title="Revoke All"
            kind="danger"
            style={styles.half}
            disabled={!rights.revokeAll}
            onPress={forAll(rights.revokeAll)}
          />
          <Button
            title="Grant All"
            style={styles.half}
            disabled={!rights.grantAll}
            onPress={forAll(rights.grantAll)}
          />
        </View>
      </SheetFrame>
    </BottomSheet>
  )
}

interface ItemProps {
  user: ParticipantRecord
  isAllowed: boolean
  /**
   * `granted` is the state wanted, not the present one: a row that reads REVOKE passes false.
   */
  onItemPressed(granted: boolean): void
}

function ParticipantViewItem({ user, isAllowed, onItemPressed }: ItemProps) {
  return (
    <View style={styles.row}>
      <Avatar uri={user.avatar} size={40} />
      <Text style={[text.strong, styles.name]} numberOfLines={1}>
        {fullName(user)}
      </Text>
      <Button
        small
        kind={isAllowed ? 'refuse' : 'outline'}
        title={isAllowed ? 'REVOKE' : 'GRANT'}
        style={styles.button}
        onPress={() => onItemPressed(!isAllowed)}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  list: { flexShrink: 1, flexGrow: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 60,
    paddingHorizontal: space.l,
  },
  name: { flex: 1 },
  button: { alignSelf: 'center' },
  foot: { flexDirection: 'row', gap: space.m, padding: space.l },
  half: { flex: 1 },
})
