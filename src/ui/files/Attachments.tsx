import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import type { AssignmentFileRecord } from '@/records/assignment'
import { colors, space, text, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'
import { AttachmentItem } from './AttachmentItem'

/** The files that came with something, which can be folded away. */
export function Attachments({ files = [] }: { files?: readonly AssignmentFileRecord[] }) {
  const [isOpen, setIsOpen] = useState(true)
  if (!files.length) return null
  return (
    <View style={styles.box}>
      <Touchable
        style={styles.head}
        onPress={() => setIsOpen(!isOpen)}
        accessibilityState={{ expanded: isOpen }}
      >
        <Icon name="attach" size={20} color={colors.soft} />
        <Text style={[text.strong, styles.title]}>
          {files.length === 1 ? 'Attachment' : 'Attachments'} ({files.length})
        </Text>
        <Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={20} color={colors.faint} />
      </Touchable>
      {isOpen && files.map((file) => <AttachmentItem key={file.id} attachment={file} />)}
    </View>
  )
}

const styles = StyleSheet.create({
  box: { gap: space.s },
  head: { flexDirection: 'row', alignItems: 'center', gap: space.s, minHeight: touch },
  title: { flex: 1 },
})
