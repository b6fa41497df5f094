import { CertificateStatus } from '@/core/common/enums'
import { StyleSheet, Text, View } from 'react-native'
import { isRefusal } from '@/core/services/failure'
import type { Id } from '@/records/common'
import { Button } from '@/ui/Button'
import { useLoad } from '@/ui/data/useLoad'
import { colors, radius, space, text } from '@/ui/design'
import { FileLoaderIndicator } from '@/ui/files/FileLoaderIndicator'
import { useReport } from '@/ui/files/useReport'
import { Icon } from '@/ui/Icon'
import { Loaded } from '@/ui/Loaded'
import { PdfFileViewer } from '@/ui/media/PdfFileViewer'
import { certificateFile, fetchCertificate } from './certificateFile'

interface Props {
  certificateStatus?: number
  certificateID: Id
  courseName?: string
  hideAppStatusbar?: boolean
}

/** A certificate once it has been approved, and where it stands until then. */
export function CertificateProgressAndDownload(props: Props) {
  if (props.certificateStatus === CertificateStatus.APPROVED) return <Approved {...props} />
  if (props.certificateStatus !== CertificateStatus.PROCESSING) return null
  return (
    <View style={styles.waiting}>
      <Icon name="ribbon-outline" size={64} color={colors.accent} />
      <Text style={text.strong}>Certificate is not approved yet.</Text>
      <Text style={text.small}>Certificate is under review.</Text>
    </View>
  )
}

function Approved({ certificateID, courseName, hideAppStatusbar }: Props) {
  const load = useLoad(
    ['certificateFile', certificateID],
    () => fetchCertificate(certificateID, courseName),
    { fresh: true, final: isRefusal },
  )
  const download = useReport()
  return (
    <View style={styles.approved}>
      <View style={styles.pdf}>
        <Loaded load={load}>
          {(path) => (
            <PdfFileViewer
              fromCertificatePage
              path={path}
              title={String(certificateID)}
              hideAppStatusbar={hideAppStatusbar}
            />
          )}
        </Loaded>
      </View>
      <Button
        title="Download"
        icon="download-outline"
        disabled={!load.data}
        onPress={() => void download.get(certificateFile(certificateID, courseName))}
      />
      {download.busy && <FileLoaderIndicator type="download" onForceCloseModal={download.hide} />}
    </View>
  )
}

const styles = StyleSheet.create({
  waiting: { alignItems: 'center', gap: space.s, paddingVertical: space.xxl },
  approved: { gap: space.l },
  pdf: { height: 380, borderRadius: radius.m, overflow: 'hidden', backgroundColor: colors.ground },
})
