import { CertificateStatus } from '@/core/common/enums'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { deleteCertificateApi } from '@/api/certificates'
import { saysOk, somethingWrong } from '@/core/services/failure'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import { getDateAndTime } from '@/core/common/times'
import type { CourseCertificateRecord } from '@/records/certificate'
import type { PersonRecord } from '@/records/people'
import type { UserRecord } from '@/records/user'
import { useAsk, toDelete } from '@/ui/ask'
import { Avatar } from '@/ui/Avatar'
import { CircularLoader } from '@/ui/CircularLoader'
import { useAction } from '@/ui/data/useAction'
import { colors, space, text, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { fullName } from '@/ui/people/PersonRow'
import { Sheet } from '@/ui/Sheet'
import { Touchable } from '@/ui/Touchable'
import { CertificateProgressAndDownload } from './CertificateProgressAndDownload'

interface Props {
  certificate: CourseCertificateRecord
  student: PersonRecord | UserRecord
  canDelete: boolean
}

export function CertificateItem({ certificate, student, canDelete }: Props) {
  const { id, createdAt, status, course } = certificate
  const [isOpen, setIsOpen] = useState(false)
  const ask = useAsk()
  const deletion = useAction(() => deleteCertificateApi(id), {
    good: (reply) => saysOk(reply, 'Certificate deleted successfully'),
    said: 'Certificate deleted',
    failed: somethingWrong,
    saved: () => ClassroomPageObservables.triggerCourseCertificateObserver({ certificate, delete: true }),
  })
  async function askDelete() {
    const yes = await ask(
      toDelete('Delete certificate', 'Are you sure you want to delete this certificate??'),
    )
    if (yes) deletion.start()
  }
  const isPending = status === CertificateStatus.PROCESSING
  return (
    <View style={styles.line}>
      <Touchable style={styles.row} pressed="shade" onPress={() => setIsOpen(true)}>
        <Icon name="ribbon-outline" size={28} color={colors.accent} />
        <View style={styles.texts}>
          <Text style={text.body}>
            Certificate No: <Text style={styles.strong}>{id}</Text>
          </Text>
          <Text style={text.small}>Created at: {getDateAndTime(createdAt)}</Text>
          <Text style={text.small}>
            Status:{' '}
            <Text style={isPending ? styles.pending : styles.approved}>
              {isPending ? 'Pending' : 'Approved'}
            </Text>
          </Text>
        </View>
      </Touchable>
      {canDelete &&
        (deletion.busy ? (
          <CircularLoader style={styles.delete} />
        ) : (
          <Touchable
            style={styles.delete}
            accessibilityLabel="Delete certificate"
            onPress={() => void askDelete()}
          >
            <Icon name="trash-outline" size={22} color={colors.danger} />
          </Touchable>
        ))}
      <Sheet visible={isOpen} title="Certificate" onClose={() => setIsOpen(false)}>
        <View style={styles.person}>
          <Avatar uri={student.profilePic?.thumbnail} size={36} />
          <Text style={text.strong}>{fullName(student)}</Text>
        </View>
        {isOpen && (
          <CertificateProgressAndDownload
            certificateStatus={status}
            certificateID={id}
            courseName={course?.name}
          />
        )}
      </Sheet>
    </View>
  )
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center' },
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.m, padding: space.l },
  texts: { flex: 1, gap: 2 },
  strong: { fontWeight: 'bold' },
  pending: { fontWeight: '700', color: colors.danger },
  approved: { fontWeight: '700', color: colors.success },
  delete: {
    width: touch,
    height: touch,
    marginRight: space.s,
    alignItems: 'center',
    justifyContent: 'center',
  },
  person: { flexDirection: 'row', alignItems: 'center', gap: space.m },
})
