import { useNavigation } from '@react-navigation/native'
import { StyleSheet, Text } from 'react-native'
import { colors, space, text } from '@/ui/design'
import { goTo } from '@/ui/navigation/moves'
import type { AppNavigation } from '@/ui/navigation/routes'

/** Who makes something agrees with the terms; the platform's own page has a part about it. */
export function TermsLine({ what, isPlatform }: { what: string; isPlatform: boolean }) {
  const navigation = useNavigation<AppNavigation>()
  const open = () => goTo(navigation, 'PrivacyPolicy', isPlatform ? { scrollTo: 'create_cls_t_and_c' } : {})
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

const styles = StyleSheet.create({
  terms: { ...text.note, marginBottom: space.s, textAlign: 'center' },
  link: { fontWeight: 'bold', textDecorationLine: 'underline', color: colors.accent },
})
