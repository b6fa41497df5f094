/*
 * Lets staff record a class that was held. The outer component keeps the day as the key of Entry,
 * so a new day can start a fresh form. Within Entry the form holds what was entered, useClassTimes
 * derives the timetable and the times from it, and useStudents keeps the list with its ticks.
 * mark() joins these, checks the result and hands it to useMarkAttendance. Search, which is drawn
 * over the hidden page, and the list work on the same `students`, so a tick made in one shows in
 * the other.
 */
import { mayInClassroom } from '@/core/user/rights'
import { format } from 'date-fns/format'
import { useState } from 'react'
import { FlatList, StyleSheet, Text, View } from 'react-native'
import { getTutorsNameApi } from '@/api/classroomMembers'
import { useRecord } from '@/core/kept/cache'
import { auth } from '@/core/user/session'
import { sameId } from '@/core/common/ids'
import { failureText } from '@/core/services/failure'
import { dayText } from '@/core/common/times'
import { useInstitution, useMe } from '@/core/user/me'
import { timeZone } from '@/platform/locale'
import { AppStatusBar } from '@/ui/AppStatusBar'
import { useAsk } from '@/ui/ask'
import { Button } from '@/ui/Button'
import { CircularLoader } from '@/ui/CircularLoader'
import { useLoad } from '@/ui/data/useLoad'
import { useReloadOnFocus } from '@/ui/data/useReloadOnFocus'
import { DateField } from '@/ui/dates/DateField'
import { colors, column, space, text, touch } from '@/ui/design'
import { Field } from '@/ui/Field'
import { firstFailure, useForm } from '@/ui/form/useForm'
import { FormField } from '@/ui/FormField'
import { FormScroll } from '@/ui/FormScroll'
import { Header } from '@/ui/Header'
import { Icon } from '@/ui/Icon'
import { Loaded } from '@/ui/Loaded'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { useLeaveGuard } from '@/ui/navigation/useLeaveGuard'
import { Notice } from '@/ui/Notice'
import { Pair } from '@/ui/Pair'
import { fullName } from '@/ui/people/PersonRow'
import { Problem } from '@/ui/Problem'
import { RNPicker, RNPickerItem } from '@/ui/RNPicker'
import { Screen } from '@/ui/Screen'
import { Touchable } from '@/ui/Touchable'
import { attendanceOf, entryChecks, type EntryForm } from './entryForm'
import { mayEnterEarlierDays } from './rights'
import { ScheduleItem } from './ScheduleItem'
import { SearchStudents } from './SearchStudents'
import { StudentsHead } from './StudentsHead'
import { StudentTick } from './StudentTick'
import { TopicSection } from './TopicSection'
import { others } from './times'
import { useClassTimes } from './useClassTimes'
import { useMarkAttendance } from './useMarkAttendance'
import { useStudents } from './useStudents'

/**
 * A function and not a constant, so the day and the signed-in user are read when a form is made.
 * Without a user id the tutor falls back to `others`, the choice that asks for a name.
 */
const newEntry = (): EntryForm => ({
  day: dayText(new Date()),
  tutor: auth.id ?? others,
  guest: '',
  notes: '',
  module: null,
  topics: [],
})

type Props = ScreenProps<'AddClassAttendance'>

/** Records a class that was held: when, by whom, what it was about, and who was there. */
export function AddClassAttendance(props: Props) {
  // The day serves as a key: when it changes, React drops Entry with all its state and mounts a
  // new one. Coming back on the same day sets an equal text and changes nothing; left open on the
  // 5th and seen again on the 6th, the form starts empty.
  const [today, setToday] = useState(() => dayText(new Date()))
  return <Entry key={today} {...props} startAnew={() => setToday(dayText(new Date()))} />
}

/**
 * Gets `startAnew` from outside, because a component can't change its own key.
 */
