import { networkFailed } from './failure'
import { maker, making } from './maker'

interface Note {
  id: number
  text: string
  user?: { id: number }
}

/** What becomes of a request once it is carried out; `theirs`: a colleague's was, and this one never arrived. */
type Fate = 'slow' | 'lost' | 'theirs' | number

interface Press {
  text: string
  /** What becomes of the first request for the list, and of the one that makes the note. */
  listed?: Fate
  sent?: Fate
  /** So many seconds the network is away: from before the press, or from when the note was made. */
  down?: number
  away?: number
  /** The form has been emptied before. */
  isNew?: boolean
}

/** A form for notes, and a service that has an equal one of last week. */
function open(tells = true) {
  let notes: Note[] = [{ id: 1, text: 'No classes' }]
  let back = 0
  const once = maker({ tells })
  const goAway = (seconds = 0) => (back = Math.max(back, Date.now() + seconds * 1000))
  const stay = (fate?: Fate) => {
    if (Date.now() < back || fate === 'lost' || fate === 'theirs') throw { message: networkFailed }
  }
  async function ask<T>(carryOut: () => T, fate?: Fate): Promise<T> {
    stay()
    const answer = carryOut()
    if (fate === 'slow') await new Promise((resolve) => setTimeout(resolve, 20_000))
    stay(fate)
    if (typeof fate === 'number') throw { status: fate }
    return answer
  }
  return {
    notes: () => notes.map(({ text }) => text),
    /** What is said, and after how many seconds. */
    async press({ text, listed, sent, down, away, isNew }: Press): Promise<string> {
      const start = Date.now()
      const lists = [listed]
      if (isNew) once.forget()
      goAway(down)
      const add = () => {
        const id = notes.length + 1
        notes = [{ id, text, ...(sent === 'theirs' ? { user: { id: 2 } } : {}) }, ...notes]
        goAway(away)
        return notes[0]!
      }
      const request = making(() => ask(add, sent), text)
      const said = await once(request, {
        list: () => ask(() => notes, lists.shift()),
        find: (made) => made.find((note) => note.text === text),
      }).then(
        () => 'made',
        ({ status, message }) => String(status ?? message),
      )
      return `${said}, ${Math.round((Date.now() - start) / 1000)} s`
    },
  }
}

const failed = (seconds: number) => `${networkFailed}, ${seconds} s`
const told = 'What you sent before has been saved. Press again to add this, too, 0 s'
const [holiday, lunch] = [{ text: 'No classes' }, { text: 'No lunch' }]

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

// Half a minute lies between two presses.
test.each<[string, Press[], said: string[], notes: string[], tells?: boolean]>([
  ['the answer is lost', [{ ...holiday, sent: 'lost' }], ['made, 0 s'], ['No classes']],
  ['the network comes back soon', [{ ...holiday, away: 3 }], ['made, 3 s'], ['No classes']],
  [
    'the same is pressed until the network is back',
    [{ ...holiday, away: 40 }, holiday, holiday],
    [failed(7), failed(0), 'made, 0 s'],
    ['No classes'],
  ],
  [
    'the form has changed, and its user wants both',
    [{ ...holiday, away: 20 }, lunch, lunch],
    [failed(7), told, 'made, 0 s'],
    ['No lunch', 'No classes'],
  ],
  [
    'the form was emptied',
    [
      { ...holiday, away: 20 },
      { ...lunch, isNew: true },
    ],
    [failed(7), 'made, 0 s'],
    ['No lunch', 'No classes'],
  ],
  [
    'what a form needs beside its record has changed',
    [{ ...holiday, away: 20 }, lunch],
    [failed(7), 'made, 0 s'],
    ['No lunch', 'No classes'],
    false,
  ],
  [
    'a colleague has made the same',
    [{ ...holiday, sent: 'theirs' }, lunch],
    [failed(0), 'made, 0 s'],
    ['No lunch', 'No classes'],
  ],
  [
    'the browser has sent it twice, which is refused',
    [{ ...holiday, sent: 400 }],
    ['made, 0 s'],
    ['No classes'],
  ],
  ['the list is not for everybody', [{ ...holiday, listed: 403 }], ['made, 0 s'], ['No classes']],
  ['the network is gone', [{ ...holiday, down: 20 }, holiday], [failed(0), 'made, 0 s'], ['No classes']],
  [
    'the list is slow to come, which holds nobody up',
    [{ ...holiday, listed: 'slow', sent: 'lost' }],
    ['made, 20 s'],
    ['No classes'],
  ],
])('%s', async (_, presses, outcomes, made, tells = true) => {
  const { press, notes } = open(tells)
  const said: Promise<string>[] = []
  for (const one of presses) {
    said.push(press(one))
    await jest.advanceTimersByTimeAsync(30_000)
  }
  expect([await Promise.all(said), notes()]).toEqual([outcomes, [...made, 'No classes']])
})

test('a press that overtakes the late answer of another makes nothing twice', async () => {
  const { press, notes } = open()
  const said = Promise.all([press({ ...holiday, sent: 'slow' }), press(holiday)])
  await jest.advanceTimersByTimeAsync(30_000)
  expect([await said, notes()]).toEqual([
    ['made, 20 s', 'made, 20 s'],
    ['No classes', 'No classes'],
  ])
})
