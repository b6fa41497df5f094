/*
 * Chooses between two frames for the same `PdfArea`: a navigation page with a header and controls,
 * or a bare area for embedding. Both key the area by `path`, so another document starts with a
 * fresh stage, password and page number.
 */
import { StyleSheet, View } from 'react-native'
import { AppStatusBar } from '@/ui/AppStatusBar'
import { Header } from '@/ui/Header'
import { useMoves } from '@/ui/navigation/useMoves'
import { useBack } from '@/ui/navigation/back'
import type { ScreenProps } from '@/ui/navigation/routes'
import { PdfArea } from './PdfArea'

interface Embedded {
  fromCertificatePage: true
  path: string
  title: string
  /** Draws the status bar in black. */
  hideAppStatusbar?: boolean
}

/** Shows a PDF: as a page with its own header, or within a page of somebody else. */
export function PdfFileViewer(props: ScreenProps<'PdfFileViewer'> | Embedded) {
  // Only screen props carry a `route`, which also narrows the type. The page is a component of its
  // own, so its hooks don't depend on this branch.
  if ('route' in props) return <PdfPage {...props} />
  const { path, title, hideAppStatusbar } = props
  return (
    <View style={styles.page}>
      <AppStatusBar backgroundColor={hideAppStatusbar ? 'black' : undefined} />
      <PdfArea key={path} path={path} title={title} />
    </View>
  )
}

function PdfPage({ route }: ScreenProps<'PdfFileViewer'>) {
  const moves = useMoves()
  const { title, path, disableScroll } = route.params
  // One way out for the header, `useBack` and a document that is cancelled or can't be opened.
  const leave = () => {
    moves.back()
    return true
  }
  useBack(leave)
  return (
    <View style={styles.page}>
      <AppStatusBar />
      <Header onBackPress={leave} middleComponent={{ text: title }} />
      <PdfArea key={path} path={path} title={title} onePage={disableScroll} hasControls onLeave={leave} />
    </View>
  )
}

const styles = StyleSheet.create({ page: { flex: 1 } })
