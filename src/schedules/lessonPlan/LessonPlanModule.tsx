/*
 * Draws one module of a lesson plan as a card with a wrapping grid of topic tiles. A tap on a tile
 * opens ModuleTopicView and hands over the ids, the module's name and the viewer's role, so that
 * screen has a title before its own data is there.
 */
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { ClassroomRole } from '@/core/common/enums'
import type { ClassroomRoleName } from '@/records/classroom'
import type { Id } from '@/records/common'
import type { LessonPlanModuleRecord } from '@/records/work'
import { colors, radius, shadow, space, text } from '@/ui/design'
import { useMoves } from '@/ui/navigation/useMoves'
import { ModuleTopic } from './ModuleTopic'

/**
 * The role may be missing while the classroom record is; the card then passes GUEST on, because
 * the route requires a role.
 */
interface Props {
  module: LessonPlanModuleRecord
  classroomRole?: ClassroomRoleName
  classroomID: Id
}

/** A module of the plan, with its topics side by side. */
export function LessonPlanModule({ module, classroomRole = ClassroomRole.GUEST, classroomID }: Props) {
  const moves = useMoves()
  const { width, height } = useWindowDimensions()
  // Two tiles to a line in an upright window, three otherwise: 360 by 800 gives 50%, 800 by 360
  // gives a third. It follows rotation, since the dimensions come from a hook.
  const share = width < height ? '50%' : `${100 / 3}%`
  // An empty modulePlans shows "No Topics Found"; a missing one shows neither that text nor tiles.
  const { id, name = '', modulePlans } = module
  return (
    <View style={styles.card}>
      <Text style={text.heading}>{name}</Text>
      {modulePlans?.length === 0 && <Text style={text.small}>No Topics Found</Text>}
      <View style={styles.topics}>
        {modulePlans?.map((topic) => (
          <View key={topic.id} style={[styles.topic, { width: share as '50%' }]}>
            <ModuleTopic
              topic={topic}
              onPress={() =>
                moves.goTo('ModuleTopicView', {
                  topicID: topic.id,
                  module: { id, name },
                  classroomRole,
                  classroomID,
                })
              }
            />
          </View>
        ))}
      </View>
    </View>
  )
}

/**
 * The negative margin of the grid cancels the padding around each tile, so the outer tiles line up
 * with the heading.
 */
const styles = StyleSheet.create({
  card: {
    gap: space.s,
    padding: space.m,
    borderRadius: radius.l,
    backgroundColor: colors.surface,
    ...shadow.card,
  },
  topics: { flexDirection: 'row', flexWrap: 'wrap', margin: -space.xs },
  topic: { padding: space.xs },
})
