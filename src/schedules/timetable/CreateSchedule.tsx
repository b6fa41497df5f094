/*
 * Shows the form for a weekly class and creates the schedule from it. The form's values, checks
 * and conversion come from scheduleForm; this screen binds them to the fields and loads the tutors
 * to choose from. On Create the values are checked, converted and sent, and a success is announced
 * to the listeners of the classroom's schedules before or while the screen closes, so lists need
 * not be told separately.
 */
import { useRef, useState } from 'react'
import { StyleSheet, Text, View, type ScrollView } from 'react-native'
import { getLiveClassScheduleApi, getTutorsApi, scheduleLiveClassesApi } from '@/api/schedules'
import { observables } from '@/core/hubs/observables'
import { auth } from '@/core/user/session'
import { useMe } from '@/core/user/me'
import { timeZone } from '@/platform/locale'
import { Button } from '@/ui/Button'
import { CheckBox } from '@/ui/CheckBox'
import { CircularLoader } from '@/ui/CircularLoader'
import { useAction } from '@/ui/data/useAction'
import { useLoad } from '@/ui/data/useLoad'
import { useMaker } from '@/ui/data/useMaker'
import { DateField } from '@/ui/dates/DateField'
import { colors, radius, space, text } from '@/ui/design'
import { Field } from '@/ui/Field'
import { useForm } from '@/ui/form/useForm'
import { FormField } from '@/ui/FormField'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Pair } from '@/ui/Pair'
import { fullName } from '@/ui/people/PersonRow'
import { RNPicker, RNPickerItem } from '@/ui/RNPicker'
import { Screen } from '@/ui/Screen'
import { Tick } from '@/ui/Tick'
import { Touchable } from '@/ui/Touchable'
import { deletionNow, isPlanned, newSchedule, scheduleChecks, scheduleOf } from './scheduleForm'
import { sunday, weekdays } from './weekdays'

