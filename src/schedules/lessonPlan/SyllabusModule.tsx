/*
 * Lists the topics of a module that a classroom has not completed, each with a tick to select it
 * and a second one to mark it as completed. The selection belongs to the caller: each tap builds a
 * new array from selected and hands it to onChange, and the ticks move when that array comes back
 * as a prop.
 */
import { StyleSheet, Text, View } from 'react-native'
import { getNotCompletedTopicsApi, type PlanEntryRecord } from '@/api/lessonPlans'
import { sameId } from '@/core/common/ids'
import type { Id } from '@/records/common'
import { useLoad } from '@/ui/data/useLoad'
import { colors, radius, space, text } from '@/ui/design'
import { Loaded } from '@/ui/Loaded'
import { Tick } from '@/ui/Tick'

/** A topic that a class was about; `completed` when it was finished there. */
export interface CoveredTopic extends PlanEntryRecord {
  /**
   * Starts as false when a topic is selected here; an entry without it counts as not completed.
   */
  completed?: boolean
}

interface Props {
  classroomID: Id
  moduleID: Id
  /**
   * Read only: the handlers below copy the array and the entry they change, so the caller's state
   * is not altered in place.
   */
  selected: readonly CoveredTopic[]
  onChange(selected: CoveredTopic[]): void
}

/** The topics of a module that are still to be covered. */
export function SyllabusModule({ classroomID, moduleID, selected, onChange }: Props) {
  // Which topics are open depends on the class as well as on the module, so both ids are part of
  // the key.
  const load = useLoad(
    ['openTopics', classroomID, moduleID],
    () => getNotCompletedTopicsApi(classroomID, moduleID),
    { fresh: true },
  )
  return (
    <View style={styles.box}>
      <Loaded load={load}>
        {(topics) => (
          <>
            {topics.length === 0 && <Text style={text.small}>No Topics Found</Text>}
            {topics.map((topic) => {
              // The caller's own entry for this topic, or undefined when it is not selected. It is
              // found by id, since the loaded topic is a different object and lacks the completed
              // flag.
              const held = selected.find(({ id }) => sameId(id, topic.id))
              // With A and B selected, tapping A gives B alone, and tapping C gives A, B and C
              // with completed false. Unticking drops the flag too, so a topic selected again
              // starts as not completed.
              const others = selected.filter((one) => one !== held)
              return (
                <View key={topic.id}>
                  <Tick
                    label={topic.name ?? ''}
                    checked={!!held}
                    onPress={() => onChange(held ? others : [...others, { ...topic, completed: false }])}
                  />
                  <View style={styles.completed}>
                    <Tick
                      label="Mark as completed"
                      checked={!!held?.completed}
                      disabled={!held}
                      onPress={() =>
                        onChange(
                          selected.map((one) => (one === held ? { ...one, completed: !one.completed } : one)),
                        )
                      }
                    />
                  </View>
                </View>
              )
            })}
          </>
        )}
      </Loaded>
    </View>
  )
}

const styles = StyleSheet.create({
  box: { padding: space.m, borderRadius: radius.m, backgroundColor: colors.ground },
  completed: { paddingLeft: space.xxl },
})