function Entry({ route, startAnew }: Props & { startAnew(): void }) {
  const me = useMe()
  const institution = useInstitution()
  const moves = useMoves()
  const { classroomID } = route.params
  // With the id alone there is no role and no lesson plan, so the topic section stays away until
  // the record is there.
  const classroom = useRecord('classroom', classroomID) ?? { id: classroomID }
  const { role, syllabusID } = classroom
  // The right to run the classroom decides both on the tutor picker and on loading its list.
  const isAdmin = mayInClassroom(role, 'run')
  const form = useForm(newEntry, [])
  const { day, tutor, schedule } = form.values
  // `times` is what the two time fields show and what mark() sends, whereas the form itself holds
  // just the chosen schedule and the picked times. `moved` builds the form change for another day
  // or tutor, so those fields must go through it and not set their value alone.
  const { times, schedules, selected, moved, loading } = useClassTimes(classroomID, form.values)
  const students = useStudents(classroomID)
  // Loaded for those who see the picker; for others `when` keeps the request from being made.
  const tutors = useLoad(['classTutors', classroomID], () => getTutorsNameApi(classroomID), { when: isAdmin })
  const [isSearching, setIsSearching] = useState(false)
  // Kept from the first render, so the date in the heading and the latest day on offer don't shift
  // while the form is in use.
  const [today] = useState(() => new Date())
  // Shared by the guard below and the marking hook, so leaving unsaved and leaving after the work
  // is done close the page in the same way.
  const leave = () => moves.close()
  const marking = useMarkAttendance(classroom, leave)

  const ask = useAsk()
  const { notes, guest, picked } = form.values
  // The classroom may follow another lesson plan by now.
  const { module, topics } = sameId(form.values.plan, syllabusID) ? form.values : { module: null, topics: [] }
  // Uses the `module` that passed the plan check above, so a choice from an earlier lesson plan
  // doesn't count as work to be kept.
  const isTouched = students.isChanged || !!(notes || guest || picked || schedule || module)
  // Left open since yesterday, it would record today's class under that day.
  useReloadOnFocus(() => !isTouched && startAnew())
  // The guard is on while something has been entered. An untouched form can be left without a
  // question.
  useLeaveGuard(isTouched, async () => {
    const yes = await ask({
      title: 'Mark Attendance',
      text: 'This attendance has not been saved. Do you want to leave it?',
      tone: 'danger',
      yes: 'Leave',
      no: 'Stay',
    })
    // Staying needs no action: the form and the ticks remain as they were.
    if (yes) leave()
  })

  // Makes the handler for one of the two fields. With 09:00 to 10:00 from the timetable, picking
  // 10:30 as the end stores both 09:00 and 10:30, so the start isn't lost. While loading, only
  // times picked by hand are kept along with the new one. The name 'times' is the one under which
  // the Schedules field shows its message.
  const pickTime = (which: 'start' | 'end') => (time: string) =>
    // While the timetable is loading only this one is known.
    form.set({ picked: { ...(loading ? picked : times), [which]: time } }, 'times')
  function mark() {
    // The order matters: the form comes first, then the derived times and the checked module and
    // topics replace what it holds. The other way round, topics of an earlier lesson plan could be
    // sent.
    const entry = { ...form.current(), ...times, module, topics }
    const failure = firstFailure(entry, entryChecks)
    // Only those present are handed over, which is why the button stays disabled until the student
    // list is current.
    if (!failure) return marking.mark(attendanceOf(entry, students.selection.present), day)
    // Shows the first failure found, and nothing is sent.
    form.say(failure)
  }

  // Read on each render, so the footer's link and its number follow the ticks and vanish when
  // nobody is absent.
  const { absent } = students.selection
  return (
    <View style={styles.page}>
      <AppStatusBar />
      {isSearching && (
        <SearchStudents
          classroomID={classroomID}
          students={students}
          onBackPress={() => setIsSearching(false)}
        />
      )}
      <View style={[styles.page, isSearching && styles.hidden]}>
        <Header onBackPress={() => moves.back()} middleComponent={{ text: 'Mark Attendance' }} />
        <Screen
          footer={
            <>
              {absent.length > 0 && (
                <Touchable
                  style={styles.absent}
                  onPress={() => moves.push('AbsentStudents', { students: [...absent] })}
                >
                  <Text style={[text.body, styles.wide]}>View students who are absent ({absent.length})</Text>
                  <Icon name="chevron-forward" size={20} color={colors.soft} />
                </Touchable>
              )}
              {!!students.load.data && students.load.failed && (
                <Problem style={styles.failure}>{failureText(students.load.failed)}</Problem>
              )}
              <Button
                title="Mark Attendance"
                // Whoever is missing in the list would count as absent.
                disabled={loading || !students.load.current}
                busy={marking.busy}
                onPress={mark}
              />
            </>
          }
        >
          <FlatList
            renderScrollComponent={(scroll) => <FormScroll {...scroll} />}
            contentContainerStyle={styles.contents}
            ListHeaderComponent={
              <View style={styles.fields}>
                <Text style={text.small}>
                  {format(today, 'dd MMMM yyyy')}, (Timezone : {timeZone()})
                </Text>
                {mayEnterEarlierDays(role, institution.features) && (
                  <DateField
                    label="Delivered Date"
                    hint="Select the class conducted date"
                    value={day}
                    latest={today}
                    onChange={(next) => form.set(moved({ day: next, tutor }), 'times')}
                  />
                )}
                {isAdmin && (
                  <View style={styles.part}>
                    <Field label="Delivered Tutor" hint="Select the tutor who took the class">
                      <RNPicker
                        title="Select Tutor"
                        value={tutor}
                        selectedItemLabel={fullName(me)}
                        loading={tutors.loading}
                        onValueChange={(next) => form.set(moved({ day, tutor: next }), 'times')}
                      >
                        {(tutors.data?.body ?? []).map((one) => (
                          <RNPickerItem key={one.id} label={fullName(one)} value={one.id} />
                        ))}
                        <RNPickerItem label="Others" value={others} />
                      </RNPicker>
                    </Field>
                    {Number(tutor) === others && (
                      <FormField label="Tutor Name" placeholder="Tutor name" {...form.field('guest')} />
                    )}
                  </View>
                )}
                <Field label="Schedules" message={form.messages.times}>
                  {schedules.map((one, at) => (
                    <ScheduleItem
                      key={one.id}
                      schedule={one}
                      index={at}
                      isSelected={one.id === selected}
                      onSelectSchedule={() => form.set({ schedule: one.id, picked: undefined }, 'times')}
                    />
                  ))}
                  {loading ? (
                    <CircularLoader />
                  ) : (
                    !schedules.length && <Text style={text.small}>No Schedules Found</Text>
                  )}
                  <Pair>
                    <DateField
                      mode="time"
                      label="Start Time"
                      placeholder="Select"
                      value={times.start}
                      onChange={pickTime('start')}
                    />
                    <DateField
                      mode="time"
                      label="End Time"
                      placeholder="Select"
                      value={times.end}
                      onChange={pickTime('end')}
                    />
                  </Pair>
                </Field>
                {!!syllabusID && (
                  <TopicSection
                    classroomID={classroomID}
                    syllabusID={syllabusID}
                    module={module}
                    topics={topics}
                    onChange={(next, chosen) =>
                      form.set({ module: next, topics: chosen, plan: next ? syllabusID : undefined })
                    }
                  />
                )}
                <FormField
                  label={syllabusID ? 'Notes' : 'Topic/Notes'}
                  placeholder="Type here.."
                  lines={2}
                  {...form.field('notes')}
                />
                <StudentsHead students={students} onSearch={() => setIsSearching(true)} />
              </View>
            }
            data={students.load.data ?? []}
            keyExtractor={({ id }) => String(id)}
            renderItem={({ item }) => (
              <StudentTick
                student={item}
                isPresent={students.isPresent(item)}
                disabled={students.isLocked(item)}
                onPress={students.toggle}
              />
            )}
            ListEmptyComponent={
              <Loaded load={students.load} missing="No Students Found">
                {() => <Notice text="No Students Found" />}
              </Loaded>
            }
            initialNumToRender={12}
            windowSize={9}
          />
        </Screen>
      </View>
    </View>
  )
}

/**
 * `hidden` takes the page out of the layout during a search but leaves it mounted, so the state of
 * the form and its fields is still there afterwards. The negative margin of `absent` pulls the
 * link up to offset part of the space its touch height adds.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  hidden: { display: 'none' },
  contents: { width: '100%', maxWidth: column, alignSelf: 'center', paddingBottom: space.xl },
  fields: { gap: space.l, padding: space.l, paddingBottom: 0 },
  part: { gap: space.m },
  wide: { flex: 1 },
  failure: { paddingBottom: space.s },
  absent: { flexDirection: 'row', alignItems: 'center', minHeight: touch, marginTop: -space.s },
})
