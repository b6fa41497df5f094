import type { CourseRecord } from '@/records/course'
import type { FeeCalculationRecord } from '@/records/fee'
import type { ModuleFeeTreeRecord } from '@/records/learningPath'

export interface Order {
  course: CourseRecord
  fee: FeeCalculationRecord
  couponCode: string
  /** What is bought of a recorded course. */
  modules?: ModuleFeeTreeRecord
  /** What an order names besides, when it isn't a first purchase. */
  more?: { currency?: string; amount?: number }
}

/** Where a way of paying notes what it is about to ask for: the app may be closed over it. */
export interface Notes<Proof> {
  /** What an earlier try has left, for the same course and price. */
  former?: Proof
  keep(asked: Proof): Promise<void>
  /** Goes before the payer is asked for money, or let in: rejects whoever has closed the payment meanwhile. */
  begin(): void
}

/** One way in which money is taken. `Proof` is all that the services need to count it, also in a later run of the app. */
export interface Gateway<Proof = any> {
  /** Takes the money. Rejects when the payer gives up, or nothing could be taken. */
  take(order: Order, notes: Notes<Proof>): Promise<Proof>
  /** What has become of a noted payment; undefined while nobody has paid it. */
  find?(asked: Proof): Promise<Proof | undefined>
  /** Nothing is taken, so a refusal leaves nothing to look for in the payment history. */
  isFree?: boolean
  /** Tells the services; resolves with whether they count it as paid. */
  confirm(proof: Proof, course: CourseRecord['id']): Promise<boolean>
  /** What is left to do once it counts, also when the answer that said so was lost. */
  finish?(proof: Proof): void
}
