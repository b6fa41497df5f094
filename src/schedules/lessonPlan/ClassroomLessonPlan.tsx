/*
 * Shows the lesson plan of a classroom as a list of module cards, with buttons to choose a plan
 * and to download it as a PDF. The plan comes from useLessonPlan, while the name, the role and the
 * course come from the kept classroom record. The role decides whether the choose button appears
 * and travels on into each module card. Choosing happens in ChangeLessonPlan, which this screen
 * only opens and closes.
 */
import { mayInClassroom } from '@/core/user/rights'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { lessonPlanReportAddress } from '@/api/lessonPlans'
import { useRecord } from '@/core/kept/cache'
import { colors, space, text, touch } from '@/ui/design'
import { FileLoaderIndicator } from '@/ui/files/FileLoaderIndicator'
import { useReport } from '@/ui/files/useReport'
import { Icon, type IconName } from '@/ui/Icon'
import { pullToReload } from '@/ui/data/useLoad'
import { Loaded } from '@/ui/Loaded'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Notice } from '@/ui/Notice'
import { Screen } from '@/ui/Screen'
import { Touchable } from '@/ui/Touchable'
import { ChangeLessonPlan } from './ChangeLessonPlan'
import { LessonPlanModule } from './LessonPlanModule'
import { useLessonPlan } from './useLessonPlan'

/** What a classroom is going to cover, and what it has covered. */
export function ClassroomLessonPlan({ route }: ScreenProps<'ClassroomLessonPlan'>) {
  const { classroomID } = route.params
  // Without a kept record the name is empty and role and courseID are undefined. The choose button
  // and its sheet both need a courseID, so neither is drawn until there is one.
  const { name = '', role, courseID } = useRecord('classroom', classroomID) ?? {}
  const { load } = useLessonPlan(classroomID)
  const [isChoosing, setIsChoosing] = useState(false)
  const report = useReport()
  // Undefined both before the first load and for a classroom that follows no plan. Below, the two
  // empty cases are told apart by it: a plan with no modules says "No Modules Found", no plan at
  // all says "No Lesson Plan Found".
  const plan = load.data?.plan
  const modules = plan?.modules ?? []

  // Offered only when there is at least one module. The file is named after the classroom, so
  // "Algebra" gives "Algebra-lesson-plan.pdf".
  const download = () =>
    void report.get({
      url: lessonPlanReportAddress(classroomID),
      name: `${name}-lesson-plan.pdf`,
    })
  // The button shows an icon without text, so the label is what a screen reader has to read out.
  const button = (icon: IconName, label: string, onPress: () => void) => (
    <Touchable style={styles.button} onPress={onPress} accessibilityLabel={label}>
      <Icon name={icon} color={colors.accent} />
    </Touchable>
  )
  return (
    <Screen scroll title={name} ground={colors.ground} refresh={pullToReload(load)}>
      <Loaded load={load}>
        {() => (
          <>
            <View style={styles.head}>
              <Text style={[text.title, styles.title]}>Lesson Plan</Text>
              {mayInClassroom(role, 'run') &&
                !!courseID &&
                button(plan ? 'pencil' : 'add', plan ? 'Change Lesson Plan' : 'Add Lesson Plan', () =>
                  setIsChoosing(true),
                )}
              {modules.length > 0 && button('download-outline', 'Download Lesson Plan', download)}
            </View>
            {modules.length === 0 && (
              <Notice icon="list" text={plan ? 'No Modules Found' : 'No Lesson Plan Found'} />
            )}
            {modules.map((module) => (
              <LessonPlanModule
                key={module.id}
                module={module}
                classroomRole={role}
                classroomID={classroomID}
              />
            ))}
          </>
        )}
      </Loaded>
      {!!courseID && (
        <ChangeLessonPlan
          visible={isChoosing}
          courseID={courseID}
          classroomID={classroomID}
          lessonPlanID={plan?.id}
          onRequestClose={() => setIsChoosing(false)}
        />
      )}
      {report.busy && <FileLoaderIndicator type="download" onForceCloseModal={report.hide} />}
    </Screen>
  )
}

const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  title: { flex: 1 },
  button: {
    width: touch,
    height: touch,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: touch / 2,
    backgroundColor: colors.surface,
  },
})
