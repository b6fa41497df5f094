/*
 * Loads the semesters of a section's batch together with the subjects taught in them, lets the
 * user choose a semester and untick courses, and sends the remaining ones to be added to the
 * section. The outer component deals with loading and with a batch that has no semesters, so the
 * inner one can count on a first semester. After a save the added courses are announced through
 * the shared observables and the page closes.
 */
import { useState } from 'react'
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import {
  addClgCourseApi,
  getCourseUnderClgClassroomsApi,
  getSemesterSubjectsByClgClassIdApi,
  getSemesterUnderBatchApi,
} from '@/api/collegeClassrooms'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/common/ids'
import { showFailure } from '@/core/common/toast'
import type { SemesterRecord, SubjectRecord } from '@/records/college'
import type { Id } from '@/records/common'
import { useAsk } from '@/ui/ask'
import { Button } from '@/ui/Button'
import { CheckBox } from '@/ui/CheckBox'
import { useAction } from '@/ui/data/useAction'
import { useLoad } from '@/ui/data/useLoad'
import { useMaker } from '@/ui/data/useMaker'
import { colors, space, text } from '@/ui/design'
import { Field } from '@/ui/Field'
import { Loaded } from '@/ui/Loaded'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Notice } from '@/ui/Notice'
import { RNPicker, RNPickerItem } from '@/ui/RNPicker'
import { Screen } from '@/ui/Screen'
import { Tick } from '@/ui/Tick'
import { Touchable } from '@/ui/Touchable'
import { useMoves } from '@/ui/navigation/useMoves'

type Props = ScreenProps<'AddClgCourse'>

/**
 * Joins the two answers the page needs. The subjects are keyed by the semester's name, not its id,
 * and a semester may have no entry at all, hence the undefined in the type.
 */
interface Offer {
  semesters: SemesterRecord[]
  subjects: Record<string, SubjectRecord[] | undefined>
}

/** Turns what the program teaches in a semester into subjects of a section. */
export function AddClgCourse(props: Props) {
  const { id, batchID = '' } = props.route.params.clgClassroom
  const load = useLoad<Offer>(['subjectsToAdd', id], async () => {
    // Neither request needs the other's answer, so both go out together. If one of them fails, the
    // whole load fails.
    const [taught, semesters] = await Promise.all([
      getSemesterSubjectsByClgClassIdApi(id),
      getSemesterUnderBatchApi(batchID),
    ])
    // An answer without subjects becomes an empty object, so looking up a semester below gives
    // undefined instead of throwing.
    return { subjects: taught?.subjects ?? {}, semesters }
  })
  return (
    <Loaded load={load}>
      {(offer) =>
        offer.semesters.length ? (
          <Subjects {...props} {...offer} />
        ) : (
          <Screen title="Add Courses" scroll>
            <Notice
              icon="library-outline"
              title="No data found."
              text="Please add semesters and courses in your program"
            />
          </Screen>
        )
      }
    </Loaded>
  )
}

