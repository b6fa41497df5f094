/*
 * Shows an announced leave and lets its tutor replace the paper or cancel the whole. The record on
 * screen is local state that starts from the announced prop. Replacing runs in a fixed order: pick
 * a file, confirm, upload, then put the returned record on screen and publish it. Cancelling asks
 * first, then calls the service, publishes null for the date and leaves the page. Both ways of
 * changing the leave report through the same calendar observable.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { cancelDeclaredLeaveApi, leavePaperAddress } from '@/api/leave'
import { calendarPageObservables } from '@/core/hubs/calendarPageObservables'
import type { TutorLeaveRecord } from '@/records/calendar'
import { IconLine } from '@/schedules/IconLine'
import { useAsk } from '@/ui/ask'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { colors, space, text } from '@/ui/design'
import { Field } from '@/ui/Field'
import { DocumentPreview } from '@/ui/files/DocumentPreview'
import { FileLoaderIndicator } from '@/ui/files/FileLoaderIndicator'
import { UploadProgress } from '@/ui/files/UploadProgress'
import { useUpload } from '@/ui/files/useUpload'
import { PersonRow } from '@/ui/people/PersonRow'
import { Tick } from '@/ui/Tick'
import { AttachRow } from './AttachRow'
import { leaveDay, LeaveFrame } from './LeaveFrame'
import { LeaveSchedule } from './LeaveSchedule'
import { LeaveType } from './LeaveType'
import { usePickAttachment } from './usePickAttachment'

interface Props {
  date: string
  announced: TutorLeaveRecord
  leave(): void
}

/** A leave as it was announced. Its paper can be replaced, and the whole cancelled. */
export function LeaveDetails({ date, announced, leave }: Props) {
  // The prop only seeds this state, so a later change of announced doesn't reach the screen. After
  // an upload the stored record takes its place, and cancelling then uses that record's id.
  const [shown, show] = useState(announced)
  const ask = useAsk()
  const picking = usePickAttachment()
  const upload = useUpload(`file for your leave on ${leaveDay(date)}`)
  // Publishes the leave under its date. A record means the day now has this leave, and null means
  // that it has none.
  const tell = (now: TutorLeaveRecord | null) =>
    calendarPageObservables.triggerLeaveAnnouncementObservable({ date, leave: now })
  const cancelling = useAction(() => cancelDeclaredLeaveApi(shown.id), {
    saved: () => tell(null),
    done: leave,
  })

  // Only asks; the request itself starts in cancelling, and just when the answer is yes. The
  // footer button shows that action's busy state.
  async function cancel() {
    const yes = await ask({
      title: 'Cancel Leave',
      text: `Are you sure you want to cancel the leave you announced on ${leaveDay(date)}?`,
      icon: 'warning-outline',
      tone: 'danger',
      yes: 'Yes',
      no: 'No',
    })
    if (yes) cancelling.start()
  }
  async function replace() {
    const file = await picking.pick()
    // Nothing comes back when no file was chosen or when its type was refused. The picker hook has
    // already reported a refused type, so there is nothing to say here.
    if (!file) return
    const yes = await ask({
      title: 'Upload File',
      text: 'Are you sure you want to continue with uploading selected file?',
      yes: 'Continue',
      no: 'Cancel',
    })
    // The file is still only on the device at this point, so declining drops it and leaves the
    // stored paper as it was.
    if (!yes) return
    const stored = await upload.run(({ send }) =>
      send<TutorLeaveRecord>(leavePaperAddress(shown.tutor?.userID), [
        { name: 'date', text: date },
        { name: 'file', file },
      ]),
    )
    // Without a stored record the page keeps the old one and publishes nothing, so the calendar
    // isn't told of a paper that didn't arrive.
    if (!stored) return
    // The reply replaces the whole record, not just its attachment: the reason, places and classes
    // on screen are also read from it from now on.
    show(stored)
    tell(stored)
  }

  const { message, leaveType, attachment, attachmentType, attachmentFileName } = shown
  // The defaults stand in for undefined lists, so the maps below and the length check need no
  // guards of their own.
  const { leaveAnnouncedIn = [], schedules = [] } = shown
  // An attachment entry without an original file counts as no paper: the row then offers "Add
  // File" and shows no preview.
  const isAttached = !!attachment?.originalFile
  return (
    <LeaveFrame
      title="My Leave Info"
      date={date}
      footer={
        <Button title="Cancel Leave" kind="danger" busy={cancelling.busy} onPress={() => void cancel()} />
      }
    >
      <Field label="Leave Reason">
        <Text style={[text.body, !message && styles.none]}>{message || 'Not Available'}</Text>
      </Field>
      <AttachRow title={isAttached ? 'Upload New File' : 'Add File'} onPress={() => void replace()}>
        {isAttached && (
          <DocumentPreview
            document={{
              fileID: String(shown.id),
              fileName: attachmentFileName ?? '',
              contentType: attachmentType ?? '',
              duration: 0,
              file: attachment,
            }}
          />
        )}
      </AttachRow>
      <LeaveType isHalfDay={leaveType === 1} />
      <View>
        {leaveAnnouncedIn.map(({ id, name = '' }) => (
          <Tick key={id} label={name} checked disabled onPress={() => undefined} />
        ))}
      </View>
      <Text style={text.heading}>Leave Announced Schedules</Text>
      {schedules.length === 0 && <Text style={text.small}>No Schedules Available.</Text>}
      {schedules.map(({ schedule, substitute, substituteSubject }) => (
        <LeaveSchedule key={schedule.id} schedule={schedule}>
          {substitute && (
            <View style={styles.substitute}>
              <Text style={[text.note, styles.label]}>Substitute Teacher</Text>
              <PersonRow
                person={{ ...substitute, phone: undefined }}
                notes={
                  substituteSubject ? <IconLine icon="book-outline">{substituteSubject}</IconLine> : undefined
                }
              />
            </View>
          )}
        </LeaveSchedule>
      ))}
      {picking.loading && <FileLoaderIndicator type="filePick" onForceCloseModal={picking.hide} />}
      <UploadProgress upload={upload} title="Uploading File :" />
    </LeaveFrame>
  )
}

const styles = StyleSheet.create({
  none: { color: colors.faint },
  substitute: { paddingTop: space.m, backgroundColor: colors.ground },
  label: { paddingHorizontal: space.l },
})
