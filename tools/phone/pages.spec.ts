import { pages, Read } from './pages'
import { ask, signIn } from './sandbox'
import { test } from './story'

const names = Object.keys(pages) as (keyof typeof pages)[]
for (const who of new Set(names.map((name) => pages[name][0])))
  test(`each page opens: ${who || 'a visitor'}`, async ({ open }) => {
    test.setTimeout(120_000)
    const token = who && (await signIn(who)).auth.token
    const read = async (value: unknown): Promise<unknown> => {
      if (Array.isArray(value)) return Promise.all(value.map(read))
      if (!(value instanceof Read)) return value
      const [path, part] = value.path.split('#')
      const reply = await ask<any>(path!, token, value.body)
      const found = reply.body?.[0] ?? reply[0] ?? reply
      return part ? part.split('.').reduce((all, name) => all[name], found) : found
    }
    const phone = await open(who)
    const faults: string[] = []
    for (const name of names.filter((name) => pages[name][0] === who)) {
      const params = Object.entries(pages[name][1] ?? {})
      const filled = params.map(async ([key, value]) => [key, await read(value)])
      await phone.open(name, Object.fromEntries(await Promise.all(filled)))
      faults.push(...phone.faults().map((fault) => `${name}: ${fault}`))
      phone.home()
    }
    if (faults.length) throw new Error(faults.join('\n\n'))
  })
