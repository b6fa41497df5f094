/*
 * Lets the fees of a course's modules be edited as one tree and sends them to the course. The tree
 * starts from the route, takes in edits from the module items, and is merged with newer fees
 * whenever the kept course record changes. "Continue" checks that no fee is lacking; saving then
 * reads the course again, merges once more and repeats the check before it sends. Afterwards the
 * page closes, or leads on to the preview of the contents. `seen` holds the fees that each merge
 * compares with, so it must move on together with the tree.
 */
import { pricesSettled, useConversionDue } from '@/ui/money/conversions'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { getDraftedCourseByIdApi } from '@/api/courseDrafts'
import { getSupportedCurrenciesApi } from '@/api/coursePurchase'
import { getCourseById } from '@/api/courses'
import { addLearningPathModuleFeeApi } from '@/api/learningPaths'
import { changeRecord, readRecord, useRecord } from '@/core/kept/cache'
import { inTime } from '@/core/services/covered'
import { failureText, unsent } from '@/core/services/failure'
import { money } from '@/core/common/money'
import { moduleFeeTree } from '@/learningPath/modules'
import { auth, currencyCode } from '@/core/user/session'
import { hideKeyboard } from '@/platform/keyboard'
import type { Id } from '@/records/common'
import type { LearningPathItemRecord, ModuleFeeNodeRecord } from '@/records/learningPath'
import { useAsk } from '@/ui/ask'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { useLoad } from '@/ui/data/useLoad'
import { colors, space, text } from '@/ui/design'
import { Field } from '@/ui/Field'
import { showFirstMessage } from '@/ui/firstMessage'
import type { ScreenProps } from '@/ui/navigation/routes'
import { useMoves } from '@/ui/navigation/useMoves'
import { useUnsavedWork } from '@/ui/navigation/useUnsavedWork'
import { Notice } from '@/ui/Notice'
import { RNPicker, RNPickerItem } from '@/ui/RNPicker'
import { Screen } from '@/ui/Screen'
import { followed, holds, inCurrency, lackOf, pricedIn, totalsOf, withModule } from './fees'
import { ModuleFeeItem } from './ModuleFeeItem'

type Page = ScreenProps<'AddModuleWisePaymentPlan'>
type Node = ModuleFeeNodeRecord

