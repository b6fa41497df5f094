import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react'
import { StyleSheet, Text } from 'react-native'
import { getAmountInOtherCurrenciesApi } from '@/api/payments'
import { somethingWrong } from '@/core/services/failure'
import { showFailure } from '@/core/common/toast'
import type { OtherRegions } from '@/records/fee'
import { CircularLoader } from '@/ui/CircularLoader'
import { useLoad } from '@/ui/data/useLoad'
import { colors, radius, space, text, touch } from '@/ui/design'
import { patterns } from '@/ui/form/patterns'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'
import { useUnsavedWork } from '@/ui/navigation/useUnsavedWork'
import { AmountsSheet } from './AmountsSheet'
import { useConversionDue } from './conversions'

interface Props {
  /** The amount as typed. */
  fee: string
  selectedCurrency?: string
  /** What the form holds with the amount; it stays until the amount changes. */
  availableCurrencies?: OtherRegions | null
  /** Told whenever other amounts are shown than the form holds; empty while there are none, and when this piece goes. */
  convertedCurrencies(amounts: OtherRegions): void
  usePriceInTitle?: boolean
  /** A price has to be above 0 in every currency; a discount may be 0. */
  pageOption?: 'price' | 'discount'
  editable?: boolean
}

const isEmpty = (amounts: OtherRegions | null | undefined) => !amounts || !Object.keys(amounts).length
const anyOf = (amounts: OtherRegions | null | undefined) => (isEmpty(amounts) ? undefined : amounts!)

/** Stands under an amount: what it comes to in the other currencies of the institution. */
export function PriceInOtherRegion(props: Props) {
  const { fee, selectedCurrency = '', availableCurrencies, convertedCurrencies } = props
  const { usePriceInTitle = true, pageOption = 'price', editable = true } = props
  const [held, hold] = useState({
    fee,
    selectedCurrency,
    given: availableCurrencies,
    amounts: anyOf(availableCurrencies),
    // People type an amount digit by digit; a currency is chosen at once.
    settle: 0,
    isTyped: false,
  })
  useUnsavedWork(held.isTyped)
  const [isOpen, setIsOpen] = useState(false)
  const isOther = fee !== held.fee || selectedCurrency !== held.selectedCurrency
  if (isOther || availableCurrencies !== held.given) {
    const isOwn = availableCurrencies === held.given || availableCurrencies === held.amounts
    // The form has taken over what a colleague has stored; amounts that were typed here stay.
    const stored = isOwn ? undefined : anyOf(availableCurrencies)
    const isKept = isOther
      ? held.isTyped && !!stored && selectedCurrency === held.selectedCurrency
      : held.isTyped || isOwn
    hold({
      fee,
      selectedCurrency,
      given: availableCurrencies,
      amounts: isKept ? held.amounts : stored,
      settle: fee !== held.fee ? 800 : isOther ? 0 : held.settle,
      isTyped: isKept && held.isTyped,
    })
  }

  const isValid = patterns.count.test(fee)
  const load = useLoad(
    ['otherCurrencies', fee, selectedCurrency],
    () => getAmountInOtherCurrenciesApi({ amount: Number(fee), currency: selectedCurrency }),
    { when: isValid && !held.amounts, settle: held.settle },
  )
  if (load.current && load.data && !held.amounts && isValid) hold({ ...held, amounts: load.data })

  const { amounts } = held
  // What is shown is what the form holds, also after the form was filled anew.
  const tell = useEffectEvent(() => {
    if (amounts !== availableCurrencies && !(isEmpty(amounts) && isEmpty(availableCurrencies)))
      convertedCurrencies(amounts ?? {})
  })
  useLayoutEffect(() => tell(), [amounts, availableCurrencies])
  const empty = useEffectEvent(() => convertedCurrencies({}))
  useEffect(() => () => empty(), [])
  useConversionDue(isValid && !amounts && !load.failed)

  if (!isValid || (amounts && isEmpty(amounts))) return null
  const noun = usePriceInTitle ? 'price' : 'discount'
  return (
    <>
      <Touchable
        style={styles.row}
        pressed="shade"
        disabled={!amounts && !load.failed}
        onPress={() => (amounts ? setIsOpen(true) : showFailure(somethingWrong))}
      >
        <Text style={[text.body, styles.label]}>View {noun} in other currencies</Text>
        {amounts || load.failed ? (
          <Icon name="chevron-forward" size={20} color={colors.faint} />
        ) : (
          <CircularLoader />
        )}
      </Touchable>
      {amounts && (
        <AmountsSheet
          visible={isOpen}
          title={`${usePriceInTitle ? 'Price' : 'Discount'} In Other Currencies`}
          amounts={amounts}
          editable={editable}
          above0={pageOption === 'price'}
          onClose={(changed) => {
            setIsOpen(false)
            hold({ ...held, amounts: changed, isTyped: held.isTyped || changed !== amounts })
          }}
        />
      )}
    </>
  )
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: touch + 4,
    paddingHorizontal: space.m,
    borderRadius: radius.m,
    backgroundColor: colors.ground,
  },
  label: { flex: 1 },
})
