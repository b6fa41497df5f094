/** The rules that several forms share. Each judges the whole text as it was typed. */
export const patterns = {
  /** An empty text passes too. */
  digits: /^\d*$/,
  /** An amount of money or a score: at most two decimals. The comma of "1,500" has become a point when it is judged. */
  money: /^\d+(\.\d{1,2})?$/,
  /** A whole number from 1, without a leading 0. */
  count: /^[1-9]\d*$/,
  coupon: /^[a-zA-Z0-9_]+$/,
  email: /^[a-zA-Z0-9_+&*-]+(?:\.[a-zA-Z0-9_+&*-]+)*@(?:[a-zA-Z0-9-]+\.)+[a-zA-Z]{2,7}$/,
  /** Ten digits, with or without a country code. */
  phone: /^([0|+[0-9]{1,5})?([0-9]{10})$/,
}

/** The messages for the fields that must be filled; null when all of them are. Filled ones lose theirs. */
export function required<V extends object>(
  values: V,
  messages: Partial<Record<keyof V & string, string>>,
): Record<string, string> | null {
  const entries = Object.entries(messages as Record<string, string>)
  const isEmpty = (field: string) => {
    const value = values[field as keyof V]
    return value === undefined || value === null || value === ''
  }
  if (!entries.some(([field]) => isEmpty(field))) return null
  return Object.fromEntries(entries.map(([field, message]) => [field, isEmpty(field) ? message : '']))
}
