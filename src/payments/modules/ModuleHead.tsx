/*
 * Draws an icon beside a module's name, its content counts and further lines. It returns a
 * fragment, so the parent has to lay out the row.
 */
import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import type { ModuleFeeTreeRecord } from '@/records/learningPath'
import { colors, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'

interface Props {
  /**
   * Contents may also be a plain number, as allModules gives the root; the counts are drawn only
   * for an object.
   */
  module: Pick<ModuleFeeTreeRecord, 'name' | 'contents'>
  /** Further lines. */
  children?: ReactNode
}

/** What a module is called and how much it holds, to stand in a row. */
export const ModuleHead = ({ module: { name, contents }, children }: Props) => (
  <>
    <Icon name="folder-outline" size={24} color={colors.accent} />
    <View style={styles.texts}>
      <Text style={text.strong} numberOfLines={2}>
        {name}
      </Text>
      {typeof contents === 'object' && (
        <View style={styles.contents}>
          <Text style={text.note}>Free Contents : {contents.freeContents}</Text>
          <Text style={text.note}>Paid Contents : {contents.paidContents}</Text>
        </View>
      )}
      {children}
    </View>
  </>
)

/**
 * The texts take the remaining width, so a long name wraps within it.
 */
const styles = StyleSheet.create({
  texts: { flex: 1, gap: 2 },
  contents: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.l },
})
