/*
 * Draws the card that stands for an assessment in a list, and the parts that go inside it: icons,
 * facts, buttons, rows and a waiting state. The card supplies the gradient, the title and the
 * padding, and callers compose the rest as children. The parts hold no state: whether something is
 * busy or disabled comes in through props. Most texts and icons are white, so they need the card's
 * gradient behind them.
 */
import { LinearGradient } from 'expo-linear-gradient'
import type { ReactNode } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { manifest } from '@/core/user/manifest'
import { getColorGradient, variables } from '@/core/common/theme'
import { CircularLoader } from '@/ui/CircularLoader'
import { radius, space, touch } from '@/ui/design'
import { Icon, type IconName } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'

/**
 * Worked out once, when the module loads. The cast only promises the two or more colours that
 * `LinearGradient` asks for; nothing checks it.
 */
const gradient = getColorGradient(manifest.appName) as [string, string, ...string[]]
// Its light end lies beyond the corner: white text stays readable.
const from = { x: 0, y: 1 }
/**
 * Points are fractions of the card, with y running downwards, so the gradient rises from the
 * bottom left. On a square card the top right corner lies at 2.8 / 3.94, about 0.71 of the way,
 * and the last 29 percent of the gradient is never seen.
 */
const to = { x: 1.3, y: -0.5 }

interface Props {
  title?: string
  /**
   * How many lines the title may take before it is cut off.
   */
  lines?: number
  /** Right of the title: `CardIcon`, a tag. */
  end?: ReactNode
  children: ReactNode
}

/** An assessment in a list. */
export const AssessmentCard = ({ title, lines = 1, end, children }: Props) => (
  <LinearGradient colors={gradient} start={from} end={to} style={styles.card}>
    <View style={styles.head}>
      <Text style={styles.title} numberOfLines={lines}>
        {title}
      </Text>
      {end}
    </View>
    {children}
  </LinearGradient>
)

interface IconProps {
  icon: IconName
  label: string
  /**
   * Puts a loader in place of the icon and blocks presses, but doesn't dim it as `disabled` does.
   */
  busy?: boolean
  disabled?: boolean
  onPress(): void
}

/**
 * An icon has no visible text, so `label` is what a screen reader says.
 */
export const CardIcon = ({ icon, label, busy, disabled, onPress }: IconProps) => (
  <Touchable
    style={[styles.icon, disabled && styles.disabled]}
    onPress={onPress}
    disabled={busy || disabled}
    accessibilityLabel={label}
    accessibilityState={{ busy: !!busy, disabled: !!disabled }}
  >
    {busy ? <CircularLoader size={20} color="#fff" /> : <Icon name={icon} size={22} color="#fff" />}
  </Touchable>
)

/**
 * The value is nested in the label's text, so both wrap together as one paragraph.
 */
export const Fact = ({ label, value }: { label: string; value: string | number }) => (
  <Text style={styles.fact}>
    {label} <Text style={styles.bold}>{value}</Text>
  </Text>
)

interface ButtonProps {
  title: string
  icon?: IconName
  /** Stands out behind the title. */
  count?: number
  /**
   * The loader appears even when the button has no icon.
   */
  busy?: boolean
  disabled?: boolean
  /** Several share a row. */
  compact?: boolean
  onPress(): void
}

/**
 * A count is compared with undefined, so 0 is shown and read out too. With the title "Results" and
 * a count of 12, a screen reader gets "Results 12". The compact styles come after the normal ones
 * in each list, because later styles win.
 */
export const CardButton = ({ title, icon, count, busy, disabled, compact, onPress }: ButtonProps) => (
  <Touchable
    style={[styles.button, compact && styles.compact, disabled && styles.disabled]}
    onPress={onPress}
    disabled={busy || disabled}
    accessibilityLabel={count === undefined ? title : `${title} ${count}`}
    accessibilityState={{ busy: !!busy, disabled: !!disabled }}
  >
    {busy ? (
      <CircularLoader size={18} />
    ) : (
      icon && <Icon name={icon} size={18} color={variables.primaryDark} />
    )}
    <Text style={[styles.label, compact && styles.small]} numberOfLines={1}>
      {title}
      {count !== undefined && <Text style={[styles.count, compact && styles.small]}> {count}</Text>}
    </Text>
  </Touchable>
)

/** What can only be waited for. */
export const CardState = ({ text, note }: { text: string; note?: string }) => (
  <View style={styles.state}>
    {note && <Text style={[styles.fact, styles.centred]}>{note}</Text>}
    <Text style={styles.stateText}>{text}</Text>
  </View>
)

/**
 * Buttons that don't fit wrap to the next line, and those on one line grow to fill it. `compact`
 * narrows the gaps and reaches 4 points into the card's padding on both sides, which leaves more
 * room for titles.
 */
export const CardRow = ({ compact, children }: { compact?: boolean; children: ReactNode }) => (
  <View style={[styles.row, compact && styles.tight]}>{children}</View>
)

/**
 * The negative margins of `icon` let its touch area reach into the card's padding, so a large
 * target takes less room from the title row. In `title`, `minWidth: 0` lets a long title shrink
 * instead of pushing the icon out.
 */
const styles = StyleSheet.create({
  card: { gap: space.xs, padding: space.l, borderRadius: radius.l, overflow: 'hidden' },
  head: { flexDirection: 'row', alignItems: 'flex-start', gap: space.xs, minHeight: 28 },
  title: { flex: 1, minWidth: 0, fontSize: 18, lineHeight: 24, fontWeight: '700', color: '#fff' },
  icon: {
    width: touch,
    height: touch,
    marginTop: -10,
    marginRight: -10,
    alignItems: 'center',
    justifyContent: 'center',
  },
  fact: { fontSize: 14, lineHeight: 20, color: '#fff' },
  bold: { fontWeight: '700' },
  row: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s, paddingTop: space.s },
  tight: { gap: 6, marginHorizontal: -4 },
  button: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    minHeight: touch,
    paddingHorizontal: space.m,
    borderRadius: radius.m,
    backgroundColor: '#fff',
  },
  compact: { paddingHorizontal: 4 },
  disabled: { opacity: 0.6 },
  label: {
    fontSize: 15,
    lineHeight: 20,
    fontWeight: '600',
    textAlign: 'center',
    color: variables.primaryDark,
  },
  count: { fontSize: 18, fontWeight: '700' },
  small: { fontSize: 12, lineHeight: 16 },
  state: {
    flexGrow: 1,
    minHeight: touch,
    justifyContent: 'center',
    paddingHorizontal: space.m,
    paddingVertical: space.s,
    borderWidth: 1,
    borderRadius: radius.m,
    borderColor: 'rgba(255,255,255,0.6)',
  },
  centred: { textAlign: 'center' },
  stateText: { fontSize: 15, lineHeight: 20, fontWeight: '600', textAlign: 'center', color: '#fff' },
})
