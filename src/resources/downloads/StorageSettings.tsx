/*
 * Shows two linked settings, a switch and a download folder, which are read from the store once on
 * mount and written back at each change. Turning the switch clears the folder on screen and in the
 * store, and the folder row can't be pressed while the switch is on. The store keeps the location
 * as the picker returns it, while the row shows the absolute path looked up from it.
 */
import { useEffect, useState } from 'react'
import { StyleSheet, Switch, Text, View } from 'react-native'
import { getStorageSettings, setStorageSettings } from '@/core/kept/storageSettings'
import { getAbsolutePath } from '@/platform/filePaths'
import { pickFolder } from '@/platform/folder'
import { colors, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Screen } from '@/ui/Screen'
import { Touchable } from '@/ui/Touchable'

/** Where downloads that may be shared go: into one folder, or where the user says each time. */
export function StorageSettings() {
  const [askWhereToSave, setAskWhereToSave] = useState(false)
  // Holds the looked-up path for display, never the stored location. While it is empty the row
  // reads "Set download path".
  const [path, setPath] = useState('')
  // An empty location skips the lookup and is set as it is, which brings the row back to its
  // prompt.
  const show = async (location: string) => setPath(location && (await getAbsolutePath(location)))
  useEffect(() => {
    // Turns false on unmount, so that settings which arrive late are dropped before they touch the
    // state.
    let current = true
    async function read() {
      const settings = await getStorageSettings()
      if (!current) return
      setAskWhereToSave(settings.askWhereToSave)
      await show(settings.location)
    }
    // Whoever chooses no folder now is asked again later.
    read().catch(() => undefined)
    return () => {
      current = false
    }
  }, [])

  // Both directions drop the folder: switching on and off again leaves '' stored, and the folder
  // has to be picked anew.
  function setAsking(asks: boolean) {
    setAskWhereToSave(asks)
    setPath('')
    setStorageSettings('', asks)
  }
  // The picker comes first: if it rejects, nothing is stored and the row keeps its text, since the
  // press handler swallows the error.
  async function choose() {
    const location = await pickFolder()
    setStorageSettings(location, askWhereToSave)
    await show(location)
  }
  return (
    <Screen title="Storage Settings" ground={colors.ground} scroll contentStyle={styles.page}>
      <View style={styles.row}>
        <View style={styles.texts}>
          <Text style={text.strong}>Ask where to save files</Text>
          <Text style={text.small}>{askWhereToSave ? 'Yes' : 'No'}</Text>
        </View>
        <Switch
          value={askWhereToSave}
          onValueChange={setAsking}
          trackColor={{ true: colors.primary, false: colors.edge }}
          thumbColor="#fff"
          accessibilityLabel="Ask where to save files"
        />
      </View>
      <Touchable
        style={[styles.row, askWhereToSave && styles.disabled]}
        pressed="shade"
        disabled={askWhereToSave}
        onPress={() => void choose().catch(() => undefined)}
      >
        <View style={styles.texts}>
          <Text style={text.strong}>Download path</Text>
          <Text style={text.small}>{path || 'Set download path'}</Text>
        </View>
        <Icon name="chevron-forward" size={20} color={colors.faint} />
      </Touchable>
    </Screen>
  )
}

const styles = StyleSheet.create({
  page: { padding: 0, paddingTop: space.m, gap: space.s },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 72,
    paddingHorizontal: space.l,
    paddingVertical: space.m,
    backgroundColor: colors.surface,
  },
  disabled: { opacity: 0.5 },
  texts: { flex: 1, gap: 2 },
})
