import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { pair, useObservable, type Observable } from '@/core/hubs/hub'
import { CircularLoader } from '@/ui/CircularLoader'

/** The footer of a list that turns while its hub says that a next page is being loaded. */
export const listFooter = (getLoaderObservable: () => Observable<boolean>, size: number | 'small' = 20) =>
  function ApiLoader() {
    const [show, setShow] = useState(false)
    useObservable(getLoaderObservable, setShow)
    return <View style={styles.box}>{show && <CircularLoader size={size} />}</View>
  }

/** A hub with its own footer. Publish false on every outcome, also when the screen has gone: the lists below listen too. */
export function makeLoaderUnit() {
  const apiLoaderObservables = pair<boolean>()('getLoaderObservable', 'triggerLoaderObservable')
  return { apiLoaderObservables, ApiLoader: listFooter(apiLoaderObservables.getLoaderObservable) }
}

const styles = StyleSheet.create({ box: { padding: 10 } })
