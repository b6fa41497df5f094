const symbols: Record<string, string> = {
  INR: '₹',
  USD: '$',
  SAR: '﷼',
  IRR: '﷼',
  AFN: '؋',
  AUD: '$',
  AZN: '₼',
  BRL: 'R$',
  CAD: '$',
  CNY: '¥',
  HKD: 'HK$',
  IDR: 'Rp',
  ILS: '₪',
  JPY: '¥',
  JEP: '£',
  KPW: '₩',
  KRW: '₩',
  OMR: '﷼',
  PKR: '₨',
  QAR: '﷼',
  SGD: '$',
  ZAR: 'R',
  LKR: '₨',
  GBP: '£',
  YER: '﷼',
}

/** The code itself when it has no symbol. */
export const getCurrencySymbol = <C extends string | null | undefined>(code: C): string | C =>
  code && Object.hasOwn(symbols, code) ? symbols[code]! : code

/** Rounds the number as people write it: 1.005 gives 1.01, though the machine holds slightly less. */
export function roundDecimal(value: number, places = 2): number {
  const [digits, exponent = '0'] = String(Number(Math.abs(value).toPrecision(15))).split('e')
  const whole = Math.round(Number(`${digits}e${Number(exponent) + places}`))
  return (Math.sign(value) * whole) / 10 ** places
}

const forms = {
  /** ₹ 250.00/- */
  row: (symbol: string, amount: number) => `${symbol} ${twoDecimals(amount)}/-`,
  /** ₹ 250.00 */
  exact: (symbol: string, amount: number) => `${symbol} ${twoDecimals(amount)}`,
  /** ₹ 250 or ₹ 249.50 */
  short: (symbol: string, amount: number) => `${symbol} ${shortAmount(amount)}`,
  /** ₹ 249.5: the number as it stands */
  plain: (symbol: string, amount: number) => `${symbol} ${asItStands(amount)}`,
  /** ₹249.5 */
  joined: (symbol: string, amount: number) => `${symbol}${asItStands(amount)}`,
}
export type MoneyForm = keyof typeof forms

// Sums carry traces of binary fractions: 0.1 + 0.2 is meant to be 0.3.
const asItStands = (amount: number) => String(Number(amount.toPrecision(15)))
export const twoDecimals = (amount: number): string => roundDecimal(amount).toFixed(2)
/** "250", or "249.50" when there is a fraction. */
export const shortAmount = (amount: number): string => twoDecimals(amount).replace('.00', '')

/** An amount in its currency; empty for what isn't a number. */
export function money(
  amount: number | string | null | undefined,
  currency: string | null | undefined,
  form: MoneyForm = 'row',
): string {
  const value = amount === '' || amount === null ? NaN : Number(amount)
  return Number.isFinite(value) ? forms[form](getCurrencySymbol(currency) ?? '', value).trim() : ''
}

/** "999", "2K", "3M" */
export const countInK = (count: number): string =>
  count >= 1_000_000
    ? `${Math.round(count / 1_000_000)}M`
    : count >= 1000
      ? `${Math.round(count / 1000)}K`
      : String(count)
