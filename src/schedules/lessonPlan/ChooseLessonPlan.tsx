/*
 * Shows a sheet with the lesson plans of one course and hands the tapped one to the caller. The
 * sheet keeps visibility and closing for itself and passes the other props to the list inside,
 * which loads through useCoursePlans and so follows changes that arrive while it is open. The
 * choice is not stored here: the caller holds it and gives it back as lessonPlanID, which tints
 * the matching row.
 */
import { StyleSheet, Text, View } from 'react-native'
import type { PlanEntryRecord } from '@/api/lessonPlans'
import { sameId } from '@/core/common/ids'
import type { Id } from '@/records/common'
import { colors, radius, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Loaded } from '@/ui/Loaded'
import { Notice } from '@/ui/Notice'
import { Sheet } from '@/ui/Sheet'
import { Touchable } from '@/ui/Touchable'
import { useCoursePlans } from './useCoursePlans'

interface Props {
  courseID: Id
  /** The plan chosen so far. */
  lessonPlanID?: Id
  /**
   * Receives the whole entry, also when the plan already chosen is tapped again. A tap does not
   * close the sheet by itself; that is left to the caller through visible.
   */
  onSelectLessonPlan(plan: PlanEntryRecord): void
}

/** Picks a lesson plan of a course, for a classroom that is still being created. */
export const ChooseLessonPlan = ({
  visible,
  onRequestClose,
  ...props
}: Props & { visible: boolean; onRequestClose(): void }) => (
  <Sheet
    visible={visible}
    title={`${props.lessonPlanID ? 'Change' : 'Add'} Lesson Plan`}
    onClose={onRequestClose}
  >
    <Plans {...props} />
  </Sheet>
)

function Plans({ courseID, lessonPlanID, onSelectLessonPlan }: Props) {
  const load = useCoursePlans(courseID)
  return (
    <Loaded load={load}>
      {(plans) => (
        <View>
          {plans.length === 0 && <Notice icon="list" text="No Lesson Plan Found" />}
          {plans.map((plan) => (
            <Touchable
              key={plan.id}
              style={[styles.plan, sameId(plan.id, lessonPlanID) && styles.chosen]}
              pressed="shade"
              onPress={() => onSelectLessonPlan(plan)}
            >
              <Text style={[text.body, styles.name]}>{plan.name}</Text>
              <Icon name="chevron-forward" color={colors.faint} />
            </Touchable>
          ))}
        </View>
      )}
    </Loaded>
  )
}

const styles = StyleSheet.create({
  plan: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 50,
    paddingHorizontal: space.m,
    borderRadius: radius.m,
  },
  chosen: { backgroundColor: colors.tint },
  name: { flex: 1 },
})
