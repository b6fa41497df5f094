import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { getOrgsAndEnterprisesToAnnounceLeaveApi, newLeaveAddress } from '@/api/leave'
import { failureText, isRefusal } from '@/core/services/failure'
import { useObservable } from '@/core/hubs/hub'
import { calendarPageObservables } from '@/core/hubs/calendarPageObservables'
import { sameId } from '@/core/common/ids'
import { showFailure } from '@/core/common/toast'
import { useMe } from '@/core/user/me'
import type { TutorLeaveRecord } from '@/records/calendar'
import type { ApiErrorRecord } from '@/records/common'
import type { ScheduleRecord } from '@/records/work'
import { Button } from '@/ui/Button'
import { useLoad } from '@/ui/data/useLoad'
import { space, text } from '@/ui/design'
import { DocumentPreview } from '@/ui/files/DocumentPreview'
import { FileLoaderIndicator } from '@/ui/files/FileLoaderIndicator'
import { useUpload } from '@/ui/files/useUpload'
import { FormField } from '@/ui/FormField'
import { Loaded } from '@/ui/Loaded'
import { useMoves } from '@/ui/navigation/useMoves'
import { useUnsavedWork } from '@/ui/navigation/useUnsavedWork'
import { Tick } from '@/ui/Tick'
import { AttachRow } from './AttachRow'
import {
  isAllSelected,
  isSelected,
  leaveFields,
  newLeave,
  setHalfDay,
  setStandIn,
  toggleAll,
  toggleSchedule,
  toggleTarget,
  withClasses,
} from './leaveForm'
import { leaveDay, LeaveFrame } from './LeaveFrame'
import { leaveOn } from './leaveOn'
import { LeaveSchedule } from './LeaveSchedule'
import { LeaveType } from './LeaveType'
import { SubstitutePanel } from './SubstitutePanel'
import { usePickAttachment } from './usePickAttachment'

interface Props {
  date: string
  /** The classes of the day, and how to ask for them once more. */
  schedules: readonly ScheduleRecord[]
  /**
   * Used on submit to find out whether the classes have changed, so it has to ask afresh and not
   * hand back what schedules already holds.
   */
  newest(): Promise<readonly ScheduleRecord[]>
  /**
   * Closes the page; called once the leave is stored, and not after a failure.
   */
  leave(): void
}

