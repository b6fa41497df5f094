import { sameId } from '@/core/common/ids'
import { textOf } from '@/ui/form/useForm'
import { theirs, type Together } from '@/ui/form/useRecordForm'
import { blankFees, costs, storedFees, usesCategories, type CourseFees, type FeeRow } from './courseFees'

/** The tuition fee with its discount, and how it is paid. */
const tuition = {
  typed: costs.typed.filter((field) => field !== 'hasCategories' && field !== 'categories'),
  derived: ['prices', 'discountPrices'],
} satisfies Together<CourseFees>
const category = {
  typed: ['category', 'fee', 'paymentType', 'months'],
  derived: ['prices', 'storedFee'],
} satisfies Together<FeeRow>

const differ = <V>(fields: readonly (keyof V)[], a: V, b: V) =>
  fields.some((field) => textOf(a[field]) !== textOf(b[field]))
const tuitionOf = (values: CourseFees) =>
  Object.fromEntries(
    [...tuition.typed, ...tuition.derived].map((field) => [field, values[field]]),
  ) as Partial<CourseFees>

type Rows = readonly FeeRow[]
const rowsOf = (values: CourseFees): Rows => (usesCategories(values) ? values.categories : [])
const find = (rows: Rows, { id }: FeeRow) => rows.find((row) => sameId(row.id, id))

/** Rows keep their keys and their order: somebody may be typing in one. */
function mergedRows(base: Rows, next: Rows, mine: Rows, sent: Rows): Rows {
  const added = next.filter((row) => !find(base, row) && !find(mine, row))
  const kept = mine.flatMap((row) => {
    if (row.id === '') {
      // It may have been stored though the answer was lost.
      const known = [row, ...sent.filter(({ key }) => key === row.key)]
      const at = added.findIndex((one) => known.some((own) => !differ(category.typed, own, one)))
      return at < 0 ? row : { ...row, id: added.splice(at, 1)[0]!.id }
    }
    const before = find(base, row) ?? row
    const now = find(next, row)
    if (now) return { ...row, ...theirs(before, now, row, [category]), key: row.key }
    return differ(category.typed, before, row) ? { ...row, id: '' } : []
  })
  const end = kept.findLastIndex(({ id }) => id !== '') + 1
  return [...kept.slice(0, end), ...added, ...kept.slice(end)]
}

/**
 * What a form takes over of a colleague's fees: each category by itself, and nothing where the currency has changed.
 * `sent` are the categories of the last try to save.
 */
export function mergedFees(
  before: CourseFees,
  next: CourseFees,
  mine: CourseFees,
  sent: Rows = [],
): Partial<CourseFees> {
  if (!mine.stored || !next.stored) return {}
  // Not `before`: what wasn't merged then is no base for the categories.
  const base = storedFees(mine.stored)
  if ([base, mine].some(({ currency }) => currency !== next.currency)) return {}
  const { fee, feeDiscount, otherFeeCategories } = mine.stored
  const isOwn = differ(tuition.typed, before, mine)
  const changes: Partial<CourseFees> = {
    ...theirs(tuitionOf(before), tuitionOf(next), tuitionOf(mine), [tuition]),
    // An amount that was stored with a fraction stays good.
    stored: isOwn ? { ...next.stored, fee, feeDiscount } : next.stored,
  }
  if (JSON.stringify(otherFeeCategories) === JSON.stringify(next.stored.otherFeeCategories)) return changes
  const merged = mergedRows(base.categories, rowsOf(next), rowsOf(mine), sent)
  const place = ({ id }: FeeRow) => next.categories.findIndex((row) => sameId(row.id, id))
  // Another order alone is nothing unsaved.
  const isTyped = differ(costs.typed, before, mine)
  const rows = isTyped ? merged : [...merged].sort((a, b) => place(a) - place(b))
  return { ...changes, hasCategories: rows.length > 0, categories: rows.length ? rows : blankFees() }
}
