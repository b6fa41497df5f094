import type { AddressRecord } from '@/records/profile'

/** An address as two lines: the street down to the post code, and the country. */
export function addressLines({ streetAddress, town, state, postCode, country }: AddressRecord) {
  const places = [streetAddress, town, state].flatMap((part) => (part ? [`${part}, `] : []))
  return [places.join('') + (postCode ?? ''), country].filter(Boolean).join('\n')
}
