import { Image } from 'expo-image'
import { useState, type ReactNode } from 'react'
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { getAppIcon } from '@/core/common/appIcon'
import { manifest } from '@/core/user/manifest'
import { variables } from '@/core/common/theme'
import { column, space, text } from '@/ui/design'
import { FormScroll } from '@/ui/FormScroll'
import { KeyboardAvoider } from '@/ui/KeyboardAvoider'
import { corner, Rings, Sky } from './Scenery'
import { StatusRoom } from './StatusRoom'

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
  const { left, right, bottom } = useSafeAreaInsets()
  const { width, height, fontScale } = useWindowDimensions()
  // What the keyboard leaves of the page belongs to the fields, not to the logo.
  const [room, setRoom] = useState(height)
  const low = room < 600
  // A low screen has no room for the keypad below.
  const beside = !!footer && width > height
  // Large letters need the room, too.
  const small = compact || room < 600 * fontScale
  const bare = low && !!footer && !beside
  const logo = small ? styles.smallLogo : styles.logo
  return (
    <KeyboardAvoider style={styles.page}>
      <StatusRoom />
      <View
        style={[styles.all, beside && styles.row]}
        onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.height)}
      >
        <FormScroll
          style={footer && !beside ? styles.above : styles.all}
          contentContainerStyle={[styles.content, { paddingLeft: left, paddingRight: beside ? 0 : right }]}
        >
          <View
            style={[
              styles.top,
              !small && { minHeight: Math.max(230, height / 3) + corner },
              bare && styles.bareTop,
            ]}
          >
            <Sky logo={logo.width} />
            {!bare && (
              <Image
                source={getAppIcon(manifest.appName)}
                style={logo}
                contentFit="contain"
                accessibilityLabel={manifest.appName}
              />
            )}
          </View>
          <View
            style={[
              styles.panel,
              small && styles.compact,
              { paddingBottom: footer ? space.m : bottom + space.xl },
            ]}
          >
            <Rings />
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
      </View>
    </KeyboardAvoider>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#fff' },
  all: { flex: 1 },
  row: { flexDirection: 'row' },
  /** The footer gets all the room that is left. */
  above: { flexGrow: 0, flexShrink: 1 },
  content: { flexGrow: 1 },
  top: {
    alignItems: 'center',
    justifyContent: 'center',
    padding: space.l,
    paddingBottom: space.l + corner,
    marginBottom: -corner,
  },
  bareTop: { padding: 0, paddingBottom: corner },
  logo: { width: 190, height: 190, borderRadius: 36 },
  smallLogo: { width: 64, height: 64, borderRadius: 14 },
  panel: {
    flexGrow: 1,
    paddingHorizontal: space.xl,
    paddingTop: space.xl,
    borderTopLeftRadius: corner,
    borderTopRightRadius: corner,
    backgroundColor: variables.loginBackground,
  },
  compact: { paddingTop: space.l },
  column: { flexGrow: 1, width: '100%', maxWidth: column - 160, alignSelf: 'center', gap: space.l },
  heading: { ...text.title, color: '#fff', letterSpacing: 0.5 },
})
