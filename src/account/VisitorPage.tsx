import { Image } from 'expo-image'
import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { getAppIcon } from '@/core/appIcon'
import { manifest } from '@/core/manifest'
import { variables } from '@/core/theme'
import { column, space, text } from '@/ui/design'
import { FormScroll } from '@/ui/FormScroll'
import { KeyboardAvoider } from '@/ui/KeyboardAvoider'

interface Props {
  heading?: string
  /** Stays below the scrolling part, such as the keypad for codes. */
  footer?: ReactNode
  /** The logo gives way to contents that need the room. */
  compact?: boolean
  children: ReactNode
}

/** The frame of the pages before signing in: the institution's logo over a coloured panel. */
export function VisitorPage({ heading, footer, compact, children }: Props) {
  const { top, left, right, bottom } = useSafeAreaInsets()
  return (
    <KeyboardAvoider style={styles.page}>
      <FormScroll
        style={styles.all}
        contentContainerStyle={[styles.content, { paddingTop: top, paddingLeft: left, paddingRight: right }]}
      >
        <View style={[styles.top, compact && styles.compact]}>
          <Image
            source={getAppIcon(manifest.appName)}
            style={compact ? styles.smallIcon : styles.icon}
            contentFit="contain"
            accessibilityLabel={manifest.appName}
          />
        </View>
        <View style={[styles.panel, { paddingBottom: footer ? space.l : bottom + space.xl }]}>
          <View style={styles.column}>
            {heading && (
              <Text style={styles.heading} accessibilityRole="header">
                {heading}
              </Text>
            )}
            {children}
          </View>
        </View>
      </FormScroll>
      {footer}
    </KeyboardAvoider>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  all: { flex: 1 },
  content: { flexGrow: 1 },
  top: { flexGrow: 1, minHeight: 230, alignItems: 'center', justifyContent: 'center', padding: space.l },
  compact: { minHeight: 100, flexGrow: 0 },
  icon: { width: 190, height: 190, borderRadius: 36 },
  smallIcon: { width: 80, height: 80, borderRadius: 18 },
  panel: {
    flexGrow: 2,
    paddingHorizontal: space.xl,
    paddingTop: space.xl,
    borderTopLeftRadius: 28,
    borderTopRightRadius: 28,
    backgroundColor: variables.loginBackground,
  },
  column: { flexGrow: 1, width: '100%', maxWidth: column - 160, alignSelf: 'center', gap: space.l },
  heading: { ...text.title, color: '#fff', letterSpacing: 0.5 },
})
