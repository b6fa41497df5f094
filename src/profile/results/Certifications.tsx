/*
 * Lists a user's certificates, opens one in a sheet and downloads approved ones. The rows come
 * from one of two calls, depending on whether the profile is the viewer's own, and a push about
 * certificates reloads one's own list. Pressing a row puts its record in state, which is what
 * opens the sheet; the download button bypasses the sheet and hands a file description to the
 * report hook, whose busy flag shows the loader.
 */
import { useEffect, useEffectEvent, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { getUserCertificateApi, getUserCertificateForAdminApi } from '@/api/studentRecords'
import { CertificateStatus } from '@/core/common/enums'
import { getDateOnly } from '@/core/common/times'
import { certificateFile, CertificateProgressAndDownload } from '@/payments'
import { os } from '@/platform/os'
import { push } from '@/platform/push'
import type { CertificateRecord } from '@/records/profile'
import type { PushPayloadRecord } from '@/records/push'
import { useLoad } from '@/ui/data/useLoad'
import { colors, radius, shadow, space, text, touch } from '@/ui/design'
import { FileLoaderIndicator } from '@/ui/files/FileLoaderIndicator'
import { useReport } from '@/ui/files/useReport'
import { Icon } from '@/ui/Icon'
import { Loaded } from '@/ui/Loaded'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Notice } from '@/ui/Notice'
import { Screen } from '@/ui/Screen'
import { Sheet } from '@/ui/Sheet'
import { Touchable } from '@/ui/Touchable'

/** The certificates on somebody's profile. */
export function Certifications({ route }: ScreenProps<'Certifications'>) {
  const { userId, isMyprofile, canEditProfile } = route.params
  // The flag is part of the key because it picks the call: the two answers for one user must not
  // be taken for each other.
  const load = useLoad(['certificates', userId, isMyprofile], () =>
    isMyprofile ? getUserCertificateApi(userId) : getUserCertificateForAdminApi(userId),
  )
  // An effect event sees the isMyprofile and load of the latest render, so the subscription below
  // needs no dependencies. Pushes of other types, or without data, are ignored, and so are all
  // pushes while somebody else's profile is open.
  const follow = useEffectEvent(({ data }: PushPayloadRecord) => {
    if (isMyprofile && data?.type === 'certificate_alert') load.reload()
  })
  // Subscribes once per mount. Whatever onMessage returns is handed to React as the effect's
  // cleanup, so keep the arrow without braces.
  useEffect(() => push.onMessage((message) => follow(message)), [])
  const download = useReport()
  // The record in the sheet; undefined means closed. It is the record as it was when pressed, so a
  // reload of the list does not alter an open sheet.
  const [shown, setShown] = useState<CertificateRecord>()
  const save = ({ certificateFileID: id = '', course = '' }: CertificateRecord) => {
    // On iOS the part from the last underscore on is replaced: with id 7, a name such as
    // Maths_x.pdf becomes Maths_Certificate7.pdf. A name without an underscore would stay as it
    // is.
    const file = certificateFile(id, course)
    // What stays among the app's own documents has another name than the copy that its sheet keeps.
    const name = os === 'ios' ? file.name.replace(/_[^_]*$/, `_Certificate${id}.pdf`) : file.name
    void download.get({ ...file, name })
  }
  return (
    <Screen title="Certifications" scroll ground={colors.ground}>
      <Loaded load={load}>
        {(certificates) =>
          certificates.length ? (
            <View style={styles.list}>
              {certificates.map((certificate) => (
                <Row
                  key={certificate.id}
                  certificate={certificate}
                  onPress={() => setShown(certificate)}
                  onDownload={
                    canEditProfile && certificate.type === CertificateStatus.APPROVED
                      ? () => save(certificate)
                      : undefined
                  }
                />
              ))}
            </View>
          ) : (
            <Notice icon="ribbon-outline" text="No Data Found" />
          )
        }
      </Loaded>
      <Sheet visible={!!shown} title="Certificate" onClose={() => setShown(undefined)}>
        {shown && (
          <>
            {/* The row may have had no room for the whole name. */}
            <Text style={[text.strong, styles.course]}>{shown.course}</Text>
            <CertificateProgressAndDownload
              certificateStatus={shown.type}
              certificateID={shown.certificateFileID ?? ''}
              courseName={shown.course}
            />
          </>
        )}
      </Sheet>
      {download.busy && <FileLoaderIndicator type="download" onForceCloseModal={download.hide} />}
    </Screen>
  )
}

interface RowProps {
  certificate: CertificateRecord
  onPress(): void
  /**
   * Left out unless the route allows editing and the certificate is approved; the row then draws
   * no download button.
   */
  onDownload?(): void
}

/**
 * The dates are cut to their first ten characters before formatting, so 2024-03-01T22:00:00Z
 * counts as 2024-03-01 and no time zone can move it to the next day. The period appears only when
 * both ends are known. The download button sits beside the pressable row, not inside it, so
 * pressing it does not open the sheet as well.
 */
function Row({ certificate: { course, name, startDate, endDate }, onPress, onDownload }: RowProps) {
  // The days themselves, wherever the reader is.
  const [start, end] = [startDate, endDate].map((date) => getDateOnly(date?.slice(0, 10)))
  return (
    <View style={styles.card}>
      <Touchable style={styles.row} pressed="shade" onPress={onPress}>
        <Icon name="ribbon-outline" size={28} color={colors.accent} />
        <View style={styles.texts}>
          <Text style={text.strong} numberOfLines={1}>
            {course}
          </Text>
          {!!name && (
            <Text style={text.small} numberOfLines={1}>
              {name}
            </Text>
          )}
          {!!start && !!end && <Text style={text.small}>{`${start} to ${end}`}</Text>}
        </View>
      </Touchable>
      {onDownload && (
        <Touchable style={styles.download} onPress={onDownload} accessibilityLabel={`Download ${course}`}>
          <Icon name="download-outline" size={24} color={colors.accent} />
        </Touchable>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  list: { gap: space.s },
  course: { textAlign: 'center' },
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    overflow: 'hidden',
    borderRadius: radius.m,
    backgroundColor: colors.surface,
    ...shadow.card,
  },
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.m, padding: space.l },
  texts: { flex: 1, gap: 2 },
  download: { width: touch + 8, height: touch, alignItems: 'center', justifyContent: 'center' },
})
