/*
 * Draws a sentence about agreeing with the terms, in which the last words are a link to the policy
 * screen.
 */
import { StyleSheet, Text } from 'react-native'
import { colors, space, text } from '@/ui/design'
import { useMoves } from '@/ui/navigation/useMoves'

/** Who makes something agrees with the terms; the platform's own page has a part about it. */
export function TermsLine({ what, isPlatform }: { what: string; isPlatform: boolean }) {
  const moves = useMoves()
  // The platform's page is opened at a named part, while any other opens without a place to scroll
  // to.
  const open = () => moves.goTo('PrivacyPolicy', isPlatform ? { scrollTo: 'create_cls_t_and_c' } : {})
  return (
    <Text style={styles.terms}>
      Creating a {what} indicates you agree with our{' '}
      <Text style={styles.link} accessibilityRole="link" onPress={open}>
        {'terms\u00a0and\u00a0conditions'}
      </Text>
      .
    </Text>
  )
}

/**
 * The link words are joined by non-breaking spaces, so the centred line does not wrap in the
 * middle of the link.
 */
const styles = StyleSheet.create({
  terms: { ...text.note, marginBottom: space.s, textAlign: 'center' },
  link: { fontWeight: 'bold', textDecorationLine: 'underline', color: colors.accent },
})
