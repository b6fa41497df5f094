import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { AppStatusBar } from '@/ui/AppStatusBar'
import { PageBackIcon } from '@/ui/media/PageBackIcon'
import { RoundButton } from './RoundButton'
import { ZoomedPhoto } from './ZoomedPhoto'

interface Props {
  path: string
  /** Back to the camera. */
  onAgain(): void
  onTake(): void
}

/** Asks whether a photo just taken is good enough for the form that wants one. */
export function TakenPhoto({ path, onAgain, onTake }: Props) {
  const { bottom } = useSafeAreaInsets()
  return (
    <View style={styles.page}>
      <AppStatusBar backgroundColor="#000" />
      <View style={styles.photo}>
        <ZoomedPhoto path={path} />
      </View>
      <View style={[styles.buttons, { paddingBottom: bottom + 16 }]}>
        <RoundButton icon="close" label="Take another" onPress={onAgain} />
        <RoundButton icon="checkmark-sharp" label="Use this photo" onPress={onTake} />
      </View>
      <PageBackIcon onPress={onAgain} />
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#000' },
  photo: { flex: 1 },
  buttons: { flexDirection: 'row', justifyContent: 'space-around', paddingTop: 16 },
})
