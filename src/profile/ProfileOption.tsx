/*
 * Draws one card of a profile's menu, which either opens a page or unfolds a list of further
 * entries. A press on the head row hands its page to `onOpen` or, without a page, flips the card's
 * own state; a press on an unfolded row hands on that row's page and folds the card. Each card
 * keeps its state to itself, so several can stand open at once. Moving to the page is left to the
 * caller.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { Badge } from '@/ui/Badge'
import { BlinkAnimation } from '@/ui/BlinkAnimation'
import { colors, radius, shadow, space, text } from '@/ui/design'
import { Icon, type IconName } from '@/ui/Icon'
import type { AppParams } from '@/ui/navigation/routes'
import { Touchable } from '@/ui/Touchable'

/**
 * Give an entry either `page` or `group`. With both, a press opens the page and the group never
 * unfolds.
 */
export interface ProfileEntry {
  /**
   * Also the key among the entries of a group, so labels there must differ.
   */
  label: string
  icon: IconName
  /** Of the disc behind the icon. */
  color: string
  badge?: number | string
  /** Something runs there now. */
  live?: boolean
  /** The page that it opens. A group has entries instead. */
  page?: { route: keyof AppParams; params?: object }
  /**
   * One level deep: an unfolded row looks only at its `page`, not at a group of its own.
   */
  group?: readonly ProfileEntry[]
}

/** A page with its parameters, checked where the entry is written. */
export const to = <N extends keyof AppParams>(route: N, params?: AppParams[N]) => ({
  route,
  params: params as object | undefined,
})

interface Props {
  entry: ProfileEntry
  onOpen(page: NonNullable<ProfileEntry['page']>): void
}

/** One section of a profile; a group unfolds its own. */
export function ProfileOption({ entry, onOpen }: Props) {
  const [isOpen, setOpen] = useState(false)
  const { page, group } = entry
  // `expanded` is undefined without a group, so a plain entry isn't announced as something that
  // folds; a group gives true or false.
  return (
    <View style={styles.card}>
      <Row
        entry={entry}
        end={!group ? 'chevron-forward' : isOpen ? 'chevron-up' : 'chevron-down'}
        expanded={group && isOpen}
        onPress={() => (page ? onOpen(page) : setOpen(!isOpen))}
      />
      {isOpen &&
        group?.map((inner) => (
          <Row
            key={inner.label}
            entry={inner}
            end="chevron-forward"
            inner
            onPress={() => {
              // An inner entry without a page just folds the group.
              if (inner.page) onOpen(inner.page)
              // Folds the card too, so that it is closed when the user comes back to the profile.
              setOpen(false)
            }}
          />
        ))}
    </View>
  )
}

interface RowProps {
  entry: ProfileEntry
  end: IconName
  /**
   * Set for the rows of an unfolded group, which are indented and grey.
   */
  inner?: boolean
  expanded?: boolean
  onPress(): void
}

/**
 * The spoken label joins what is there: 'Exams' that is live with badge 3 reads "Exams, Live, 3".
 * A badge of 0 or an empty one is left out of it by `filter(Boolean)`.
 */
const Row = ({ entry: { label, icon, color, badge, live }, end, inner, expanded, onPress }: RowProps) => (
  <Touchable
    pressed="shade"
    style={[styles.row, inner && styles.inner]}
    onPress={onPress}
    android_ripple={{ color: colors.primary }}
    accessibilityLabel={[label, live && 'Live', badge].filter(Boolean).join(', ')}
    accessibilityState={{ expanded }}
  >
    <View style={[styles.disc, { backgroundColor: color }]}>
      <Icon name={icon} size={20} color="#fff" />
    </View>
    <Text style={[text.strong, styles.label]}>{label}</Text>
    {live && (
      <BlinkAnimation duration={500}>
        <Badge count="Live" />
      </BlinkAnimation>
    )}
    <Badge count={badge} />
    <Icon name={end} size={18} color={colors.faint} />
  </Touchable>
)

/**
 * The card clips its rows, so the grey of the last inner row follows the rounded corners.
 */
const styles = StyleSheet.create({
  card: {
    overflow: 'hidden',
    borderRadius: radius.m,
    backgroundColor: colors.surface,
    ...shadow.card,
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 56,
    paddingHorizontal: space.m,
    paddingVertical: space.s,
  },
  inner: { backgroundColor: '#f3f3f3', paddingLeft: space.xl },
  disc: { width: 36, height: 36, alignItems: 'center', justifyContent: 'center', borderRadius: 18 },
  label: { flex: 1 },
})
