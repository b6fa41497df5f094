/*
 * Lets a classroom form pick a lesson plan or take it away again. The chosen plan belongs to the
 * parent and comes in as a value, while this row only remembers whether the chooser is open. A
 * press on the button goes through the parent's ofCourse first, and the chooser itself is rendered
 * only once there is a course to list plans from.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { useWords } from '@/core/user/me'
import type { Id } from '@/records/common'
import { ChooseLessonPlan } from '@/schedules'
import { colors, text, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'
import { PickRow } from './PickRow'

interface Plan {
  id: Id
  name?: string
}

interface Props {
  /** None while no course is chosen. */
  courseID?: Id
  value?: Plan
  /**
   * Called without a plan when the chosen one is removed, so the parent has to take undefined as
   * no plan.
   */
  onChange(plan?: Plan): void
  /** Lets a plan be chosen only once there is a course. */
  ofCourse(pick: () => void): () => void
  disabled: boolean
}

/** Which of the course's lesson plans a new classroom follows. */
export function LessonPlanRow({ courseID, value, onChange, ofCourse, disabled }: Props) {
  // Being open is not enough to show the chooser: without a courseID it is not rendered, whatever
  // this says.
  const [isOpen, setIsOpen] = useState(false)
  const { classroom_small, course_small } = useWords()
  return (
    <PickRow
      title="Add Lesson Plan"
      note={`Add lesson plan to this ${classroom_small} from the selected ${course_small}.`}
      disabled={disabled}
      onPress={ofCourse(() => setIsOpen(true))}
    >
      {value && (
        <View style={styles.plan}>
          <Text style={[text.strong, styles.name]}>{value.name}</Text>
          <Touchable
            style={styles.remove}
            disabled={disabled}
            onPress={() => onChange()}
            accessibilityLabel="Remove Lesson Plan"
          >
            <Icon name="close-circle" color={colors.soft} />
          </Touchable>
        </View>
      )}
      {courseID !== undefined && (
        <ChooseLessonPlan
          visible={isOpen}
          courseID={courseID}
          lessonPlanID={value?.id}
          onRequestClose={() => setIsOpen(false)}
          onSelectLessonPlan={(plan) => {
            // The choice goes to the parent before the chooser is closed; closing it in another
            // way leaves the value as it was.
            onChange(plan)
            setIsOpen(false)
          }}
        />
      )}
    </PickRow>
  )
}

const styles = StyleSheet.create({
  plan: { flexDirection: 'row', alignItems: 'center' },
  name: { flex: 1 },
  remove: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
})
