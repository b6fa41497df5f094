/*
 * Turns learning path items into rows and calls itself for the contents of a module, so that these
 * appear inside the module's row. The mode goes down unchanged through the levels, while the
 * purchase flag is replaced by whether that module was paid.
 */
import { isShownToStudents } from './contents'
import { isModule, isPublished } from './modules'
import { LearningPathType } from '@/core/common/enums'
import type { LearningPathItemRecord } from '@/records/learningPath'
import { StyleSheet, Text } from 'react-native'
import { text, space } from '@/ui/design'
import type { ContentsMode } from './contentsMode'
import { LpContentItem } from './LpContentItem'

interface Props extends ContentsMode {
  contents: readonly LearningPathItemRecord[]
  /** What holds these items has been bought. */
  isLearningPathPurchased?: boolean
}

/** The contents of a recorded course, or of one of its modules. */
export function LearningPathContents({ contents, isLearningPathPurchased = false, ...mode }: Props) {
  const { hideResourceItem, isCourseContentsPage, isAdmin } = mode
  // On the course contents page only published items pass, for an admin too. Elsewhere an admin
  // sees them all, and others see what isShownToStudents allows. The nested call applies the same
  // filters to a module's own items.
  return contents
    .filter((item) => !hideResourceItem || item.type !== LearningPathType.RESOURCES)
    .filter((item) => (isCourseContentsPage ? isPublished(item) : isAdmin || isShownToStudents(item)))
    .map((item) => (
      <LpContentItem key={item.id} content={item} isPurchased={isLearningPathPurchased} mode={mode}>
        {isModule(item) &&
          (item.contents?.length ? (
            <LearningPathContents {...mode} contents={item.contents} isLearningPathPurchased={!!item.paid} />
          ) : (
            <Text style={styles.nothing}>No Contents Available</Text>
          ))}
      </LpContentItem>
    ))
}

const styles = StyleSheet.create({ nothing: { ...text.small, padding: space.m } })
