/*
 * Gives newReceipt two fakes per row: a written receipt is taken, an empty one is fetched anew,
 * and two failures give undefined instead of a rejection.
 */
import { newReceipt } from './newReceipt'

const fails = () => Promise.reject(new Error())

test.each([
  ['on the phone', async () => 'written', fails, 'written'],
  ['not written yet', async () => '', async () => 'fetched', 'fetched'],
  ['not to be had', fails, fails, undefined],
])(
  'after a purchase its receipt is %s',
  async (_where, getReceiptDataIOS, requestReceiptRefreshIOS, receipt) =>
    expect(await newReceipt({ getReceiptDataIOS, requestReceiptRefreshIOS })).toBe(receipt),
)
