/*
 * Lets the modules of a course be ticked and hands the choice on. The course is turned into a tree
 * with its offered modules ticked, which Choice then holds as its state. A press replaces that
 * tree, and the rows and the price are drawn from it. Continue passes on a pruned copy.
 */
import { useState, type ReactNode } from 'react'
import { ScrollView, StyleSheet, View } from 'react-native'
import { showFailure } from '@/core/common/toast'
import type { Id } from '@/records/common'
import type { CourseRecord } from '@/records/course'
import type { LearningPathItemRecord, ModuleFeeTreeRecord } from '@/records/learningPath'
import { Button } from '@/ui/Button'
import { colors, space } from '@/ui/design'
import { useFoot } from '@/ui/navigation/foot'
import { ModuleItem } from './ModuleItem'
import { PriceBar } from './PriceBar'
import { allModules, moduleOrder, pruned, toggled, totalPrice } from './selection'

interface Props {
  course: CourseRecord
  /** Leaves out what can't be bought. */
  offered?: Parameters<typeof allModules>[1]
  showSaveAmountText?: boolean
  /** The price names its currency by the code. */
  byCode?: boolean
  busy?: boolean
  disabled?: boolean
  /** Stands above the price. */
  note?: ReactNode
  /**
   * Gets the ticked modules only, and is not called while the total is 0.
   */
  onContinue(modules: ModuleFeeTreeRecord): void
}

/** The modules of a course to choose from, and what they cost. */
export function ModuleChoice({ offered, ...props }: Props) {
  const path = props.course.learningPath ?? { id: props.course.id }
  // Built anew on each render, but compared by content through the key below. The user's choice
  // thus survives a render with equal data, and starts over with everything ticked when a module
  // or a price differs.
  const all = allModules(path, offered)
  // What has been bought meanwhile can't be chosen any more.
  return <Choice key={JSON.stringify(all)} {...props} path={path} all={all} />
}

interface ChoiceProps extends Omit<Props, 'offered'> {
  path: LearningPathItemRecord
  all: ModuleFeeTreeRecord
}

function Choice({ course, path, all, showSaveAmountText, byCode, note, ...props }: ChoiceProps) {
  const { busy, disabled, onContinue } = props
  // Reads all on the first render only; later values get in because the changed key mounts a new
  // Choice.
  const [tree, setTree] = useState(all)
  // The order comes from the whole path, not from the offered tree. In the order A, A1, A2, B,
  // unticking A2 unticks B as well, and ticking B brings A2 back.
  const choose = ({ id, value }: { id: Id; value: boolean }) =>
    setTree((held) => toggled(held, moduleOrder(path), id, value))
  // Pruning waits until here, so that unticked modules stay in the state and can be ticked again.
  const proceed = () =>
    totalPrice(tree) === 0 ? showFailure('Please select atleast one module') : onContinue(pruned(tree))
  return (
    <>
      <ScrollView style={styles.list} contentContainerStyle={styles.rows}>
        {tree.lPids.map((module) => (
          <ModuleItem
            key={module.id}
            module={module}
            showSaveAmountText={showSaveAmountText}
            onPriceUpdated={choose}
          />
        ))}
      </ScrollView>
      <View style={styles.foot} onLayout={useFoot(true)}>
        {note}
        <View style={styles.bar}>
          <PriceBar tree={tree} currency={course.currency} byCode={byCode} />
          <Button title="Continue" style={styles.button} busy={busy} disabled={disabled} onPress={proceed} />
        </View>
      </View>
    </>
  )
}

const styles = StyleSheet.create({
  list: { flex: 1, backgroundColor: colors.ground },
  rows: { gap: space.m, padding: space.l },
  foot: {
    gap: space.m,
    padding: space.l,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: colors.line,
    backgroundColor: colors.surface,
  },
  bar: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: space.m },
  /** It has a line of its own when both don't fit into one. */
  button: { flexGrow: 1 },
})
