import { lazy, Suspense, useEffect, useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { arriving } from '@/platform/arriving'
import { listenToAppState } from '@/platform/appState'
import { hideKeyboard } from '@/platform/keyboard'
import { Button } from '@/ui/Button'
import { CircularLoader } from '@/ui/CircularLoader'
import { colors, space } from '@/ui/design'
import { useFoot } from '@/ui/navigation/foot'
import { Problem } from '@/ui/Problem'

const MathEditor = lazy(() =>
  arriving(() => import('@/platform/formulas')).then((m) => ({ default: m.MathEditor })),
)

interface Props<T> {
  /** Gets the formula as LaTeX between dollar signs, and the tag that the caller gave. */
  hideMathkeyBoard?(formula: string, identifyInput?: T): void
  identifyInput?: T
}

/** Fills the page of a form until a formula is typed. */
export function MathKeyboard<T>({ hideMathkeyBoard, identifyInput }: Props<T>) {
  const [formula, setFormula] = useState('')
  const [error, setError] = useState('')
  const { bottom, left, right } = useSafeAreaInsets()
  useEffect(() => listenToAppState(hideKeyboard), [])
  const foot = useFoot(true)

  function add() {
    if (formula) hideMathkeyBoard?.(`$${formula}$`, identifyInput)
    else setError('Please add equation')
  }
  return (
    <View style={[styles.page, { paddingBottom: bottom, paddingLeft: left, paddingRight: right }]}>
      <View style={styles.editor}>
        <Suspense fallback={<CircularLoader style={StyleSheet.absoluteFill} size="large" />}>
          <MathEditor
            dom={{ style: styles.editor }}
            onFormula={async (latex) => {
              setFormula(latex)
              setError('')
            }}
          />
        </Suspense>
      </View>
      <View style={styles.foot} onLayout={foot}>
        <Problem>{error}</Problem>
        <Button title="Add Equation" onPress={add} />
      </View>
    </View>
  )
}

/** The same as a page of its own, for trying it out. */
export const MathKeyboardPage = () => <MathKeyboard />

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.ground },
  editor: { flex: 1, overflow: 'hidden' },
  foot: { padding: space.l, gap: space.s, backgroundColor: colors.surface },
})
