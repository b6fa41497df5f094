import { StyleSheet } from 'react-native'
import { variables } from '@/core/common/theme'
import { isWeb } from '@/platform/os'

/** The measures and colours of every screen. `variables` adds the edition's own colours. */

export const colors = {
  primary: variables.primaryColor,
  /** The edition's colour where small text or thin lines must stay readable on white. */
  accent: variables.primaryDark,
  /** Behind what is chosen. */
  tint: variables.primaryColorOpacity2,
  ink: '#1a2329',
  soft: '#56636d',
  faint: '#66727b',
  edge: '#c9d1d6',
  line: '#e4e8eb',
  /** Behind cards and rows. */
  ground: '#f3f5f7',
  surface: '#ffffff',
  disabled: '#e9ecef',
  pressed: 'rgba(26,35,41,0.07)',
  scrim: 'rgba(0,0,0,0.3)',
  danger: '#c92a3a',
  success: '#1d7f45',
  warning: '#9a5b00',
  star: '#c27c00',
} as const

export const space = { xs: 4, s: 8, m: 12, l: 16, xl: 24, xxl: 32 } as const
export const radius = { s: 6, m: 10, l: 16, round: 999 } as const

/** No target of a finger is smaller. */
export const touch = 44

/** Wider screens keep texts and forms in a column of this width. */
export const column = 640
export const inColumn = { width: '100%', maxWidth: column, alignSelf: 'center' } as const

export const text = StyleSheet.create({
  title: { fontSize: 22, lineHeight: 28, fontWeight: '700', color: colors.ink },
  heading: { fontSize: 18, lineHeight: 24, fontWeight: '600', color: colors.ink },
  strong: { fontSize: 16, lineHeight: 22, fontWeight: '600', color: colors.ink },
  body: { fontSize: 16, lineHeight: 22, color: colors.ink },
  small: { fontSize: 14, lineHeight: 20, color: colors.soft },
  note: { fontSize: 12, lineHeight: 16, color: colors.soft },
  link: { fontSize: 16, lineHeight: 22, fontWeight: '600', color: colors.accent },
})

export const shadow = StyleSheet.create({
  card: { boxShadow: '0 1px 3px rgba(26,35,41,0.10), 0 1px 2px rgba(26,35,41,0.06)' },
  raised: { boxShadow: '0 8px 28px rgba(26,35,41,0.22)' },
})

/** The box around an input shows the focus, not the browser's own frame within it. */
export const bareInput = (isWeb ? { outlineStyle: 'none' } : {}) as object
