/*
 * A heading that folds and unfolds the list of files belonging to an item. Whether it is open is
 * kept here, not by the parent, and the rows exist only while it is, so folding unmounts them.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import type { LearningPathItemRecord } from '@/records/learningPath'
import { colors, radius, space, text, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'
import { VideoResourceItem } from './VideoResourceItem'

interface Props {
  files: LearningPathItemRecord['resources']
  /**
   * Handed unchanged to each file's row; it has no effect on the heading.
   */
  canDownload: boolean
  startsOpen?: boolean
  /** Says how many there are. */
  counted?: boolean
}

/** The files that go with an item, folded away at first; nothing where there are none. */
export function ItemResources({ files = [], canDownload, startsOpen = false, counted }: Props) {
  // startsOpen counts only when the component mounts; changing it later neither folds nor unfolds
  // the list.
  const [isOpen, setIsOpen] = useState(startsOpen)
  // This return has to stay below useState, since hooks must run in the same order at each render,
  // also when files arrive later.
  if (!files.length) return null
  return (
    <View style={styles.resources}>
      <Touchable
        style={styles.head}
        onPress={() => setIsOpen(!isOpen)}
        accessibilityState={{ expanded: isOpen }}
      >
        <Icon name={isOpen ? 'folder-open-outline' : 'folder-outline'} size={18} color={colors.soft} />
        <Text style={[text.small, styles.words]}>Resources{counted && ` : ${files.length}`}</Text>
        <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={18} color={colors.faint} />
      </Touchable>
      {isOpen &&
        files.map((file) => <VideoResourceItem key={file.id} item={file} canDownload={canDownload} />)}
    </View>
  )
}

const styles = StyleSheet.create({
  resources: {
    gap: space.xs,
    marginBottom: space.s,
    padding: space.xs,
    borderRadius: radius.s,
    backgroundColor: colors.ground,
  },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    minHeight: touch - 4,
    paddingHorizontal: space.s,
  },
  words: { flex: 1 },
})
