/*
 * Checks when sendOnce takes news from the chat as proof that a file was sent although its answer
 * was lost. Each upload here first tells the chat of a message and then returns or throws, so the
 * news is there before the failure. The clock is fake, and message numbers counted as sent stay
 * known from one test to the next, so new cases need new numbers.
 */
import { networkFailed } from '@/core/services/failure'
import { tellChat } from '@/core/hubs/chatMessages'
import { setAuth } from '@/core/user/session'
import type { ChatMessageRecord } from '@/records/chat'
import type { MessageForm } from './formOf'
import { sendOnce } from './sendOnce'

const chat = { kind: 'classroom', id: 5 } as const
const photo = (messageID: number, description = ''): ChatMessageRecord => ({
  messageID,
  messageType: 0,
  contentType: 'image/png',
  body: { description },
  author: { id: 1 },
})
const lost = { message: networkFailed }

/** Sends a photo, or another file; meanwhile the chat hears of a message. Resolves with the message it has become, or the failure. */
async function send(told: ChatMessageRecord, failure?: object, form: MessageForm = 'photo') {
  const sent = sendOnce(chat, { form, caption: '' }, async () => {
    tellChat(chat, told)
    if (failure) throw failure
    return told
  }).catch((error: unknown) => error)
  // Longer than the 1500 ms that sendOnce waits for late news, so a send that hears nothing has
  // failed by now.
  await jest.advanceTimersByTimeAsync(2000)
  return sent
}

beforeAll(() => {
  jest.useFakeTimers()
  setAuth({ id: 1 })
})
afterAll(() => jest.useRealTimers())

test('while two files are on their way that look alike, news of one is none of the other', async () => {
  let breakOff = () => {}
  const first = sendOnce(
    chat,
    { form: 'photo', caption: '' },
    () => new Promise<ChatMessageRecord>((_, refuse) => (breakOff = () => refuse(lost))),
  ).catch((error: unknown) => error)
  // The second photo looks like the first, which is still under way, so neither counts as alone
  // and the first ignores news of message 11.
  expect(await send(photo(11))).toEqual(photo(11))
  tellChat(chat, photo(11))
  breakOff()
  await jest.advanceTimersByTimeAsync(2000)
  expect(await first).toBe(lost)
})

test('a file whose reply gets lost was sent when the chat has heard of it, once for each file', async () => {
  expect(await send(photo(1))).toEqual(photo(1))
  expect(await send(photo(2), lost)).toEqual(photo(2))
  // Late news of an earlier photo, and another caption, are no news of this one.
  expect(await send(photo(2), lost)).toBe(lost)
  expect(await send(photo(3, 'Lake'), lost)).toBe(lost)
  // Without a document in its body this message has the form 'voice', while the file is sent as
  // 'audio'; lookOf treats the two as equal.
  const voice = { ...photo(5), contentType: 'audio/mpeg' }
  expect(await send(voice, lost, 'audio')).toBe(voice)
  // A refusal is passed on at once, even though the chat was told of photo 4.
  const refused = { status: 400, message: 'Too large' }
  expect(await send(photo(4), refused)).toBe(refused)
})
