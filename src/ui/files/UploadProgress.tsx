import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { colors, space, text, touch } from '@/ui/design'
import { Touchable } from '@/ui/Touchable'
import type { useUpload } from './useUpload'
import { WaitingBox } from './WaitingBox'

interface Props {
  upload: Pick<ReturnType<typeof useUpload>, 'running' | 'percent'> & { cancel?(): void }
  /** Stands before the percentage. */
  title: string
  note?: string
}

/** The window over a form that sends files. Closed by force, it leaves the upload running. */
export function UploadProgress({ upload: { running, percent, cancel }, title, note }: Props) {
  const [hidden, setHidden] = useState(false)
  if (!running && hidden) setHidden(false)
  if (!running || hidden) return null
  return (
    <WaitingBox onForceCloseModal={() => setHidden(true)}>
      <View style={styles.head}>
        <Text style={[text.strong, styles.title]}>{`${title} ${percent}%`}</Text>
        {cancel && (
          <Touchable style={styles.cancel} onPress={cancel}>
            <Text style={[text.strong, styles.red]}>Cancel</Text>
          </Touchable>
        )}
      </View>
      <View
        style={styles.track}
        accessible
        accessibilityRole="progressbar"
        accessibilityLabel={title}
        accessibilityValue={{ min: 0, max: 100, now: percent }}
      >
        <View style={[styles.bar, { width: `${percent}%` }]} />
      </View>
      {note ? <Text style={text.small}>{note}</Text> : null}
    </WaitingBox>
  )
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  title: { flex: 1 },
  cancel: { minHeight: touch, justifyContent: 'center' },
  red: { color: colors.danger },
  track: { height: 6, borderRadius: 3, overflow: 'hidden', backgroundColor: colors.line },
  bar: { height: 6, borderRadius: 3, backgroundColor: colors.primary },
})
