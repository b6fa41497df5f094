/*
 * Shows a warning with an Allow button for as long as the system reports that the app's battery
 * use is optimized, and nothing otherwise. The state is read on mount and again each time the app
 * becomes active, because the user changes it outside the app and the button itself doesn't update
 * it.
 */
import { useEffect, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { manifest } from '@/core/user/manifest'
import { listenToAppState } from '@/platform/appState'
import { askForBackground, isBatteryOptimized } from '@/platform/battery'
import { Button } from '@/ui/Button'
import { colors, radius, space, text } from '@/ui/design'

/** On Android, downloads stop with the app unless the system lets it run in the background. */
export function BatteryOptimization() {
  // Starts as false, so the warning doesn't flash up before the first answer. A failed reading
  // leaves the last known value in place.
  const [isOptimized, setIsOptimized] = useState(false)
  useEffect(() => {
    const look = () => void isBatteryOptimized().then(setIsOptimized, () => undefined)
    look()
    // What listenToAppState returns becomes the cleanup of the effect, so the listening ends with
    // the component.
    return listenToAppState((state) => {
      if (state === 'active') look()
    })
  }, [])
  if (!isOptimized) return null
  return (
    <View style={styles.box} accessibilityRole="alert">
      <View style={styles.texts}>
        <Text style={styles.title}>Stop optimizing battery usage</Text>
        <Text style={styles.words}>
          {manifest.appName} will be able to run in the background if the battery usage is not restricted for
          the app
        </Text>
      </View>
      <Button
        small
        kind="refuse"
        title="Allow"
        onPress={() => void askForBackground().catch(() => undefined)}
      />
    </View>
  )
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    margin: space.m,
    marginBottom: 0,
    padding: space.m,
    borderWidth: 1,
    borderColor: colors.danger,
    borderRadius: radius.m,
  },
  texts: { flex: 1, gap: 2 },
  title: { fontSize: 15, fontWeight: '600', color: colors.danger },
  words: { ...text.note, color: colors.danger },
})
