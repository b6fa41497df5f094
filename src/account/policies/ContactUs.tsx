/*
 * Renders the contact section that ends the policy pages: a heading and an invitation drawn by
 * Policy, then the address, phones and e-mails from the footer of the institution's welcome page.
 * Details that are missing leave no line, so the section can shrink to its heading and invitation.
 */
import { StyleSheet, Text, View } from 'react-native'
import { useInstitution } from '@/core/user/me'
import { colors, space, text } from '@/ui/design'
import { Icon, type IconName } from '@/ui/Icon'
import { Policy } from './Policy'

export function ContactUs() {
  // An absent page or footer becomes an empty object and absent lists become empty ones, so the
  // code below can map without checks.
  const { address, phones = [], emails = [] } = useInstitution().welcomePage?.footer ?? {}
  return (
    <>
      <Policy
        blocks={[{ heading: 'Contact Us' }, 'If you have any questions or complaints, please contact us.']}
      />
      {address?.town ? (
        <Line icon="location-outline">
          {`${address.streetAddress ?? ''}, ${address.town}\n${address.state ?? ''}, ${address.country ?? ''}\n${address.postCode ?? ''}`}
        </Line>
      ) : null}
      {phones.map(({ contact }) => (
        <Line key={contact} icon="call-outline">
          {contact}
        </Line>
      ))}
      {emails.map(({ contact }) => (
        <Line key={contact} icon="mail-outline">
          {contact}
        </Line>
      ))}
    </>
  )
}

/**
 * Children is one string, which is why the address is built as a single template with line breaks.
 */
const Line = ({ icon, children }: { icon: IconName; children: string }) => (
  <View style={styles.line}>
    <Icon name={icon} size={20} color={colors.accent} />
    <Text style={[text.body, styles.text]} selectable>
      {children}
    </Text>
  </View>
)

const styles = StyleSheet.create({
  line: { flexDirection: 'row', gap: space.m },
  text: { flex: 1 },
})
