import {
  ClassroomPackage,
  ClassroomPaymentType,
  FeeDiscountTypes,
  LearningPathType,
} from '@/core/common/enums'
import type { CourseRecord } from '@/records/course'
import type { LearningPathItemRecord, ModuleFeeTreeRecord } from '@/records/learningPath'

type Item = LearningPathItemRecord

export const isModule = ({ type }: Item) => type === LearningPathType.LEARNING_PATH
export const isVideo = ({ type }: Item) =>
  type === LearningPathType.VIDEO || type === LearningPathType.YOUTUBE_VIDEO
export const modulesOf = ({ contents = [] }: Item) => contents.filter(isModule)
/** Sold module by module; what is free isn't sold at all, whatever its form has stored. */
export const isModuleWise = ({
  paymentType,
  paymentPlan,
}: Pick<CourseRecord, 'paymentType' | 'paymentPlan'>) =>
  paymentType === ClassroomPaymentType.MODULE_WISE && paymentPlan !== ClassroomPackage.FREE
export const isPublished = ({ unPublished }: Item) => !unPublished

const videosIn = ({ contents = [] }: Item): Item[] =>
  contents.flatMap((item) => (isVideo(item) ? [item] : isModule(item) ? videosIn(item) : []))

/** How many videos lie below an item, and how many seconds they last. */
export function videoTotals(root: Item | undefined) {
  const videos = root ? videosIn(root) : []
  return {
    count: videos.length,
    seconds: videos.reduce((sum, { duration }) => sum + Number(duration ?? 0), 0),
  }
}

export const tellContents = (contents: readonly Item[]) => {
  const freeContents = contents.filter(({ free }) => free).length
  return { total: contents.length, freeContents, paidContents: contents.length - freeContents }
}

interface FeeChoice {
  /** Which modules have a fee to set. */
  shows(item: Item, parent: Item): boolean
  /** With what they cost in other currencies. */
  keepsRegions: boolean
  /** All in the currency of the tree, also modules that have no price yet. */
  inOneCurrency?: boolean
}

const feesIn = (parent: Item, currency: string, choice: FeeChoice): ModuleFeeTreeRecord[] =>
  modulesOf(parent)
    .filter((item) => choice.shows(item, parent))
    .map((item) => ({
      id: item.id,
      name: item.name,
      currency: (!choice.inOneCurrency && item.currency) || currency,
      price: item.price ?? 0,
      priceOtherRegion: choice.keepsRegions ? item.priceOtherRegion : undefined,
      feeDiscount: item.feeDiscount ?? { type: FeeDiscountTypes.PERCENTAGE, discount: 0 },
      showFeeDiscount: Number(item.feeDiscount?.discount ?? 0) > 0,
      contents: tellContents(item.contents ?? []),
      lPids: feesIn(item, currency, choice),
    }))

/** The modules of a course with their prices, to be changed together: by default those that are published. */
export function moduleFeeTree(
  root: Item,
  displayCurrency = '',
  choice: FeeChoice = { shows: isPublished, keepsRegions: true },
): ModuleFeeTreeRecord {
  const { id, name, contents = [] } = root
  const otherwise = displayCurrency || 'INR'
  const currency = contents.find((item) => item.currency)?.currency || otherwise
  return {
    id,
    name,
    price: 0,
    currency,
    contents: contents.length,
    lPids: feesIn(root, choice.inOneCurrency ? currency : otherwise, choice),
  }
}
