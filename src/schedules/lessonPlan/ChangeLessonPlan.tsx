/*
 * Lets a user choose a lesson plan for a classroom in a sheet. The outer component owns the
 * request and the closing; the inner one loads the course's plans, keeps the tick and hands the
 * chosen id up through submit. When the change is saved, the new plan is published for other views
 * of the classroom. One busy flag serves the sheet and both buttons.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { updateClassroomLessonPlanApi } from '@/api/lessonPlans'
import { classLessonPlanObervables } from '@/core/hubs/classLessonPlanObervables'
import { somethingWrong } from '@/core/services/failure'
import { sameId } from '@/core/common/ids'
import { useWords } from '@/core/user/me'
import type { Id } from '@/records/common'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { colors, radius, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Loaded } from '@/ui/Loaded'
import { Notice } from '@/ui/Notice'
import { Sheet } from '@/ui/Sheet'
import { Tick } from '@/ui/Tick'
import { useCoursePlans } from './useCoursePlans'

interface Props {
  courseID: Id
  classroomID: Id
  /** The plan that the classroom follows. */
  lessonPlanID?: Id
  onRequestClose(): void
}

/** Chooses which of its course's lesson plans a classroom follows. */
export function ChangeLessonPlan({ visible, ...props }: Props & { visible: boolean }) {
  // The remaining props are also passed on whole to the list, which needs the course to load from
  // and the current plan to tick.
  const { classroomID, lessonPlanID, onRequestClose } = props
  const change = useAction(updateClassroomLessonPlanApi, {
    said: 'Lesson plan updated',
    // Takes the first text that isn't empty: the failure's message, then its error, then the
    // general wording.
    failed: ({ message, error }) => message || error || somethingWrong,
    // The event's courseID carries the classroom's id here, so a listener has to compare it with a
    // classroom and not with the course.
    saved: (lessonPlan) =>
      classLessonPlanObervables.triggerClassroomLessonPlanObservable({ courseID: classroomID, lessonPlan }),
    done: onRequestClose,
  })
  // Submitting the plan that the classroom already follows just closes the sheet. No request is
  // sent, so the loss of data that the warning speaks of isn't risked for a choice that changes
  // nothing.
  return (
    <Sheet
      visible={visible}
      title={`${lessonPlanID ? 'Change' : 'Add'} Lesson Plan`}
      busy={change.busy}
      onClose={onRequestClose}
    >
      <Plans
        {...props}
        busy={change.busy}
        submit={(syllabusID) =>
          sameId(syllabusID, lessonPlanID) ? onRequestClose() : change.start(classroomID, { syllabusID })
        }
      />
    </Sheet>
  )
}

interface PlansProps extends Props {
  busy: boolean
  /**
   * Receives only an id that was found among the loaded plans.
   */
  submit(plan: Id): void
}

function Plans({ courseID, lessonPlanID, onRequestClose, busy, submit }: PlansProps) {
  const words = useWords()
  const load = useCoursePlans(courseID)
  // Stays undefined until something is ticked, and until then the current plan counts as the
  // choice. If the classroom follows plan 4 and the user ticks 7, picked is 7 and wins; without a
  // tick, 4 is looked up. When the id is not in the list, nothing is ticked and Submit stays
  // disabled.
  const [picked, pick] = useState<Id>()
  return (
    <Loaded load={load}>
      {(plans) => {
        // One that is no longer among them can't be chosen.
        const chosen = plans.find(({ id }) => sameId(id, picked ?? lessonPlanID))?.id
        // An empty list shows the notice alone, without the warning or the buttons, so closing is
        // left to the sheet itself.
        if (!plans.length) return <Notice icon="list" text="No Lesson Plan Found" />
        // The warning depends on there being a current plan, as a first plan replaces nothing.
        // Submit compares with undefined rather than testing for truth, so an id of 0 would still
        // count as chosen.
        return (
          <>
            {lessonPlanID !== undefined && (
              <View style={styles.warning}>
                <Icon name="warning-outline" size={20} color={colors.warning} />
                <Text style={[text.small, styles.words]}>
                  Changing the lesson plan in this {words.classroom_small} will delete all related data,
                  including topics covered.
                </Text>
              </View>
            )}
            <View>
              {plans.map(({ id, name = '' }) => (
                <Tick key={id} radio label={name} checked={sameId(id, chosen)} onPress={() => pick(id)} />
              ))}
            </View>
            <View style={styles.buttons}>
              <Button
                title="Cancel"
                kind="outline"
                style={styles.button}
                disabled={busy}
                onPress={onRequestClose}
              />
              <Button
                title="Submit"
                style={styles.button}
                disabled={chosen === undefined}
                busy={busy}
                onPress={() => chosen !== undefined && submit(chosen)}
              />
            </View>
          </>
        )
      }}
    </Loaded>
  )
}

const styles = StyleSheet.create({
  warning: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    padding: space.m,
    borderWidth: 1,
    borderColor: '#e9c46a',
    borderRadius: radius.m,
  },
  words: { flex: 1 },
  buttons: { flexDirection: 'row', gap: space.m },
  button: { flex: 1 },
})
