/*
 * Lists classes in a sheet that keeps no state: whether it shows, what it lists and whether it is
 * refreshing all come from the caller. Pulling the list down calls back for a reload, and the new
 * classes arrive through `list`. Pressing a row closes the sheet and then goes to that class.
 */
import { FlatList, StyleSheet, Text, useWindowDimensions } from 'react-native'
import { useWords } from '@/core/user/me'
import { RefreshControl } from '@/platform/refresh'
import { Avatar } from '@/ui/Avatar'
import { BottomSheet } from '@/ui/BottomSheet'
import { colors, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { reach } from '@/ui/navigation/reach'
import { SheetFrame } from '@/ui/SheetFrame'
import { Touchable } from '@/ui/Touchable'
import type { LiveClass } from './liveClasses'

/**
 * Closing is only a request: the sheet stays until the caller hands in `visible` as false.
 */
interface Props {
  visible: boolean
  list: readonly LiveClass[]
  refreshing: boolean
  onRefresh(): void
  onClose(): void
}

/** The classes that are live now; a press opens the classroom. */
export function LiveClassesSheet({ visible, list, refreshing, onRefresh, onClose }: Props) {
  // Read on each render, so a turned device gets a new limit. At 400 by 800 the sheet may be 400
  // high; at 800 by 400 half would be too little, and it may take 300.
  const { width, height } = useWindowDimensions()
  // The user's own word for a class gets its plural by an added s: with three in the list the line
  // ends in "s are live now", with one in " is live now".
  const { classroom } = useWords()
  return (
    <BottomSheet isVisible={visible} onForceCloseModal={onClose}>
      <SheetFrame
        title={`Live ${classroom}s`}
        onClose={onClose}
        style={{ minHeight: 210, maxHeight: width < height ? height / 2 : height - 100 }}
      >
        <Text style={[text.small, styles.count]}>
          {`${list.length} ${classroom}${list.length > 1 ? 's are' : ' is'} live now`}
        </Text>
        <FlatList
          data={list}
          keyExtractor={({ id }) => String(id)}
          refreshControl={<RefreshControl refreshing={refreshing} onRefresh={onRefresh} />}
          renderItem={({ item: { id, name, icon, time } }) => (
            <Touchable
              style={styles.row}
              pressed="shade"
              onPress={() => {
                // Closing comes first, because `visible` belongs to the caller and `reach` is told
                // nothing of the sheet.
                onClose()
                reach('Classroom', { classroom: id })
              }}
            >
              <Avatar uri={icon?.thumbnail} name={name ?? ''} time={time} size={44} />
              <Text style={[text.strong, styles.name]} numberOfLines={1}>
                {name}
              </Text>
              <Icon name="chevron-forward" size={20} color={colors.faint} />
            </Touchable>
          )}
        />
      </SheetFrame>
    </BottomSheet>
  )
}

const styles = StyleSheet.create({
  count: { paddingHorizontal: space.l, paddingBottom: space.s },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 64,
    paddingHorizontal: space.l,
  },
  name: { flex: 1 },
})
