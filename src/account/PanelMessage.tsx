import { StyleSheet, View } from 'react-native'
import { variables } from '@/core/common/theme'
import { radius, space } from '@/ui/design'
import { Problem } from '@/ui/Problem'

/** What is wrong, on the coloured panel, where this colour alone would be too faint to read. */
export const PanelMessage = ({ children }: { children?: string }) =>
  children ? (
    <View style={styles.box}>
      <Problem style={styles.text} numberOfLines={3}>
        {children}
      </Problem>
    </View>
  ) : null

const styles = StyleSheet.create({
  box: {
    alignSelf: 'flex-start',
    paddingHorizontal: space.s,
    paddingVertical: 2,
    borderRadius: radius.s,
    backgroundColor: 'rgba(0,0,0,0.5)',
  },
  text: { fontWeight: '600', color: variables.primaryPalette2 },
})
