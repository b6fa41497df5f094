import { maker, making } from './maker'

interface Note {
  id: number
  text: string
  user?: { id: number }
}

/** What becomes of a request: `lost` and a status come after it was carried out, `theirs` by a colleague. */
type Fate = 'ok' | 'slow' | 'cut' | 'lost' | 'theirs' | number

/** A form for notes, and a service that has an equal one of last week. */
function open() {
  let notes: Note[] = [{ id: 1, text: 'No classes' }]
  let newest = 1
  const fates: Fate[] = []
  async function ask<T>(carryOut: () => T): Promise<T> {
    const fate = fates.shift() ?? 'ok'
    const answer = fate === 'cut' ? undefined : carryOut()
    if (fate === 'theirs') notes[0]!.user = { id: 2 }
    if (fate === 'slow') await new Promise((resolve) => setTimeout(resolve, 20_000))
    if (fate === 'ok' || fate === 'slow') return answer as T
    throw typeof fate === 'number' ? { status: fate } : { message: 'Network request failed' }
  }
  const once = maker()
  return {
    notes: () => notes.map(({ text }) => text),
    press(text: string, ...next: Fate[]) {
      fates.splice(0, Infinity, ...next)
      const add = () => (notes = [{ id: ++newest, text }, ...notes])[0]!
      return once(
        making(() => ask(add), text),
        {
          list: () => ask(() => notes),
          find: (made) => made.find((note) => note.text === text),
          remove: ({ id }) => ask(() => (notes = notes.filter((note) => note.id !== id))),
        },
      ).then(
        () => 'made',
        ({ status = 'offline' }) => status,
      )
    },
  }
}

// Each press asks for the list, sends, and looks again after a failure; the next one looks first.
test.each<[string, [text: string, ...Fate[]][], outcome: unknown[], notes: string[]]>([
  ['an answer is lost', [['No classes', 'ok', 'lost']], ['made'], ['No classes']],
  [
    'nobody can be asked until the next press',
    [
      ['No classes', 'ok', 'lost', 'cut'],
      ['No classes', 'cut'],
      ['No classes', 'ok'],
    ],
    ['offline', 'offline', 'made'],
    ['No classes'],
  ],
  [
    'the form has changed since',
    [
      ['No classes', 'ok', 'lost', 'cut'],
      ['No lunch', 'ok', 'ok'],
    ],
    ['offline', 'made'],
    ['No lunch'],
  ],
  [
    'the answer to the deletion is lost, too',
    [
      ['No classes', 'ok', 'lost', 'cut'],
      ['No lunch', 'ok', 'lost'],
      ['No lunch', 'ok'],
    ],
    ['offline', 'offline', 'made'],
    ['No lunch'],
  ],
  [
    'a colleague has made the same',
    [
      ['No classes', 'ok', 'theirs'],
      ['No lunch', 'ok'],
    ],
    ['offline', 'made'],
    ['No lunch', 'No classes'],
  ],
  [
    'the service fails, with an older one that looks the same',
    [['No classes', 'ok', 'cut'], ['No classes']],
    ['offline', 'made'],
    ['No classes'],
  ],
  ['the browser has sent it twice, which is refused', [['No classes', 'ok', 400]], ['made'], ['No classes']],
  ['the list is not for everybody', [['No classes', 403]], ['made'], ['No classes']],
  ['the network is gone', [['No classes', 'cut']], ['offline'], []],
])('%s: it is there once', async (_, presses, outcomes, made) => {
  const { press, notes } = open()
  const said = []
  for (const one of presses) said.push(await press(...one))
  expect([said, notes()]).toEqual([outcomes, [...made, 'No classes']])
})

test('a press that overtakes the late answer of another makes nothing twice', async () => {
  const { press, notes } = open()
  expect(await Promise.all([press('No classes'), press('No classes')])).toEqual(['made', 'made'])
  expect(notes()).toEqual(['No classes', 'No classes'])
})

test('a list that is slow to come holds nobody up, and still tells what is new', async () => {
  jest.useFakeTimers()
  const { press, notes } = open()
  const outcome = press('No classes', 'slow', 'lost')
  await jest.advanceTimersByTimeAsync(1500)
  expect(notes()).toEqual(['No classes', 'No classes'])
  await jest.advanceTimersByTimeAsync(20_000)
  expect([await outcome, notes()]).toEqual(['made', ['No classes', 'No classes']])
})
