/*
 * Shows a picture that can be zoomed, with a spinner until it has loaded and a back icon above
 * both. Loading ends in two steps: `onLoad` gives the natural size to `Zoomable` and sends a
 * signal through the hub, and the subscription in this same component turns that signal into
 * `loaded`. Closing through `Zoomable` and through the icon both go back one page.
 */
import { Image } from 'expo-image'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useObservable } from '@/core/hubs/hub'
import { exampleExcelImage } from '@/images'
import { os } from '@/platform/os'
import { AppStatusBar } from '@/ui/AppStatusBar'
import { CircularLoader } from '@/ui/CircularLoader'
import { useFileAddress } from '@/ui/files/useFileAddress'
import { useMoves } from '@/ui/navigation/useMoves'
import { useFetchAgain } from '@/ui/useFetchAgain'
import type { ScreenProps } from '@/ui/navigation/routes'
import { PageBackIcon } from './PageBackIcon'
import { photoViewerObservables } from './photoViewerObservables'
import { Zoomable } from '@/ui/gestures'

/** Shows one picture on a page of its own. */
export function PhotoViewer({ route }: ScreenProps<'PhotoViewer'>) {
  const moves = useMoves()
  // `localImageName` acts as a switch only: any name that isn't empty shows the bundled picture in
  // place of the address.
  const { document, localImageName } = route.params
  const address = useFileAddress(document)
  // Undefined until the picture has loaded, so `Zoomable` has to do without a size at first.
  const [natural, setNatural] = useState<{ width: number; height: number }>()
  const [loaded, setLoaded] = useState(false)
  // The key goes to the `Image`, so a changed key mounts it anew, which starts the loading over.
  // `onError` tells the hook that an attempt failed.
  const { key, onError } = useFetchAgain(address)
  useObservable(photoViewerObservables.getImageLoadedObservable, setLoaded)
  return (
    <View style={styles.page}>
      {os === 'android' && <AppStatusBar backgroundColor="#000" />}
      <Zoomable natural={natural} onClose={moves.back}>
        <Image
          key={key}
          onError={onError}
          source={localImageName ? exampleExcelImage : address}
          style={styles.fill}
          contentFit="contain"
          draggable={false}
          accessibilityLabel="Picture"
          onLoad={({ source }) => {
            // The size of the source itself, not of the view, which fills the page whatever the
            // picture's proportions.
            setNatural({ width: source.width, height: source.height })
            photoViewerObservables.triggerImageLoadedObserver(true)
          }}
        />
      </Zoomable>
      {!loaded && (
        <View style={styles.waiting}>
          <CircularLoader size={35} color="red" />
        </View>
      )}
      <PageBackIcon onPress={moves.back} fromTop={os === 'ios' ? 5 : 15} />
    </View>
  )
}

/**
 * The spinner's layer covers the page but takes no touches, so gestures reach the picture while it
 * loads.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#000', overflow: 'hidden' },
  fill: { width: '100%', height: '100%' },
  waiting: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
  },
})
