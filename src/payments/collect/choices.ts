import { addDays } from 'date-fns/addDays'
import { serverTime } from '@/core/common/times'
import type { Id } from '@/records/common'
import type { FeeCalculationRecord } from '@/records/fee'
import { patterns } from '@/ui/form/patterns'

type DuePart = Pick<
  NonNullable<FeeCalculationRecord['feeCategories']>,
  'feeFrom' | 'feeTo' | 'balanceFeeInfo'
>

/** How much of one fee is taken now. */
export interface Choice {
  partial: boolean
  /** As typed. */
  amount: string
  /** "yyyy-MM-dd": when the rest is due. */
  due: string
  /** The rest is given up. */
  writeOff: boolean
}
/** The rest is due within the time that the fee pays for, and before the student's plan has ended. */
export function dueBounds(
  { feeFrom, feeTo, balanceFeeInfo: left }: DuePart,
  planEnd: string | null | undefined,
): { earliest?: Date; latest?: Date } {
  const earliest = serverTime(feeFrom ?? left?.from)
  const end = serverTime(feeTo ?? left?.to)
  const latest = end && feeTo && feeTo === planEnd ? addDays(end, -1) : end
  // A fee for a single day leaves no day between: then any will do.
  return earliest && latest && earliest > latest ? {} : { earliest, latest }
}

export const whole: Choice = { partial: false, amount: '', due: '', writeOff: false }

/** By category; the course's own fee stands under "main". */
export type Choices = Readonly<Record<string, Choice | undefined>>
export const main = 'main'
export const choiceOf = (choices: Choices, id: Id): Choice => choices[String(id)] ?? whole

// "12." is on its way to "12.50".
const isAmount = (text: string) => patterns.money.test(text.replace(/\.$/, ''))

/** Said only once the fee is to be recorded. */
export const noDay = 'Select due date'

function messageOf({ partial, amount, due }: Choice, total: number, isMain: boolean): string | undefined {
  if (!partial) return undefined
  if (!isAmount(amount)) return isMain ? 'Enter a valid amount' : 'Enter a valid fee'
  if (Number(amount) > total) return isMain ? 'Fee must be less than total amount' : 'Enter a valid fee'
  return due ? undefined : noDay
}

/** The first choice that can't be taken, and why. */
export function wrongChoice(choices: Choices, { feeCategories = {} }: FeeCalculationRecord) {
  const fees = [{ id: main as Id, total: feeCategories.total }, ...(feeCategories.otherFeeCategories ?? [])]
  for (const { id, total = 0 } of fees) {
    const message = messageOf(choiceOf(choices, id), total, id === main)
    if (message) return { id, message }
  }
  return undefined
}

/** The choices as the services take them. */
export function choicesBody(choices: Choices, { feeCategories = {} }: FeeCalculationRecord) {
  const part = (id: Id, total?: number) => {
    const { partial, amount, due, writeOff } = choiceOf(choices, id)
    return {
      collectRemainingOn: partial ? due : null,
      feeCollected: partial ? amount : total,
      partialCollection: partial,
      writeOff,
    }
  }
  return {
    ...part(main, feeCategories.total),
    otherFeeCategories: (feeCategories.otherFeeCategories ?? []).map(({ id, total }) => ({
      id,
      ...part(id, total),
    })),
  }
}
