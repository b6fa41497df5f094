/*
 * Draws a folder path as one row that scrolls sideways, with a home icon for the top level and a
 * caret and shortened name for each folder below it. It keeps no path of its own: a press on an
 * entry above the last is reported to the parent, which passes a new path. The changed width of
 * the content then scrolls the strip to its end, so the folder shown stays in view.
 */
import { useRef } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import type { FolderPathEntry } from '@/records/work'
import { colors, space, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'
import type { FolderPath } from './useFolderPath'

const longest = 10
/** The theme's orange, dark enough to be read on white. */
const here = '#a85b12'
/**
 * Array.from splits by code points, so the cut can't fall inside a surrogate pair as a plain slice
 * could. "Mathematics" has 11 letters and becomes "Mathematic...", while a name of exactly 10 is
 * left whole.
 */
export const shortName = (name: string) => {
  const letters = Array.from(name)
  return letters.length > longest ? `${letters.slice(0, longest).join('')}...` : name
}

interface Props {
  path: FolderPath
  onPress(entry: FolderPathEntry): void
  /** Writes the name of the top level beside its icon while it is shown. */
  named?: boolean
}

/** Where the list below stands, with the way back to each folder above it. */
export function FolderPathStrip({ path, onPress, named }: Props) {
  const strip = useRef<ScrollView>(null)
  const last = path.length - 1
  return (
    <ScrollView
      ref={strip}
      horizontal
      showsHorizontalScrollIndicator={false}
      style={styles.strip}
      contentContainerStyle={styles.entries}
      onContentSizeChange={() => strip.current?.scrollToEnd({ animated: true })}
    >
      {path.map((entry, at) => {
        // The orange marks the folder shown. The top level is the exception: its name keeps the
        // accent colour even when it is the last entry.
        const color = at === last ? here : colors.accent
        // The top level has a null id, so its key falls back to 'top'. The last entry stays
        // touchable, but its press does nothing.
        return (
          <Touchable
            key={entry.id ?? 'top'}
            style={styles.entry}
            onPress={() => at !== last && onPress(entry)}
            accessibilityLabel={entry.name}
            accessibilityState={{ selected: at === last }}
          >
            {at === 0 ? (
              <Icon name="home" size={20} color={colors.accent} />
            ) : (
              <View style={styles.caret}>
                <Icon name="chevron-forward" size={16} color={colors.faint} />
              </View>
            )}
            {(at > 0 || (named && last === 0)) && (
              <Text style={[styles.name, { color: at === 0 ? colors.accent : color }]}>
                {shortName(entry.name)}
              </Text>
            )}
          </Touchable>
        )
      })}
    </ScrollView>
  )
}

/**
 * The minimum width and height keep an entry easy to hit when it shows nothing but the home icon.
 */
const styles = StyleSheet.create({
  strip: { flex: 1 },
  entries: { alignItems: 'center', paddingLeft: space.m, paddingRight: space.s },
  entry: { flexDirection: 'row', alignItems: 'center', minWidth: 32, minHeight: touch },
  caret: { paddingHorizontal: 2 },
  name: { paddingHorizontal: 4, fontSize: 15, fontWeight: 'bold' },
})
