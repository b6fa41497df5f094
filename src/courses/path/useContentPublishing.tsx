/*
 * Serves both ends of the way to publishing: `publish` leads on from the editor, and `isReady`
 * asks once more before the last step. Both go through `isComplete`, which shows what is lacking
 * and returns false, so a caller only has to stop. They differ over prices: `publish` opens the
 * price page whenever fees are needed, `isReady` only when a module in the tree still lacks its
 * price. An assessment that is too short is kept in state, and `sheet` is there to render for as
 * long as it is set.
 */
import { useState } from 'react'
import { sameId } from '@/core/common/ids'
import { useWords } from '@/core/user/me'
import type { CourseRecord } from '@/records/course'
import type { Id } from '@/records/common'
import type { LearningPathItemRecord } from '@/records/learningPath'
import { useAsk } from '@/ui/ask'
import { useMoves } from '@/ui/navigation/useMoves'
import {
  feeTree,
  firstTooShort,
  lacksPrice,
  lacksQuestions,
  missingVideo,
  needsFees,
  type AssessmentPlaceRecord,
} from './publishChecks'
import { UpdateLpAssessmentDuration } from './UpdateLpAssessmentDuration'

type Item = LearningPathItemRecord

/** The checks before something is published, and the way to the page that does it. */
export function useContentPublishing(courseId: Id, isFromContentsPage: boolean) {
  const moves = useMoves()
  const ask = useAsk()
  const { course_small: word } = useWords()
  const [tooShort, setTooShort] = useState<AssessmentPlaceRecord>()
  const alert = (text: string) =>
    void ask({ title: 'Alert', text, icon: 'warning', tone: 'warning', yes: 'OK' })

  /** Says what the contents still lack. */
  function isComplete({ learningPath: root }: CourseRecord, shown: Item): boolean {
    // The learning path may be absent only when the check starts from the contents page; otherwise
    // the whole tree is read here.
    const node = isFromContentsPage ? shown : root!
    const missing = missingVideo(node)
    // Worked out early but used last: the sheet opens only when films and questions are complete,
    // so one call never brings up both an alert and the sheet.
    const short = firstTooShort(node)
    if (missing)
      alert(
        `Please add ${missing === 'file' ? 'video to every video item in your' : 'at least one video to every'} learning path or module before publishing the ${word}.`,
      )
    else if (lacksQuestions(node))
      alert(
        `Please add at least one question to every assessment in your learning path or module before publishing the ${isFromContentsPage ? 'changes' : word}.`,
      )
    else if (short) setTooShort(short)
    else return true
    return false
  }
  // When the root itself is shown, only unpublished modules inside it can call for fees, not its
  // own state.
  const hasFees = (course: CourseRecord, shown: Item) =>
    needsFees(course, shown, isFromContentsPage, sameId(shown.id, course.learningPath!.id))
  const openFees = ({ name = '', learningPath: root }: CourseRecord, shown: Item) =>
    moves.push('AddModuleWisePaymentPlan', {
      courseId,
      isFromContentsPage,
      learningPath: shown,
      learningPathMap: feeTree(root!, shown, isFromContentsPage),
      courseName: name,
      showCurrencyPicker: !isFromContentsPage,
      isUpdatingOnlyFees: false,
    })

  return {
    /** Opens the next page on the way, from the editor. */
    publish(course: CourseRecord, shown: Item) {
      if (!isComplete(course, shown)) return
      if (hasFees(course, shown)) return openFees(course, shown)
      moves.goTo('PreviewLearningPathContents', {
        courseId,
        isFromContentsPage,
        learningPath: shown,
        isFromModulePaymentScreen: false,
      })
    },
    /** Whether nothing has come in since that would have been stopped on the way; otherwise it is stopped now. */
    isReady(course: CourseRecord, shown: Item): boolean {
      if (!isComplete(course, shown)) return false
      // `lacksPrice` goes down to the innermost modules: one that holds two others priced 100 and
      // 0 counts as lacking, whatever its own price says. A tree without modules counts as priced.
      const isPriced =
        !hasFees(course, shown) ||
        !feeTree(course.learningPath!, shown, isFromContentsPage).lPids.some(lacksPrice)
      // False here comes with the price page already opened, so the caller mustn't navigate as
      // well.
      if (!isPriced) openFees(course, shown)
      return isPriced
    },
    sheet: tooShort && (
      <UpdateLpAssessmentDuration
        courseId={courseId}
        isFromContentsPage={isFromContentsPage}
        assessmentToUpdate={tooShort}
        isFromItemClick={false}
        onRequestClose={() => setTooShort(undefined)}
      />
    ),
  }
}
