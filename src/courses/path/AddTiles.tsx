/*
 * Shows the tiles for adding a module, a video, a resource or an assessment to the module at the
 * end of the trail. Modules are left to the caller, and resources and assessments open their own
 * screens. A video is created here at once as an empty item, after a sheet has asked whether it is
 * a link or a file, and the new item is then announced to listeners.
 */
import { mayInCourse } from '@/core/user/rights'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { addLearningPathVideoApi, addLearningPathYoutubeVideoApi } from '@/api/learningPaths'
import { LearningPathType } from '@/core/common/enums'
import { observables } from '@/core/hubs/observables'
import { variables } from '@/core/common/theme'
import { ActionSheet } from '@/ui/ActionSheet'
import { useAction } from '@/ui/data/useAction'
import { useMaker } from '@/ui/data/useMaker'
import { space } from '@/ui/design'
import { useMoves } from '@/ui/navigation/useMoves'
import { BoxItem } from './BoxItem'
import { canShowAddModule, canShowAddVideo, type Place } from '@/learningPath/editing'
import { newItem } from '@/ui/data/pathItems'

interface Props {
  place: Place
  onAddModule(): void
}

/** A video begins empty: its file or link comes next. */
const emptyVideo = { name: '', description: '', duration: '0' }

/** What can be added to the open module. */
export function AddTiles({ place, onAddModule }: Props) {
  const { course, trail, isFromContentsPage } = place
  const { id: courseId, role } = course
  // The last entry of the trail is the open module, and new items go into it. The trail must hold
  // at least one entry, as nothing below checks for an empty one.
  const learningPath = trail.at(-1)!
  const moves = useMoves()
  const [isChoosing, setIsChoosing] = useState(false)
  const once = useMaker()
  // One action serves both kinds of video; the flag picks the call as well as the type to look
  // for, so the two stay in step.
  const adding = useAction(
    (isLink: boolean) => {
      const add = isLink ? addLearningPathYoutubeVideoApi : addLearningPathVideoApi
      const wanted = isLink ? LearningPathType.YOUTUBE_VIDEO : LearningPathType.VIDEO
      // The second argument describes the item this request would create: the wanted type and
      // still no name. Since emptyVideo has the name '', a fresh item matches, while a video
      // already called 'Intro' does not.
      return once(
        add(courseId, learningPath.id, emptyVideo, isFromContentsPage),
        newItem(courseId, isFromContentsPage, learningPath.id, ({ type, name }) => type === wanted && !name),
      )
    },
    {
      cover: true,
      // A reply without an id is not taken as success, which is what lets the next handler use
      // content! directly.
      good: (item) => !!item?.id,
      // Marked as new, unlike the announcement that follows an edit of a video.
      saved: (content) =>
        observables.triggerLearningPathContentObservable({
          delete: false,
          content: content!,
          learningPathId: learningPath.id,
          isNew: true,
        }),
    },
  )
  // Placed after the hooks so that their number stays the same if the role changes. The tiles have
  // further conditions of their own that depend on the place.
  if (!mayInCourse(role, 'manage')) return null
  // Returns a handler instead of acting, so add(true) can be given to a button as it is. The sheet
  // is closed before the request starts.
  const add = (isLink: boolean) => () => {
    setIsChoosing(false)
    adding.start(isLink)
  }
  return (
    <View style={styles.row}>
      {canShowAddModule(place) && (
        <BoxItem title="Module" icon="folder" color={variables.primaryPalette1} onItemPressed={onAddModule} />
      )}
      {canShowAddVideo(place) && (
        <>
          <BoxItem
            title="Video"
            icon="videocam"
            color={variables.primaryPalette2}
            onItemPressed={() => setIsChoosing(true)}
          />
          <BoxItem
            title="Resource"
            icon="documents"
            color={variables.primaryPalette4}
            onItemPressed={() =>
              moves.goTo('AddLearningPathResource', { courseId, learningPath, isFromContentsPage })
            }
          />
          <BoxItem
            title="Assessment"
            icon="create"
            color={variables.primaryPalette3}
            onItemPressed={() =>
              moves.goTo('CreateRecordedCourseAssessment', {
                courseId,
                lpID: learningPath.id,
                isFromContentsPage,
              })
            }
          />
        </>
      )}
      <ActionSheet
        isLight
        visible={isChoosing}
        header="Add Video"
        onRequestClose={() => setIsChoosing(false)}
        actionButtons={[
          {
            title: 'Add Youtube Video',
            icon: { type: 'Ionicons', name: 'logo-youtube', color: '#fe0000' },
            onPress: add(true),
          },
          {
            title: 'Video File',
            icon: { type: 'Ionicons', name: 'videocam', color: variables.primaryPalette2 },
            onPress: add(false),
          },
        ]}
      />
    </View>
  )
}

/**
 * Tiles that do not fit beside each other move to a further line.
 */
const styles = StyleSheet.create({ row: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s } })
