/*
 * Takes a draft, or the changes made on the contents page, through the checks before publishing
 * and then opens the page that comes next. `publish` stops at the first check that fails: films,
 * then questions, then durations. The first two end in an alert, the third fills `tooShort`, which
 * the caller gets back along with `close` to empty it. Once all three pass, `needsFees` chooses
 * between the price page, which receives the tree built by `feeTree`, and the preview.
 */
import { useState } from 'react'
import { moduleFeeTree, modulesOf } from '@/learningPath/modules'
import { sameId } from '@/core/common/ids'
import { currencyCode } from '@/core/user/session'
import { getLanguage } from '@/core/common/words'
import type { CourseRecord } from '@/records/course'
import type { LearningPathItemRecord } from '@/records/learningPath'
import { useAsk } from '@/ui/ask'
import { useMoves } from '@/ui/navigation/useMoves'
import {
  firstTooShort,
  lacksQuestions,
  missingVideo,
  needsFees,
  type AssessmentPlaceRecord,
} from './publishChecks'

type Item = LearningPathItemRecord

/** Which modules get a price on the way: all of a draft, and of a published course those with something new. */
export function feeTree(root: Item, shown: Item, isFromContentsPage: boolean) {
  const isShown = ({ id }: Item) => sameId(id, shown.id)
  // A published module counts as new too when `modulesOf` finds an unpublished one in it, so it
  // passes `shows` along with that one.
  const isNew = (module: Item) => !!module.unPublished || modulesOf(module).some((inner) => inner.unPublished)
  // With a root R that holds A and C, and B inside A: if B is shown, B passes as itself and A
  // because B is among its modules, while C passes none of the four tests.
  const isOnTheWay = (module: Item, parent: Item) =>
    isShown(root) || isShown(module) || isShown(parent) || modulesOf(module).some(isShown)
  return moduleFeeTree(root, currencyCode, {
    shows: (module, parent) => !isFromContentsPage || (isNew(module) && isOnTheWay(module, parent)),
    keepsRegions: isFromContentsPage,
    inOneCurrency: true,
  })
}

/** The checks before something is published, and the way to the page that does it. */
export function useContentPublishing(course: CourseRecord, shown: Item, isFromContentsPage: boolean) {
  const moves = useMoves()
  const ask = useAsk()
  const [tooShort, setTooShort] = useState<AssessmentPlaceRecord>()
  const alert = (text: string) =>
    void ask({ title: 'Alert', text, icon: 'warning', tone: 'warning', yes: 'OK' })

  function publish() {
    const root = course.learningPath!
    // From the contents page only the shown part is checked, so a gap elsewhere in the course
    // doesn't stop it.
    const node = isFromContentsPage ? shown : root
    const word = getLanguage().course_small
    const missing = missingVideo(node)
    if (missing)
      return alert(
        `Please add ${missing === 'file' ? 'video to every video item in your' : 'at least one video to every'} learning path or module before publishing the ${word}.`,
      )
    if (lacksQuestions(node))
      return alert(
        `Please add at least one question to every assessment in your learning path or module before publishing the ${isFromContentsPage ? 'changes' : word}.`,
      )
    // Holds the first assessment only; the next one turns up when `publish` runs again.
    const short = firstTooShort(node)
    if (short) return setTooShort(short)
    const place = { courseId: course.id, isFromContentsPage, learningPath: shown }
    if (needsFees(course, shown, isFromContentsPage, sameId(shown.id, root.id)))
      moves.goTo('AddModuleWisePaymentPlan', {
        ...place,
        learningPathMap: feeTree(root, shown, isFromContentsPage),
        courseName: course.name ?? '',
        showCurrencyPicker: !isFromContentsPage,
        isUpdatingOnlyFees: false,
      })
    else moves.goTo('PreviewLearningPathContents', { ...place, isFromModulePaymentScreen: false })
  }
  return { publish, tooShort, close: () => setTooShort(undefined) }
}
