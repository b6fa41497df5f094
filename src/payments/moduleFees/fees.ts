import { FeeDiscountTypes } from '@/core/common/enums'
import { sameId } from '@/core/common/ids'
import { discountOf, excessOf } from '@/core/common/discount'
import type { Id } from '@/records/common'
import type { OtherRegions } from '@/records/fee'
import type { ModuleFeeNodeRecord } from '@/records/learningPath'
import { patterns } from '@/ui/form/patterns'

type Node = ModuleFeeNodeRecord
type Amount = number | string | undefined

/** What a field shows: the services write 0 for what isn't there. */
export const amountText = (amount: Amount): string => String(amount || '')

// A stored amount stands as it is: in another currency it may have decimals.
const isWrong = (amount: Amount) =>
  typeof amount === 'string' && amount !== '' && !patterns.count.test(amount)

const noDiscount = { type: FeeDiscountTypes.PERCENTAGE as number, discount: 0 }

export const noAmount = 'Enter a valid amount'

export const feeMessage = ({ price }: Node) => (isWrong(price) ? noAmount : undefined)

export const priceOf = ({ price }: Node) => (isWrong(price) ? 0 : Number(price || 0))

/** Judged against the price as it now is, whichever of the two was typed last. */
export function discountMessage(module: Node): string | undefined {
  const { type, discount } = module.feeDiscount ?? noDiscount
  const price = priceOf(module)
  if (isWrong(discount)) return noAmount
  if (type === FeeDiscountTypes.PERCENTAGE)
    return Number(discount) > 100 ? 'You cannot add a discount of more than 100%' : undefined
  return price && Number(discount) > price ? `You cannot add a discount of more than ${price}` : undefined
}

/** The same in the other currencies. */
export const excessMessage = ({ feeDiscount, priceOtherRegion }: Node) =>
  feeDiscount?.type === FeeDiscountTypes.AMOUNT
    ? excessOf(feeDiscount.discountOtherRegion, priceOtherRegion)
    : undefined

/** What a module is cheaper by. */
export function savingOf(module: Node): number {
  const { type, discount } = module.feeDiscount ?? noDiscount
  const price = priceOf(module)
  return !price || discountMessage(module) ? 0 : discountOf(price, { type, discount: Number(discount) })
}

// Amounts in other currencies belong to the amount that they were reckoned from.

export const withPrice = (module: Node, price: string): Node => ({
  ...module,
  price,
  priceOtherRegion: null,
  ...(isWrong(price) && { showFeeDiscount: false, feeDiscount: noDiscount }),
})

export const withDiscount = (module: Node, discount: string, type: number): Node => ({
  ...module,
  feeDiscount: { type, discount },
})

export const discountToggled = (module: Node): Node => ({
  ...module,
  showFeeDiscount: !module.showFeeDiscount,
  feeDiscount: noDiscount,
})

export const inCurrency = (tree: Node, currency: string): Node => ({
  ...tree,
  currency,
  lPids: tree.lPids.map((module) => {
    const changed = inCurrency(module, currency)
    if (module.currency === currency) return changed
    const { type, discount } = module.feeDiscount ?? noDiscount
    return { ...changed, priceOtherRegion: null, feeDiscount: { type, discount } }
  }),
})

export const withModule = (node: Node, id: Id, change: (module: Node) => Node): Node => ({
  ...node,
  lPids: node.lPids.map((module) =>
    sameId(module.id, id) ? change(module) : withModule(module, id, change),
  ),
})

/** The modules that are sold: those that hold others cost what those cost. */
export const pricedIn = ({ lPids }: Node): Node[] =>
  lPids.flatMap((module) => (module.lPids.length ? pricedIn(module) : module))

export function totalsOf(tree: Node): { price: number; saving: number } {
  const modules = pricedIn(tree)
  const sum = (amount: (module: Node) => number) => modules.reduce((all, module) => all + amount(module), 0)
  return { price: sum(priceOf), saving: sum(savingOf) }
}

/** What still keeps the fees from being saved, and the first module that lacks it. */
export function lackOf(tree: Node): { text: string; module: Node } | undefined {
  const modules = pricedIn(tree)
  const lacksDiscount = (module: Node) =>
    module.showFeeDiscount &&
    (!Number(module.feeDiscount?.discount) || discountMessage(module) || excessMessage(module))
  const unpriced = modules.find((module) => !priceOf(module))
  if (unpriced)
    return {
      text: 'Please add a valid amount of fees for all the modules in your learning path.',
      module: unpriced,
    }
  const undiscounted = modules.find(lacksDiscount)
  return (
    undiscounted && {
      text: 'Please add a valid discount amount for all the modules that have been selected for adding a discount.',
      module: undiscounted,
    }
  )
}

const feeText = ({ currency, price, feeDiscount }: Node) =>
  JSON.stringify([currency, amountText(price), feeDiscount?.type, amountText(feeDiscount?.discount)])

const pricesText = ({ priceOtherRegion, feeDiscount }: Node) =>
  JSON.stringify([priceOtherRegion ?? {}, feeDiscount?.discountOtherRegion ?? {}])

/** Prices in other currencies arrive by themselves where none are stored. */
const isTyped = (stored: OtherRegions | null | undefined, mine: OtherRegions | null | undefined) =>
  !!stored && Object.keys(stored).length > 0 && JSON.stringify(mine) !== JSON.stringify(stored)

const feesText = (node: Node): string => feeText(node) + node.lPids.map(feesText).join()

/** Whether a tree has a module, however deep. */
export const holds = ({ lPids }: Node, id: Id): boolean =>
  lPids.some((module) => sameId(module.id, id) || holds(module, id))

/** The tree as others have changed it since `before`, with what the user has changed in it. */
export function followed(before: Node, next: Node, mine: Node): Node {
  // Amounts in two currencies don't mix.
  if (next.currency !== mine.currency) return feesText(mine) === feesText(before) ? next : mine
  const differ = (text: (node: Node) => string, one: Node) => text(one) !== text(before)
  const isRepriced = isTyped(before.priceOtherRegion, mine.priceOtherRegion)
  const isReduced = isTyped(before.feeDiscount?.discountOtherRegion, mine.feeDiscount?.discountOtherRegion)
  const isMine = differ(feeText, mine) || (!differ(feeText, next) && (isRepriced || isReduced))
  const isKept = isMine || !(differ(feeText, next) || differ(pricesText, next))
  const lPids = next.lPids.map((module) => {
    const isThis = ({ id }: Node) => sameId(id, module.id)
    const own = mine.lPids.find(isThis)
    return own ? followed(before.lPids.find(isThis) ?? own, module, own) : module
  })
  const staysPriced = isRepriced && amountText(next.price) === amountText(before.price)
  const { priceOtherRegion } = mine
  return { ...(isKept ? mine : next), ...(staysPriced && { priceOtherRegion }), lPids }
}
