/*
 * Draws the card of one parent, even when there is no record. The fields are turned into plain
 * text first, then each goes through `Contents`, which handles a missing value in one place. The
 * name sits in a `Touchable` because it alone may open a profile; the other rows use `Line`.
 */
import { StyleSheet, Text, View } from 'react-native'
import type { ParentRecord } from '@/records/profile'
import { colors, radius, shadow, space, text } from '@/ui/design'
import { Icon, type IconName } from '@/ui/Icon'
import { Spoken } from '@/ui/Spoken'
import { Touchable } from '@/ui/Touchable'

interface Props {
  header: string
  item?: ParentRecord | null
  /** For a parent with a profile of their own. */
  onOpen?(): void
}

/**
 * An absent flag reads "Disabled", so these two rows never show "Not Provided".
 */
const flag = (on?: boolean) => (on ? 'Enabled' : 'Disabled')

export function ParentItem({ header, item, onOpen }: Props) {
  // Null or undefined becomes an empty object, which leaves every field undefined instead of
  // throwing.
  const { name, phone, occupation, email, enableNotification, enableParentLogin } = item ?? {}
  // A country code without a number shows nothing. A number without a code stands alone, with no
  // leading space: "+1" and "5550100" give "+1 5550100", a missing code just "5550100".
  const number = phone?.phone && [phone.countryCode, phone.phone].filter(Boolean).join(' ')
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <Icon name="people" size={22} color={colors.accent} />
        <Text style={text.heading}>{header}</Text>
      </View>
      <Touchable
        style={styles.line}
        pressed="shade"
        disabled={!onOpen}
        onPress={onOpen}
        accessibilityRole={onOpen ? 'button' : 'text'}
      >
        <Contents icon="person-outline" what="Name" value={name} strong />
        {onOpen && <Icon name="chevron-forward" size={18} color={colors.faint} />}
      </Touchable>
      <Line icon="call-outline" what="Phone" value={number} />
      <Line icon="notifications-outline" what="Notifications" value={flag(enableNotification)} />
      <Line icon="briefcase-outline" what="Occupation" value={occupation} />
      <Line icon="mail-outline" what="Email" value={email} />
      <Line icon="phone-portrait-outline" what="Parent login" value={flag(enableParentLogin)} />
    </View>
  )
}

interface LineProps {
  icon: IconName
  /** Read out, where the icon can't be seen. */
  what: string
  value?: string
  strong?: boolean
}

/**
 * Returns a fragment, so that the surrounding row lays out the parts. An empty text counts as
 * missing too, and `styles.missing` comes last to override the weight of `strong`.
 */
const Contents = ({ icon, what, value, strong }: LineProps) => (
  <>
    <Icon name={icon} size={18} color={colors.soft} />
    <Spoken>{`${what}: `}</Spoken>
    <Text style={[strong ? text.strong : text.body, styles.value, !value && styles.missing]}>
      {value || 'Not Provided'}
    </Text>
  </>
)

/**
 * `accessible` joins the label and its value into one element for screen readers.
 */
const Line = (props: LineProps) => (
  <View style={styles.line} accessible>
    <Contents {...props} />
  </View>
)

const styles = StyleSheet.create({
  card: {
    paddingBottom: space.s,
    borderRadius: radius.m,
    backgroundColor: colors.surface,
    ...shadow.card,
  },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    marginBottom: space.s,
    padding: space.l,
    paddingBottom: space.m,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.line,
  },
  line: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 38,
    paddingHorizontal: space.l,
  },
  value: { flex: 1, minWidth: 0 },
  missing: { fontStyle: 'italic', fontWeight: '400', color: colors.soft },
})
