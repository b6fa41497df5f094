import type { ReactElement, ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'
import type { Load } from './data/useLoad'
import { FailedNotice, Notice } from './Notice'
import { PageLoader } from './PageLoader'

interface Props<T> {
  load: Pick<Load<T>, 'data' | 'loading' | 'failed' | 'reload'>
  /** What is said when the answer is that there is none. */
  missing?: string | ReactElement
  /** What is shown in place of the spinner. */
  skeleton?: ReactElement
  children(data: T): ReactNode
}

/** Draws what a `useLoad` has loaded, or in its place what became of it. */
export function Loaded<T>({ load, missing = 'Nothing to show here', skeleton, children }: Props<T>) {
  const { data, failed } = load
  if (data !== undefined && data !== null) return children(data)
  if (data === null && typeof missing !== 'string') return missing
  if (data === undefined && !failed && skeleton) return skeleton
  return (
    <View style={styles.middle}>
      {data === null ? (
        <Notice text={missing as string} />
      ) : failed ? (
        <FailedNotice error={failed} retry={load.reload} />
      ) : (
        <PageLoader />
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  middle: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', minHeight: 160 },
})