/** Plans a weekly class. */
export function CreateSchedule({ route }: ScreenProps<'CreateSchedule'>) {
  const me = useMe()
  const moves = useMoves()
  const page = useRef<ScrollView>(null)
  const { classroomID } = route.params
  // The function form builds the starting values from the signed-in user's id and the current
  // time; an absent id becomes 0.
  const form = useForm(() => newSchedule(auth.id ?? 0, new Date()), scheduleChecks)
  const { start, end, tutor, days, deletion } = form.values
  // Fixed at the first render, so the earliest deletion day does not shift while the form is open.
  const [today] = useState(() => new Date())
  const load = useLoad(['scheduleTutors', classroomID], () => getTutorsApi(classroomID))
  // With no data this is an empty list, and the tutor field disappears once loading has ended. The
  // form then keeps the tutor it started with, as only the picker changes it.
  const tutors = load.data?.body ?? []
  // Creating is not a bare request: once also receives a way to fetch the classroom's schedules
  // and to find the wanted one among them. That search compares through isPlanned, because the
  // form's data has no id from the server to look for.
  const once = useMaker()
  const creation = useAction(
    (wanted: ReturnType<typeof scheduleOf>) =>
      once(scheduleLiveClassesApi(classroomID, wanted), {
        // Asks for the same schedules as the list screen does and unwraps them from the reply in
        // the same way.
        list: async () => (await getLiveClassScheduleApi(classroomID)).schedules,
        find: (made) => made.find((there) => isPlanned(wanted, there)),
      }),
    {
      said: 'Schedule created',
      // Sends the created schedule out with the classroom's id, which receivers need to tell their
      // own events from others. delete is false because this is an addition, and scrollToItem asks
      // for the new entry to be brought into view.
      saved: (schedule) =>
        observables.triggerClassroomScheduleObservable({
          classroomID,
          schedule,
          delete: false,
          scrollToItem: true,
        }),
      done: () => moves.close(),
    },
  )
  function create() {
    // A failed check yields nothing to send; the form then shows its messages at the times, days
    // or deletion fields, and no request starts.
    const values = form.check()
    if (values) creation.start(scheduleOf(values))
  }
  // Builds a new array each time: with 1 and 3 chosen, tapping 3 leaves 1, and tapping 5 gives 1,
  // 3, 5. The codes stand in the order of tapping, not of the week.
  const toggleDay = (code: number) =>
    form.set({ days: days.includes(code) ? days.filter((day) => day !== code) : [...days, code] })

  // Create stays disabled while the tutors load, so nothing is sent before the choice of tutor can
  // be seen. Changing either time also sets isProposed to false, which records that the times are
  // no longer just the suggested ones.
  return (
    <Screen
      scroll
      scrollRef={page}
      title="Create Schedule"
      footer={<Button title="Create" busy={creation.busy} disabled={load.loading} onPress={create} />}
    >
      <Text style={text.small}>Your Timezone : {timeZone()}</Text>
      <Field message={form.messages.times}>
        <Pair>
          <DateField
            mode="time"
            label="Start Time"
            value={start}
            onChange={(time) => form.set({ start: time, isProposed: false }, 'times')}
          />
          <DateField
            mode="time"
            label="End Time"
            value={end}
            onChange={(time) => form.set({ end: time, isProposed: false }, 'times')}
          />
        </Pair>
      </Field>
      {(load.loading || tutors.length > 0) && (
        <Field label="Tutor" hint="Choose who will take the live class">
          {load.loading ? (
            <CircularLoader />
          ) : (
            <RNPicker
              title="Select Tutor"
              value={tutor}
              selectedItemLabel={fullName(me)}
              onValueChange={(next) => form.set({ tutor: next })}
            >
              {tutors.map(({ id, name }) => (
                <RNPickerItem key={id} label={name} value={id} />
              ))}
            </RNPicker>
          )}
        </Field>
      )}
      <FormField
        label="Subject (optional)"
        hint="Enter subject of your live class"
        placeholder="Enter subject"
        autoCapitalize="words"
        {...form.field('subject')}
      />
      <Field label="Days" hint="Select your class days" message={form.messages.days}>
        <View style={styles.days}>
          {weekdays.map(({ code, letter, name }) => {
            // Feeds both the drawn box and the accessibility state, so what is seen and what is
            // read out agree. The single letter is not enough for a screen reader, which gets the
            // full name of the day instead.
            const checked = days.includes(code)
            return (
              <Touchable
                key={code}
                style={styles.day}
                onPress={() => toggleDay(code)}
                accessibilityRole="checkbox"
                accessibilityState={{ checked }}
                accessibilityLabel={name}
              >
                <CheckBox checked={checked} />
                <Text style={[styles.letter, code === sunday && styles.sunday]}>{letter}</Text>
              </Touchable>
            )
          })}
        </View>
      </Field>
      <View style={styles.deletion}>
        <Tick
          label="Delete Automatically"
          note="Select a date and time to delete this schedule automatically"
          checked={!!deletion}
          onPress={() => {
            // Ticking fills in a day and time taken from this moment, and unticking discards both,
            // so a time entered earlier does not come back when it is ticked again.
            form.set({ deletion: deletion ? undefined : deletionNow(new Date()) })
            // deletion is still the value from before the tap, so this runs only when the option
            // was just switched on. The delay leaves time for the new fields to be laid out;
            // scrolling at once would stop at the old end of the page. The page may be gone by
            // then, hence the optional call.
            if (!deletion) setTimeout(() => page.current?.scrollToEnd(), 200)
          }}
        />
        {deletion && (
          <Field message={form.messages.deletion}>
            <Pair>
              <DateField
                value={deletion.day}
                earliest={today}
                onChange={(day) => form.set({ deletion: { ...deletion, day } })}
              />
              <DateField
                mode="time"
                value={deletion.time}
                onChange={(time) => form.set({ deletion: { ...deletion, time } })}
              />
            </Pair>
          </Field>
        )}
      </View>
    </Screen>
  )
}

const styles = StyleSheet.create({
  days: { flexDirection: 'row' },
  // Seven of them fill the line, on the narrowest phone, too.
  day: { flex: 1, alignItems: 'center', gap: 4, paddingVertical: space.s },
  letter: { fontSize: 14, fontWeight: 'bold', color: colors.accent },
  sunday: { color: colors.danger },
  deletion: { gap: space.m, padding: space.m, borderRadius: radius.m, backgroundColor: colors.ground },
})
