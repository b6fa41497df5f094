import { modulesOf } from '@/learningPath/modules'
import { discountOf } from '@/core/common/discount'
import { sameId } from '@/core/common/ids'
import type { Id } from '@/records/common'
import type { LearningPathItemRecord, ModuleFeeTreeRecord } from '@/records/learningPath'

type Item = LearningPathItemRecord
type Node = ModuleFeeTreeRecord

/** Every module of a course, each before its own: they are bought in this order. */
export const moduleOrder = (item: Item): Id[] =>
  modulesOf(item).flatMap((module) => [module.id, ...moduleOrder(module)])

/** Whether something below a module is still to be bought. */
export const isSubModuleNotPaid = (item: Item): boolean =>
  modulesOf(item).some((module) => !module.paid || isSubModuleNotPaid(module))

export const paidModules = (item: Item): Id[] =>
  modulesOf(item).flatMap((module) => [...(module.paid ? [module.id] : []), ...paidModules(module)])

export const canBeBought = (item: Item) => !item.paid || isSubModuleNotPaid(item)

const node = ({ id, name, currency, price, feeDiscount }: Item) => ({
  id,
  name,
  currency,
  price,
  feeDiscount,
})

const below = (item: Item, offered: (module: Item) => boolean): Node[] =>
  modulesOf(item)
    .filter(offered)
    .map((module) => {
      const contents = module.contents ?? []
      const freeContents = contents.filter(({ free }) => free).length
      return {
        ...node(module),
        lPids: below(module, offered),
        contents: { total: contents.length, freeContents, paidContents: contents.length - freeContents },
        checked: true,
      }
    })

/** The modules that are for sale, all of them chosen. */
export const allModules = (path: Item, offered: (module: Item) => boolean = () => true): Node => ({
  ...node(path),
  lPids: below(path, offered),
  contents: path.contents?.length ?? 0,
  checked: true,
})

/** A module comes with all before it, and takes all after it along when it goes. */
export function toggled(tree: Node, order: readonly Id[], id: Id, checked: boolean): Node {
  const at = order.findIndex((one) => sameId(one, id))
  if (at < 0) return tree
  const changed = new Set((checked ? order.slice(0, at + 1) : order.slice(at)).map(String))
  const change = (one: Node): Node => ({
    ...one,
    checked: changed.has(String(one.id)) ? checked : one.checked,
    lPids: one.lPids.map(change),
  })
  return { ...tree, lPids: tree.lPids.map(change) }
}

export const priceOf = ({ price }: Pick<Node, 'price'>) => Number(price ?? 0)

const sum = (nodes: readonly Node[], amount: (one: Node) => number) =>
  nodes.reduce((all, one) => all + amount(one), 0)
const ifChosen = (one: Node, amount: number) => (one.checked ? amount : 0)

/** Modules that hold others cost what those cost, however deep they lie. */
const costOf = (one: Node): number =>
  one.lPids.length ? sum(one.lPids, costOf) : ifChosen(one, priceOf(one))
export const totalPrice = (tree: Node): number => priceOf(tree) + sum(tree.lPids, costOf)

export const totalDiscount = (tree: Node): number =>
  sum(tree.lPids, (one) =>
    one.lPids.length ? totalDiscount(one) : ifChosen(one, discountOf(priceOf(one), one.feeDiscount)),
  )

/** What a choice buys, without the modules that only hold others; the root alone stands for the whole course. */
export const boughtBy = (tree?: Node): Id[] =>
  !tree ? [] : tree.lPids.length ? tree.lPids.flatMap(boughtBy) : [tree.id]

/** A choice without some of what it buys. */
export const without = (tree: Node, ids: readonly Id[]): Node => ({
  ...tree,
  lPids: tree.lPids
    .filter((one) => !boughtBy(one).every((id) => ids.includes(id)))
    .map((one) => without(one, ids)),
})

/** Only what was chosen; a module whose own modules were all left out goes, too. */
export const pruned = (tree: Node): Node => ({
  ...tree,
  lPids: tree.lPids.flatMap((one) => {
    if (!one.checked) return []
    const kept = pruned(one)
    return one.lPids.length && !kept.lPids.length ? [] : [kept]
  }),
})
