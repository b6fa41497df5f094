/*
 * Fills the page with a notice that a classroom or course is archived, and sends the reader to the
 * web address where it can still be used. The flag only changes the words; the address is the same
 * for both.
 */
import { StyleSheet, Text, View } from 'react-native'
import { manifest } from '@/core/user/manifest'
import { useInstitution, useWords } from '@/core/user/me'
import { openLink } from '@/platform/links'
import { colors, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'

/** Takes the place of a classroom or course that its reader may no longer use in the app. */
export function ArchiveDialog({ course }: { course: boolean }) {
  const institution = useInstitution()
  const words = useWords()
  const [capital, small] = course
    ? [words.course, words.course_small]
    : [words.classroom, words.classroom_small]
  // Taken with || rather than ??, so an empty webUrl also gives way to the institution's domain.
  const address = manifest.webUrl || institution.domainName || ''
  const open = () => void openLink(address.startsWith('https://') ? address : `https://${address}`)
  return (
    <View style={styles.page}>
      <Icon name="warning" size={64} color="#f0ad4e" />
      <Text style={[text.heading, styles.title]}>This {capital} is Archived</Text>
      <Text style={[text.body, styles.centred]}>
        Please go to{' '}
        <Text style={styles.link} onPress={open} accessibilityRole="link">
          {address}
        </Text>{' '}
        to access this {small}
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: space.m,
    padding: space.xl,
    backgroundColor: colors.surface,
  },
  title: { fontWeight: 'bold', textAlign: 'center', color: colors.danger },
  centred: { maxWidth: 320, textAlign: 'center' },
  link: { color: colors.accent, textDecorationLine: 'underline' },
})
