/*
 * Draws one item of a learning path and, for a module, the items inside it by rendering itself
 * again. The kind of the item decides what a press does, which detail stands beside the name and
 * whether files or children follow below. The course, the path and the `shows` filter travel down
 * unchanged through `place`, while each item keeps its own open or closed state.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { isAssessment } from '@/learningPath/contents'
import { PriceLine } from '@/learningPath/ItemPrice'
import { ItemPicture } from '@/learningPath/ItemPicture'
import { ItemResources } from '@/learningPath/ItemResources'
import { ItemMark, ItemWords } from '@/learningPath/ItemWords'
import { isModule, isModuleWise, isPublished, isVideo } from '@/learningPath/modules'
import { openVideo } from '@/learningPath/openVideo'
import { outlineLook } from '@/learningPath/outlineLook'
import { convertDuration, getLpAssessmentDuration } from '@/core/common/durations'
import { variables } from '@/core/common/theme'
import { questionsPage } from '@/learningPath/questionsPage'
import type { CourseRecord } from '@/records/course'
import type { LearningPathItemRecord } from '@/records/learningPath'
import { colors, radius, space, text, touch } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'
import { ViewMoreText } from '@/ui/ViewMoreText'
import { useMoves } from '@/ui/navigation/useMoves'

interface Props {
  item: LearningPathItemRecord
  course: CourseRecord
  /** All of the path that is shown. */
  learningPath: LearningPathItemRecord
  /** The course is published. */
  isFromContentsPage: boolean
  /** Whether something will be seen once it is published. */
  shows(item: LearningPathItemRecord): boolean
}

/** An item as the students will find it, with a mark on what is new. */
export function PreviewContentItem({ item, ...place }: Props) {
  // The rest of the props stays together as `place`, so it can be spread onto the inner items; a
  // prop added to `Props` reaches them without further work.
  const { course, learningPath, isFromContentsPage, shows } = place
  // Missing contents or questions count as empty lists, so the detail reads 0. These defaults
  // replace undefined, not null.
  const { contents = [], duration, description, free, mandatoryToAttend, questions = [] } = item
  const moves = useMoves()
  // Modules start open. Closing one unmounts its children, so an inner module that was closed is
  // open again when the outer one is reopened.
  const [isExpanded, setIsExpanded] = useState(true)
  // The detail below the name tests these in the order film, test, folder. An item that is none of
  // them, such as one with files alone, gets no detail.
  const [isFilm, isFolder, isTest] = [isVideo(item), isModule(item), isAssessment(item)]
  // Needed for the label of the arrow, which has no text of its own for a screen reader.
  const { title } = outlineLook(item)
  // A film opens its video and an assessment its questions. Anything else gets undefined, which
  // disables the row and takes its button role away; a module is opened and closed with its arrow
  // instead.
  const press = isFilm
    ? () => openVideo(moves, item)
    : isTest
      ? () => moves.goTo('AssessmentQuestions', questionsPage(course, item, isFromContentsPage, learningPath))
      : undefined
  // The arrow stands beside the row's touchable and not inside it, because the row of a module is
  // disabled. A description is shown for films alone, and resources for everything but modules,
  // whose inner items show their own. Inner items pass through `shows` first, at each depth with
  // the same function.
  return (
    <View style={styles.item}>
      <View style={styles.band}>
        <Touchable
          style={styles.row}
          pressed="shade"
          disabled={!press}
          onPress={press}
          accessibilityRole={press ? 'button' : 'none'}
        >
          <ItemPicture item={item} />
          <ItemWords
            item={item}
            detail={
              isFilm
                ? convertDuration(duration)
                : isTest
                  ? questions.length
                  : isFolder
                    ? `Contents : ${contents.length}`
                    : undefined
            }
            beside={
              isTest && (
                <>
                  <Icon name="time-outline" size={14} color={colors.faint} />
                  <Text style={text.note}>{getLpAssessmentDuration(duration)}</Text>
                </>
              )
            }
          >
            {isTest && mandatoryToAttend && <Text style={styles.mark}>Mandatory</Text>}
            {isFilm && free && <Text style={styles.mark}>Free</Text>}
            {isFolder && isModuleWise(course) && <PriceLine item={item} />}
          </ItemWords>
        </Touchable>
        {!isPublished(item) && <ItemMark word="NEW" />}
        {isFolder && (
          <Touchable
            style={styles.arrow}
            onPress={() => setIsExpanded(!isExpanded)}
            accessibilityLabel={`Contents of ${title}`}
            accessibilityState={{ expanded: isExpanded }}
          >
            <Icon
              name={isExpanded ? 'chevron-up' : 'chevron-down'}
              size={20}
              color={variables.primaryPalette1}
            />
          </Touchable>
        )}
      </View>
      {isFilm && !!description && (
        <View style={styles.description}>
          <ViewMoreText text={description} numberOfLines={2} textStyle={styles.italic} />
        </View>
      )}
      {!isFolder && (
        <View style={styles.files}>
          <ItemResources files={item.resources} canDownload />
        </View>
      )}
      {isFolder && isExpanded && (
        <View style={styles.children}>
          {contents.length ? (
            contents
              .filter(shows)
              .map((inner) => <PreviewContentItem key={inner.id} item={inner} {...place} />)
          ) : (
            <Text style={styles.nothing}>No Contents Available</Text>
          )}
        </View>
      )}
    </View>
  )
}

/**
 * The children's margin and left line add up with nesting, so depth is visible without being
 * counted. `row` takes the width that the mark and the arrow leave over.
 */
const styles = StyleSheet.create({
  item: { borderRadius: radius.m, backgroundColor: colors.surface },
  band: { flexDirection: 'row', alignItems: 'center', paddingRight: space.s },
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: space.m, minHeight: 76, padding: space.s },
  mark: { fontSize: 12, lineHeight: 16, fontWeight: '700', color: colors.warning },
  arrow: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
  description: { paddingHorizontal: space.s, paddingBottom: space.s },
  italic: { ...text.note, fontStyle: 'italic' },
  files: { paddingHorizontal: space.s },
  children: {
    marginLeft: space.m,
    marginBottom: space.s,
    paddingHorizontal: space.s,
    borderLeftWidth: 2,
    borderLeftColor: colors.line,
  },
  nothing: { ...text.small, padding: space.m },
})
