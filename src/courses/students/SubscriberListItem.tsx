/*
 * Draws one student as a row that unfolds into a panel of actions. The labels and the expiry come
 * from the plan through planState, the actions from useStudentActions, and removing or archiving
 * from useStudentLeaving, which also supplies a sheet to render. Both hooks are given the same
 * close function, so they can fold the panel. While a removal or archiving is busy, the entries in
 * the panel and the Add Plan button are disabled.
 */
import { format } from 'date-fns/format'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { archiveStudentInCourseApi } from '@/api/archives'
import { removeSubscriberFromCourseApi } from '@/api/courseStudents'
import { useStudentLeaving } from '@/classroom'
import { ClassroomPackage, CourseTypes } from '@/core/common/enums'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import { serverDay } from '@/core/common/times'
import { useInstitution, useWords } from '@/core/user/me'
import type { CourseRecord, CourseSubscriberRecord } from '@/records/course'
import type { FeePlanRecord } from '@/records/fee'
import { CircularLoader } from '@/ui/CircularLoader'
import { colors, radius, space, text, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { fullName, PersonRow } from '@/ui/people/PersonRow'
import { Touchable } from '@/ui/Touchable'
import { expiryText, isPaidUp, planLabels } from './planState'
import { useStudentActions } from './useStudentActions'

interface Props {
  subscriber: CourseSubscriberRecord
  course: CourseRecord
}

/** A student of a course: the state of the fee plan, and what the staff can do. */
export function SubscriberListItem({ subscriber, course }: Props) {
  const { id, regNo, plan, classrooms = 0 } = subscriber
  // Each row keeps its own flag, so several students can be unfolded at once.
  const [isOpen, setIsOpen] = useState(false)
  const words = useWords()
  const name = fullName(subscriber)
  const close = () => setIsOpen(false)
  // The hook needs the whole course and student, since it decides from role, course type and plan
  // which actions exist. It returns addPlan on its own as well, because the row offers it outside
  // the panel when there is no plan.
  const { actions, addPlan, manages } = useStudentActions(course, subscriber, close)
  const isLive = course.courseType === CourseTypes.LIVE

  // Goes into the sentence about what the student is taken from, so it starts with its own comma
  // and is empty where the feature is off.
  const also = useInstitution().features?.enableCollegeHierarchy ? ', courses' : ''
  // The calls are handed over as functions and run only when the hook decides to. The planEnd is
  // passed just for a live course that is not free; false, null or an empty text all become
  // undefined through the last "or".
  const leaving = useStudentLeaving(
    subscriber,
    {
      remove: () => removeSubscriberFromCourseApi(course.id, id),
      removed: 'Removed succesfully',
      archive: (archiveTime) => archiveStudentInCourseApi(course.id, id, { archiveTime }),
      // CourseStudents reads courseID and user from such events to find the row, so both have to
      // be filled in here.
      gone: () =>
        ClassroomPageObservables.triggerCourseSubscriberObservable({
          courseID: course.id,
          delete: true,
          user: subscriber,
        }),
      extend: `To extend ${name}'s access, please `,
      from: `this ${words.course_small} and all classrooms${also} under this ${words.course_small}`,
      planEnd: (isLive && course.paymentPlan !== ClassroomPackage.FREE && plan?.planEnd) || undefined,
    },
    close,
  )
  // An empty text means there is nothing to say about an expiry; the note then shows the classroom
  // count alone.
  const expiry = expiryText(plan)
  return (
    <View>
      <PersonRow
        person={subscriber}
        registerNumber={regNo}
        onPress={() => setIsOpen(!isOpen)}
        state={{ expanded: isOpen }}
        notes={
          <>
            <Labels labels={planLabels(course, plan)} />
            {isLive && (
              <Text style={text.note}>
                {expiry && `${expiry}   `}
                {words.classroom}s : {classrooms}
              </Text>
            )}
          </>
        }
        end={<Icon name={isOpen ? 'chevron-up' : 'chevron-down'} size={20} color={colors.faint} />}
      />
      {addPlan && !plan && (
        <Touchable
          style={styles.missing}
          onPress={addPlan.onPress}
          disabled={leaving.busy}
          accessibilityLabel={`Add Plan for ${name}`}
        >
          <Icon name="warning" size={16} color={colors.danger} />
          <Text style={styles.add}>Add Plan</Text>
          <Icon name="chevron-forward" size={16} color={colors.faint} />
        </Touchable>
      )}
      {isOpen && (
        <View style={styles.panel}>
          {plan?.disableAccess?.nextDisableTime && <DisableNotice plan={plan} />}
          {actions.map(({ title, onPress }) => (
            <Entry key={title} title={title} disabled={leaving.busy} onPress={onPress} />
          ))}
          {manages && (
            <>
              <Entry title="Archive" disabled={leaving.busy} onPress={leaving.archive} />
              <Touchable
                style={styles.entry}
                pressed="shade"
                disabled={leaving.busy}
                onPress={leaving.remove}
              >
                <Text style={[text.body, styles.wide, styles.danger]}>Remove Student</Text>
                {leaving.busy && <CircularLoader color={colors.danger} />}
              </Touchable>
            </>
          )}
        </View>
      )}
      {leaving.sheet}
    </View>
  )
}

/**
 * For an empty list this yields false, which React renders as nothing, so no empty box takes up
 * room under the name.
 */
const Labels = ({ labels }: { labels: readonly string[] }) =>
  labels.length > 0 && (
    <View style={styles.labels}>
      {labels.map((label) => {
        // The label is recognised by its exact text as planLabels writes it. If the wording
        // changes there and not here, an active subscription turns into a red warning.
        const isGood = label === 'Subscription Active'
        const color = isGood ? colors.success : colors.danger
        return (
          <View key={label} style={styles.label}>
            <Icon name={isGood ? 'checkmark-circle' : 'warning'} size={14} color={color} />
            <Text style={[styles.state, { color }]}>{label}</Text>
          </View>
        )
      })}
    </View>
  )

/**
 * Rendered only when the plan has a next disable time. A plan paid to its end gets the reassuring
 * text instead of the date: with planEnd and planExpiry both on 30 June it reads as completed,
 * with planExpiry on 30 May it names the day.
 */
function DisableNotice({ plan }: { plan: FeePlanRecord }) {
  const { classroom, course_small } = useWords()
  // A time that gives no day leaves the date line empty, because format is called only when there
  // is one.
  const last = serverDay(plan.disableAccess?.nextDisableTime)
  if (isPaidUp(plan)) return <Text style={styles.notice}>Completed payments for this {course_small}!</Text>
  return (
    <Text style={styles.notice}>
      {classroom}s under this {course_small} will be disabled after{'\n'}
      <Text style={styles.day}>{last && format(last, 'dd MMMM yyyy')}</Text>
    </Text>
  )
}

/**
 * One line of the panel that leads elsewhere. The Remove entry is built separately, as it shows a
 * spinner in place of the chevron and has its text in the danger colour.
 */
const Entry = ({ title, disabled, onPress }: { title: string; disabled: boolean; onPress(): void }) => (
  <Touchable style={styles.entry} pressed="shade" disabled={disabled} onPress={onPress}>
    <Text style={[text.body, styles.wide]}>{title}</Text>
    <Icon name="chevron-forward" size={18} color={colors.faint} />
  </Touchable>
)

/**
 * The Add Plan button and the panel share a left margin of 76, so they line up under each other;
 * change the two together. The negative top margin pulls the button up towards the row above, and
 * the hidden overflow keeps pressed entries within the panel's round corners.
 */
const styles = StyleSheet.create({
  labels: { flexDirection: 'row', flexWrap: 'wrap', columnGap: space.m },
  label: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  state: { fontSize: 13, lineHeight: 18, fontWeight: '600' },
  missing: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'flex-start',
    gap: 4,
    minHeight: touch,
    marginTop: -space.m,
    marginLeft: 76,
  },
  add: { ...text.small, fontWeight: '600', color: colors.danger },
  panel: {
    marginLeft: 76,
    marginRight: space.l,
    marginBottom: space.m,
    borderRadius: radius.m,
    backgroundColor: colors.ground,
    overflow: 'hidden',
  },
  notice: { ...text.small, padding: space.m },
  day: { fontWeight: '700', color: colors.ink },
  entry: { flexDirection: 'row', alignItems: 'center', minHeight: touch, paddingHorizontal: space.m },
  wide: { flex: 1 },
  danger: { color: colors.danger },
})