/** The fees of a course that is sold module by module. New modules get theirs before they are published. */
export function AddModuleWisePaymentPlan({ route }: Page) {
  const moves = useMoves()
  const { learningPathMap, courseName, courseId, isFromContentsPage, learningPath, isUpdatingOnlyFees } =
    route.params
  const ask = useAsk()
  const [tree, setTree] = useState<Node>(learningPathMap)
  /** The fees as the course has them by now. On the way to publishing, only some of its modules are shown. */
  const treeOf = (path: LearningPathItemRecord): Node =>
    moduleFeeTree(
      path,
      currencyCode,
      isUpdatingOnlyFees
        ? undefined
        : { shows: ({ id }) => holds(learningPathMap, id), keepsRegions: true, inOneCurrency: true },
    )
  // The page has begun with newer fees than those that are held at first.
  const newest = useRecord('course', courseId)?.learningPath
  // The last state of the course that the tree has taken in. Comparing with it tells what changed
  // in the course from what was changed on this page.
  const seen = useRef({ path: newest, tree: learningPathMap as Node })
  const follow = useEffectEvent(() => {
    const before = seen.current
    // Compares the object itself, so the same path doesn't lead to a second merge, and a course
    // without a path changes nothing.
    if (!newest || newest === before.path) return
    const next = treeOf(newest)
    // Moves on with the merge. If the old state stayed here, the next merge would take the same
    // changes for new ones.
    seen.current = { path: newest, tree: next }
    setTree((mine) => followed(before.tree, next, mine))
  })
  useEffect(() => follow(), [newest])
  const [isAsked, setIsAsked] = useState(false)
  const [lacking, setLacking] = useState<Id>()
  // Amounts in other currencies arrive by themselves, so leaving doesn't ask.
  useUnsavedWork(tree !== learningPathMap, { asks: false })
  // A course without a currency gets the picker even when the route doesn't ask for it, since
  // nothing can be saved before one is chosen.
  const choosesCurrency = route.params.showCurrencyPicker || !learningPathMap.currency
  const load = useLoad(['currencies', auth.id], getSupportedCurrenciesApi, { when: choosesCurrency })
  // Stays empty when the currencies aren't loaded or asked for. The module items are then told to
  // show no price for other regions, as that takes more than one currency.
  const currencies = load.data ?? []
  useConversionDue(load.loading && pricedIn(tree).some((module) => !module.priceOtherRegion))
  // Works on the tree held at that moment and not on the rendered one, so edits that come in quick
  // succession don't undo each other.
  const change = (id: Id, edit: (module: Node) => Node) => setTree((held) => withModule(held, id, edit))

  /** Whether all fees are there; otherwise it says which one isn't. */
  function isComplete(fees: Node) {
    const lack = lackOf(fees)
    // Also clears the mark of an earlier check when nothing is lacking any more.
    setLacking(lack?.module.id)
    if (!lack) return true
    void ask({ title: 'Alert', text: lack.text, icon: 'warning-outline', tone: 'warning', yes: 'OK' }).then(
      showFirstMessage,
    )
    return false
  }
  async function save() {
    // Taken before the course is read. The merge below needs the state that belongs to `tree`, and
    // `follow` may replace it while the answer is on its way.
    const before = seen.current.tree
    // A course opened from its contents page is read as a course, any other one as a draft.
    const read = isFromContentsPage ? getCourseById : getDraftedCourseByIdApi
    const { learningPath: path } = await inTime(readRecord('course', courseId, read))
    const fees = path ? followed(before, treeOf(path), tree) : tree
    // The merge may bring in a module that has no fee yet, although the check in `proceed` has
    // passed. Nothing is sent then; `isComplete` has already told the user which fee is lacking.
    if (!isComplete(fees)) throw unsent
    return addLearningPathModuleFeeApi(courseId, fees, isFromContentsPage)
  }
  const saving = useAction(save, {
    after: pricesSettled,
    // An answer without an ID counts as a failure, which is why `saved` can rely on a course.
    good: (course) => !!course?.id,
    said: 'Module fees updated!',
    failed: failureText,
    cover: true,
    // When only fees are updated, the kept record is left alone; otherwise the answer takes its
    // place.
    saved: (course) => isUpdatingOnlyFees || changeRecord('course', courseId, () => course!),
    done() {
      if (isUpdatingOnlyFees) return moves.close()
      moves.goTo('PreviewLearningPathContents', {
        courseId,
        isFromContentsPage,
        learningPath,
        isFromModulePaymentScreen: true,
      })
    },
  })
  function proceed() {
    hideKeyboard()
    // From now on a lacking currency is marked at its field; before the first press the field
    // stays quiet.
    setIsAsked(true)
    if (!tree.currency) return showFirstMessage()
    // Checks what is on the page before anything starts, so an incomplete form costs no request.
    if (isComplete(tree)) saving.start()
  }
  return (
    <Screen
      scroll
      title={courseName}
      ground={colors.ground}
      footer={
        <View style={styles.bar}>
          <Totals tree={tree} />
          <Button title="Continue" busy={saving.busy} disabled={!tree.lPids.length} onPress={proceed} />
        </View>
      }
    >
      <View>
        <Text style={text.heading}>{isUpdatingOnlyFees ? 'Edit' : 'Add'} Module Wise Fee</Text>
        {isFromContentsPage && !isUpdatingOnlyFees && (
          <Text style={text.small}>Add fee for newly created modules</Text>
        )}
      </View>
      {choosesCurrency && (
        <Field label="Choose Currency" message={isAsked && !tree.currency ? 'Currency required' : undefined}>
          <RNPicker
            title="Currency"
            value={tree.currency}
            selectedItemLabel={tree.currency}
            loading={load.loading}
            enabled={load.loading || currencies.length > 0}
            onValueChange={(code) => setTree((held) => inCurrency(held, code))}
          >
            {currencies.map((code) => (
              <RNPickerItem key={code} label={code} value={code} />
            ))}
          </RNPicker>
        </Field>
      )}
      {tree.lPids.map((module) => (
        <ModuleFeeItem
          key={module.id}
          module={module}
          lacking={lacking}
          showPriceInOtherRegion={currencies.length > 1}
          onChange={change}
        />
      ))}
      {!tree.lPids.length && <Notice icon="folder-open-outline" text="No Contents Available" />}
    </Screen>
  )
}

function Totals({ tree }: { tree: Node }) {
  // The total is the price less the saving. With a price of 100 and a saving of 20, the page shows
  // 100 struck through and then 80; without a saving it shows just 100.
  const { price, saving } = totalsOf(tree)
  return (
    <View style={styles.totals}>
      {saving > 0 && <Text style={styles.former}>{money(price, tree.currency, 'short')}</Text>}
      <Text style={styles.total}>{money(price - saving, tree.currency, 'short')}</Text>
    </View>
  )
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: space.l },
  totals: {
    flexShrink: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'baseline',
    columnGap: space.s,
  },
  former: { ...text.small, textDecorationLine: 'line-through' },
  total: { ...text.heading, fontWeight: 'bold', color: colors.accent },
})