/** A tutor tells that they will be away for a day, and who takes their classes. */
export function AnnounceLeave({ date, schedules, newest, leave }: Props) {
  const me = useMe()
  const moves = useMoves()
  // The classes of a day can include those of other tutors, which must not get into the user's
  // leave.
  const ownOf = (all: readonly ScheduleRecord[]) => all.filter(({ tutor }) => sameId(tutor?.id, me.id))
  // Built on the first render alone. A later change of schedules does not touch what the user has
  // entered; submit deals with the difference.
  const [form, setForm] = useState(() => newLeave(ownOf(schedules)))
  const { message, file, isHalfDay, leftOut, listed, standIns } = form
  useUnsavedWork(!!message || !!file || Object.keys(standIns).length > 0)
  const load = useLoad(['leavePlaces'], getOrgsAndEnterprisesToAnnounceLeaveApi)
  // Empty until the places arrive, which also keeps the submit button disabled.
  const targets = load.data ?? []
  const picking = usePickAttachment()
  const upload = useUpload(`leave on ${leaveDay(date)}`)
  // The substitute is picked on another screen and comes back as an event with the id of its
  // class. The update starts from the old state, so that choices made since the last render are
  // kept.
  useObservable(
    calendarPageObservables.getSubstituteTeacherObservable,
    ({ scheduleID, substitute, subject }) =>
      setForm((old) => setStandIn(old, scheduleID, { teacher: substitute, subject })),
  )

  async function attach() {
    const file = await picking.pick()
    // Without a picked file the earlier one stays. Picking takes time, so the file is put into the
    // form as it is by then, not as it was at the press.
    if (file) setForm((old) => ({ ...old, file }))
  }
  async function submit() {
    // Everything up to the answer runs inside the upload, so that its busy state covers the check
    // of the classes too, and whatever is thrown here ends up with it.
    const stored = await upload.run(async ({ send }) => {
      const now = ownOf(await newest())
      // Made for a list, it gives a test that is true for a class whose id is not in that list.
      const isMissingIn = (all: readonly ScheduleRecord[]) => (one: ScheduleRecord) =>
        !all.some(({ id }) => sameId(id, one.id))
      // Both directions are needed: with 4 and 5 in the form and 4 and 6 now, the first test finds
      // the added 6 and the second the dropped 5.
      if (now.some(isMissingIn(form.own)) || form.own.some(isMissingIn(now))) {
        // The form receives the new classes before the throw. Nothing is sent this time: the user
        // sees what changed and has to submit again.
        setForm((old) => withClasses(old, now, targets))
        throw { message: 'Your schedules of this day have changed' } satisfies ApiErrorRecord
      }
      return send<TutorLeaveRecord>(newLeaveAddress(), leaveFields(form, date, targets)).catch(
        async (error) => {
          // The answer got lost, or it was announced on another device: the day shows what is there.
          const announced = await leaveOn(date).catch(() => null)
          // With no leave found, or the search itself failed, the first error is the one that
          // counts.
          if (!announced) throw error
          // A refusal is still shown to the user, but as a leave does exist for the day, it is
          // handed on as if just stored.
          if (isRefusal(error)) showFailure(failureText(error))
          return announced
        },
      )
    })
    // No result means that the upload did not succeed; the page stays open with the form as it was
    // or with its renewed classes.
    if (!stored) return
    // Told before the page closes, with the record that came back and not the form's own values,
    // so listeners get the leave as it is stored.
    calendarPageObservables.triggerLeaveAnnouncementObservable({ date, leave: stored })
    leave()
  }
  // Fields build on the form of the current render, unlike the updates above that arrive later
  // from outside. For a full day the ticks of the classes cannot be changed: Select All is
  // disabled and the rows get no onPress.
  return (
    <LeaveFrame
      title="Announce Leave"
      date={date}
      footer={
        <Button
          title="Submit Leave"
          disabled={!targets.length}
          busy={upload.running}
          onPress={() => void submit()}
        />
      }
    >
      <FormField
        label="Leave Reason (optional)"
        placeholder="Type here..."
        lines={3}
        value={message}
        onChange={(typed) => setForm({ ...form, message: typed })}
      />
      <AttachRow title="Attach File" onPress={() => void attach()}>
        {file && (
          <DocumentPreview
            page="create"
            document={file}
            onClosePressed={() => setForm({ ...form, file: undefined })}
          />
        )}
      </AttachRow>
      <LeaveType isHalfDay={isHalfDay} onChange={(half) => setForm(setHalfDay(form, half))} />
      <Loaded load={load}>
        {() => (
          <>
            <View>
              {targets.map((target) => (
                <Tick
                  key={target.id}
                  label={target.name ?? ''}
                  checked={!leftOut.some((id) => sameId(id, target.id))}
                  onPress={() => setForm(toggleTarget(form, target, targets))}
                />
              ))}
            </View>
            <View style={styles.head}>
              <Text style={[text.heading, styles.wide]}>My Schedules</Text>
              {listed.length > 0 && (
                <Tick
                  label="Select All"
                  checked={isAllSelected(form)}
                  disabled={!isHalfDay}
                  onPress={() => setForm(toggleAll(form))}
                />
              )}
            </View>
            {listed.length === 0 && <Text style={text.small}>No Schedules Available.</Text>}
            {listed.map((schedule) => {
              const { id, subject = '' } = schedule
              // A class that is not selected has no panel, so a substitute can be chosen just for
              // classes that the leave covers.
              const checked = isSelected(form, id)
              return (
                <LeaveSchedule
                  key={id}
                  schedule={schedule}
                  checked={checked}
                  onPress={isHalfDay ? () => setForm(toggleSchedule(form, id)) : undefined}
                >
                  {checked && (
                    <SubstitutePanel
                      standIn={standIns[id]}
                      onSelect={() => moves.push('SubstituteTechers', { date, scheduleID: id, subject })}
                      onChange={(standIn) => setForm(setStandIn(form, id, standIn))}
                    />
                  )}
                </LeaveSchedule>
              )
            })}
          </>
        )}
      </Loaded>
      {picking.loading && <FileLoaderIndicator type="filePick" onForceCloseModal={picking.hide} />}
    </LeaveFrame>
  )
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  wide: { flex: 1 },
})