function Subjects({ route, semesters, subjects }: Props & Offer) {
  const moves = useMoves()
  const { id } = route.params.clgClassroom
  const ask = useAsk()
  // The assertion holds because this component is drawn only when there is at least one semester.
  // The state keeps the whole record, since the name finds the subjects and the id goes into the
  // request.
  const [semester, setSemester] = useState(semesters[0]!)
  // Holds the ids of the unticked courses, not the ticked ones, so an empty list means that
  // everything is chosen. With courses 1, 2 and 3 offered and 2 in this list, "Add" sends 1 and 3.
  const [left, setLeft] = useState<readonly Id[]>([])
  const [selectStudents, setSelectStudents] = useState(false)
  // Undefined when the semester has no entry. The code below reads that as no courses: add() puts
  // an empty list in its place and the page shows the notice.
  const offered = subjects[semester.name]
  const { width, height } = useWindowDimensions()
  const isWide = width > height
  const isLeft = (subject: SubjectRecord) => left.some((one) => sameId(one, subject.id))
  const once = useMaker()
  const adding = useAction(
    (subjectList: SubjectRecord[]) =>
      once(addClgCourseApi(id, { semesterID: semester.id, subjectList, selectStudents }), {
        // The maker gets a way to look up what the request should have made: the first 100 courses
        // of the section.
        list: () => getCourseUnderClgClassroomsApi(id, 0, 100),
        find(made) {
          // The answer to the request is matched by name, in the order the subjects were sent. All
          // of them must be there: if Maths and Physics were sent and only Maths is listed, the
          // result is undefined and not half a list.
          const theirs = subjectList.map((subject) => made.find(({ name }) => name === subject.name))
          return theirs.every((one) => !!one) ? theirs : undefined
        },
      }),
    {
      said: 'Added Successfully',
      // One event goes out for each added course, carrying the section's id beside the course. The
      // course list of the section compares that id to decide whether the event is its own.
      saved: (added) =>
        added.forEach((channel) =>
          observables.triggerClassroomObservables({ delete: false, channel, collegeClassroomID: id }),
        ),
      done: () => moves.close(),
    },
  )
  // Asks for consent first and looks at the choice afterwards, so with everything unticked the
  // question still comes and the failure message follows it. Declining returns early and leaves
  // the ticks as they were.
  async function add() {
    const yes = await ask({
      title: 'Add Course',
      text: 'Are you sure you want to add the selected courses?',
      icon: 'easel-outline',
      yes: 'Add',
      no: 'Cancel',
    })
    if (!yes) return
    // The request is built from the current semester's subjects minus the unticked ones, so
    // courses of another semester cannot get into it.
    const chosen = (offered ?? []).filter((subject) => !isLeft(subject))
    if (chosen.length) adding.start(chosen)
    else showFailure('Please select a course')
  }
  // Unticking appends the id and ticking again filters it out. With [2] held, pressing course 3
  // gives [2, 3], and pressing course 2 then gives [3].
  const toggle = (subject: SubjectRecord) =>
    setLeft((held) =>
      isLeft(subject) ? held.filter((one) => !sameId(one, subject.id)) : [...held, subject.id],
    )
  return (
    <Screen
      scroll
      title="Add Courses"
      footer={
        <Button title="Add" disabled={offered?.length === 0} busy={adding.busy} onPress={() => void add()} />
      }
    >
      <View style={isWide ? styles.pair : styles.stack}>
        <View style={isWide && styles.half}>
          <Field label="Semester">
            <RNPicker
              title="Select Semester"
              value={semester.name}
              onValueChange={(_, at) => {
                // The picker's value is the name, but the semester is taken by its position. This
                // works because the items are drawn from the same array in the same order.
                setSemester(semesters[at]!)
                // The unticked ids belong to the semester that was left. Clearing them makes the
                // new one start with all its courses ticked.
                setLeft([])
              }}
            >
              {semesters.map(({ id: key, name }) => (
                <RNPickerItem key={key} label={name} value={name} />
              ))}
            </RNPicker>
          </Field>
        </View>
        <View style={isWide && styles.half}>
          <Tick
            label="Include all students from this section"
            checked={selectStudents}
            onPress={() => setSelectStudents(!selectStudents)}
          />
        </View>
      </View>
      <View>
        <Text style={text.heading} accessibilityRole="header">
          Courses
        </Text>
        {offered?.length ? (
          offered.map((subject) => (
            <Touchable
              key={subject.id}
              pressed="shade"
              style={styles.row}
              onPress={() => toggle(subject)}
              disabled={adding.busy}
              accessibilityRole="checkbox"
              accessibilityState={{ checked: !isLeft(subject) }}
            >
              <View style={styles.texts}>
                <Text style={text.strong}>{subject.name}</Text>
                {!!subject.elective && <Text style={styles.elective}>Elective</Text>}
              </View>
              <CheckBox checked={!isLeft(subject)} />
            </Touchable>
          ))
        ) : (
          <Notice text="No Courses Found" />
        )}
      </View>
    </Screen>
  )
}

/**
 * The two halves share the width equally in the row used when the window is wider than high.
 * Otherwise the fields are stacked and the half style is not applied.
 */
const styles = StyleSheet.create({
  pair: { flexDirection: 'row', alignItems: 'flex-end', gap: space.l },
  stack: { gap: space.m },
  half: { flex: 1 },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 56,
    paddingVertical: space.s,
    borderBottomWidth: StyleSheet.hairlineWidth,
    borderBottomColor: colors.line,
  },
  texts: { flex: 1 },
  elective: { ...text.note, fontStyle: 'italic', color: colors.accent },
})
