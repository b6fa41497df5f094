import { StyleSheet, Text, View } from 'react-native'
import { CircularLoader } from '@/ui/CircularLoader'
import { space, text } from '@/ui/design'
import { WaitingBox } from './WaitingBox'

export const downloading = 'Downloading file... Please wait...'
const texts = {
  download: downloading,
  filePick: 'Loading file... Please wait...',
}

interface Props {
  type?: keyof typeof texts
  onForceCloseModal?: () => void
}

/** Blocks a page while it downloads a file, or while a picked one is being loaded. */
export function FileLoaderIndicator({ type, onForceCloseModal }: Props) {
  return (
    <WaitingBox onForceCloseModal={onForceCloseModal}>
      <SpinnerLine text={type && texts[type]} />
    </WaitingBox>
  )
}

export function SpinnerLine({ text: line }: { text?: string }) {
  return (
    <View style={styles.line}>
      <CircularLoader />
      {line ? <Text style={[text.body, styles.text]}>{line}</Text> : null}
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  text: { flexShrink: 1 },
})
