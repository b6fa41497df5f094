/*
 * Shows one topic of a classroom's plan with its duration, state, description and study materials,
 * and lets those with the right to teach mark it as completed. The topic is not taken from the
 * route but looked up by its ids in the plan that useLessonPlan loads, so it follows changes to
 * that plan. Marking runs from the button through the MarkCompleted sheet into an action, and its
 * success is written back into the loaded plan, which redraws this screen.
 */
import { mayInClassroom } from '@/core/user/rights'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { markTopicCompletedApi } from '@/api/lessonPlans'
import { somethingWrong } from '@/core/services/failure'
import { sameId } from '@/core/common/ids'
import type { ModuleTopicRecord } from '@/records/work'
import { StudyMaterial } from '@/resources'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { useHandedRecord } from '@/ui/data/useRecordPage'
import { colors, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Loaded } from '@/ui/Loaded'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Notice } from '@/ui/Notice'
import { Screen } from '@/ui/Screen'
import { ViewMoreText } from '@/ui/ViewMoreText'
import { MarkCompleted } from './MarkCompleted'
import { completedText, completionOf, durationText } from './topicTexts'
import { useLessonPlan } from './useLessonPlan'

/** One topic of a classroom's lesson plan, with what belongs to it. */
export function ModuleTopicView({ route }: ScreenProps<'ModuleTopicView'>) {
  const { topicID, module, classroomRole, classroomID } = route.params
  // The role from the route is handed in with the id, and the role that comes back is the one that
  // decides about the button.
  const { role } = useHandedRecord('classroom', { id: classroomID, role: classroomRole })
  const { load, changeTopic } = useLessonPlan(classroomID)
  const [isMarking, setIsMarking] = useState(false)
  // The sheet's day and clock go through completionOf twice. The server gets the device's clock
  // time without a zone, and the plan keeps the same moment in UTC: 14:30 on a device two hours
  // ahead is sent as 14:30:00 and kept as 12:30:00.000Z.
  const marking = useAction(
    (day: string, clock: string) =>
      markTopicCompletedApi(classroomID, topicID, { time: completionOf(day, clock).time }),
    {
      said: 'Success',
      // Takes the first text that is not empty: the message, then the error, then the general
      // wording.
      failed: ({ message, error }) => message || error || somethingWrong,
      // The reply is not used; the kept time is worked out from the same inputs that were sent.
      // Once completedOn is set, the button gives way to the line with the completion time.
      saved: (_reply, day, clock) =>
        changeTopic(topicID, { completedOn: completionOf(day, clock).completedOn }),
      done: () => setIsMarking(false),
    },
  )
  // Undefined until the plan is loaded and also when the module has left it; the title then falls
  // back to the name from the route.
  const current = load.data?.plan?.modules?.find(({ id }) => sameId(id, module.id))
  const draw = (topic: ModuleTopicRecord) => (
    <>
      <View style={styles.head}>
        <Text style={text.title}>{topic.topic}</Text>
        {!!topic.timeToDeliver && <Text style={text.small}>{durationText(topic)}</Text>}
        {topic.completedOn ? (
          <View style={styles.completed}>
            <Icon name="checkmark-circle" size={18} color={colors.success} />
            <Text style={text.small}>Completed On {completedText(topic.completedOn)}</Text>
          </View>
        ) : (
          mayInClassroom(role, 'teach') && (
            <Button small title="Mark as Completed" onPress={() => setIsMarking(true)} />
          )
        )}
        {!!topic.description && (
          <ViewMoreText text={topic.description} numberOfLines={6} textStyle={text.body} />
        )}
        <Text style={text.heading}>Study Materials</Text>
      </View>
      {!topic.resources?.length && <Notice icon="folder-open-outline" text="No Study Materials" />}
      <View style={styles.materials}>
        {topic.resources?.map((resource) => (
          <StudyMaterial key={resource.id} resource={resource} />
        ))}
      </View>
    </>
  )
  return (
    <Screen scroll title={current?.name ?? module.name} contentStyle={styles.page}>
      <Loaded load={load}>
        {() => {
          // Searched within the module from the route only. The plan can be replaced while this
          // screen is open, so a topic that was there before may be missing now, and a notice
          // takes its place.
          const topic = current?.modulePlans?.find(({ id }) => sameId(id, topicID))
          return topic ? (
            draw(topic)
          ) : (
            <Notice icon="list" text="This topic is no longer in the lesson plan." />
          )
        }}
      </Loaded>
      <MarkCompleted
        visible={isMarking}
        busy={marking.busy}
        onSubmit={marking.start}
        onClose={() => setIsMarking(false)}
      />
    </Screen>
  )
}

const styles = StyleSheet.create({
  page: { gap: 0, paddingHorizontal: 0 },
  head: { gap: space.m, paddingHorizontal: space.l, paddingBottom: space.s },
  /** The rows keep a smaller margin of their own. */
  materials: { paddingHorizontal: space.l - space.m },
  completed: { flexDirection: 'row', alignItems: 'center', gap: 6 },
})
