import type { NamedRecord } from '@/records/profile'

type Values = readonly NamedRecord[]

export const containing = (values: Values, text: string): Values =>
  values.filter(({ name }) => name.toUpperCase().includes(text.toUpperCase()))

/** What the server found, and the searched name itself unless that is among it. */
export const withNewValue = (found: Values, name: string): Values =>
  found.some((value) => value.name.toLowerCase() === name.toLowerCase())
    ? found
    : [...found, { id: 0, name: `Add '${name}'` }]
