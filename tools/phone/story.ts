import { test as base } from '@playwright/test'
import type { Os } from './app'
import { turnOn, type Phone } from './phone'
import { port, sandbox, signIn } from './sandbox'

interface Story {
  /** Another phone, whose owner has signed in before: `open('arjun.menon')`. Without a name it is new. */
  open(name?: string): Promise<Phone>
}

export const test = base.extend<Story, { os: Os }>({
  os: ['android', { option: true, scope: 'worker' }],
  open: async ({ os }, provide) => {
    sandbox('POST /reset')
    const phones: Phone[] = []
    await provide(async (name) => {
      const phone = turnOn(os, await port(), name ? await signIn(name) : undefined)
      phones.push(phone)
      return phone
    })
    for (const phone of phones) phone.turnOff()
  },
})
