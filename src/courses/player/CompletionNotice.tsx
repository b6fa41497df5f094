/*
 * Congratulates the student at the end of a course, says how the certificate stands and offers to
 * watch again or to view it. It only reads the course record; both actions belong to the parent.
 */
import { StyleSheet, Text, View } from 'react-native'
import { CertificateStatus } from '@/core/common/enums'
import { useWords } from '@/core/user/me'
import type { CourseRecord } from '@/records/course'
import { space } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { PlayerButton } from './PlayerButton'

interface Props {
  course: CourseRecord
  onWatchAgain(): void
  /**
   * Can be called only once the certificate is issued, as its button isn't drawn before.
   */
  onViewCertificate(): void
}

/** The end of a recorded course. */
export function CompletionNotice({ course, onWatchAgain, onViewCertificate }: Props) {
  const words = useWords()
  const { enableCertificate, certificateID, certificateStatus } = course
  // Takes both an id and the approved status: an id whose status is anything else still reads as
  // under review. `enableCertificate` decides whether the sentence appears at all, while this
  // decides its wording and whether the button is there.
  const isIssued = !!certificateID && certificateStatus === CertificateStatus.APPROVED
  return (
    <View style={styles.notice}>
      <Icon name="ribbon" size={40} color="#6fd08c" />
      <Text style={styles.title}>{words.course} Completed Successfully!</Text>
      {enableCertificate && (
        <Text style={styles.text}>
          {isIssued
            ? 'Your course completion certificate has been issued.'
            : 'Certificate is under review. You will get your course completion certificate shortly.'}
        </Text>
      )}
      <View style={styles.buttons}>
        <PlayerButton title="Watch Again" onPress={onWatchAgain} />
        {isIssued && <PlayerButton title="View Certificate" onPress={onViewCertificate} />}
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  notice: { alignItems: 'center', gap: space.s, paddingHorizontal: space.xl },
  title: { fontSize: 18, lineHeight: 24, fontWeight: '700', textAlign: 'center', color: '#fff' },
  text: { fontSize: 14, lineHeight: 20, textAlign: 'center', color: '#fff' },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: space.m, paddingTop: 4 },
})
