/*
 * Draws one row of a course's outline and, below an unfolded module, its published items by
 * calling itself. What a press does depends on the item and the role: modules unfold for
 * everybody, while films and assessments open from the row only for those who run the course.
 * Others reach free films through a separate eye button. All rows share one set of unfolded ids,
 * which they change in place.
 */
import { mayInCourse } from '@/core/user/rights'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { LearningPathType } from '@/core/common/enums'
import { variables } from '@/core/common/theme'
import { questionsPage } from '@/learningPath/questionsPage'
import type { CourseRecord } from '@/records/course'
import type { LearningPathItemRecord } from '@/records/learningPath'
import { colors, space, text, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'
import { ViewMoreText } from '@/ui/ViewMoreText'
import { ItemPicture } from '@/learningPath/ItemPicture'
import { ItemResources } from '@/learningPath/ItemResources'
import { ItemMark, ItemWords } from '@/learningPath/ItemWords'
import { isPublished, isVideo } from '@/learningPath/modules'
import { openVideo } from '@/learningPath/openVideo'
import { outlineLook } from '@/learningPath/outlineLook'
import { useMoves } from '@/ui/navigation/useMoves'

interface Props {
  content: LearningPathItemRecord
  course: CourseRecord
  /** The modules that are unfolded, also while they are too far away to be drawn. */
  unfolded: Set<LearningPathItemRecord['id']>
}

/** One item of a course's outline; a module unfolds into its own. */
export function LearningPathContent({ content, course, unfolded }: Props) {
  const { id, type, free, description, contents = [], resources } = content
  const moves = useMoves()
  // The set is read only when the row is mounted, which is how a module that was taken off the
  // list and drawn again comes back unfolded.
  const [isExpanded, setIsExpanded] = useState(unfolded.has(id))
  function unfold() {
    // Deleting answers whether the id was there, so this one line toggles: the first press finds
    // nothing and adds the id, the second removes it. Changing the set redraws nothing, hence the
    // state beside it.
    if (!unfolded.delete(id)) unfolded.add(id)
    setIsExpanded(!isExpanded)
  }
  const { title } = outlineLook(content)
  const runs = mayInCourse(course.role, 'run')
  const isModule = type === LearningPathType.LEARNING_PATH
  // A real boolean, since it stands before && in the markup, where a bare 0 would be rendered as
  // text.
  const isFreeVideo = !!free && isVideo(content)

  const openVideoPlayer = () => openVideo(moves, content)
  const showQuestions = () => moves.goTo('AssessmentQuestions', questionsPage(course, content, true))
  // Undefined disables the row, as for a student on a film or an assessment.
  const press = isModule
    ? unfold
    : runs && isVideo(content)
      ? openVideoPlayer
      : runs && type === LearningPathType.ASSESSMENT
        ? showQuestions
        : undefined
  return (
    <View>
      <View style={styles.band}>
        <Touchable
          style={styles.press}
          pressed="shade"
          disabled={!press}
          onPress={press}
          accessibilityState={isModule ? { expanded: isExpanded } : undefined}
        >
          <ItemPicture item={content} />
          <ItemWords item={content} beside={runs && isFreeVideo && <ItemMark word="FREE" />} />
          {isModule && (
            <Icon
              name={isExpanded ? 'chevron-up' : 'chevron-down'}
              size={20}
              color={variables.primaryPalette1}
            />
          )}
        </Touchable>
        {!runs && isFreeVideo && (
          <Touchable style={styles.eye} onPress={openVideoPlayer} accessibilityLabel={`Watch ${title}`}>
            <Icon name="eye-outline" color={colors.accent} />
          </Touchable>
        )}
      </View>
      {isFreeVideo && !!description && (
        <ViewMoreText text={description} numberOfLines={2} textStyle={styles.description} />
      )}
      {!isModule && <ItemResources files={resources} canDownload={runs} />}
      {isExpanded && (
        <View style={styles.children}>
          {contents.filter(isPublished).map((child) => (
            <LearningPathContent key={child.id} content={child} course={course} unfolded={unfolded} />
          ))}
        </View>
      )}
    </View>
  )
}

/**
 * The eye lies beside the pressable part, not inside it, so it still works where the row itself is
 * disabled. Margin, padding and line of the children add up with each level, which shows the
 * depth.
 */
const styles = StyleSheet.create({
  band: { flexDirection: 'row', alignItems: 'center' },
  press: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.m, minHeight: 68 },
  eye: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
  description: { ...text.note, paddingBottom: space.xs, fontStyle: 'italic' },
  children: {
    marginLeft: space.m,
    paddingLeft: space.m,
    borderLeftWidth: 2,
    borderLeftColor: colors.line,
  },
})
