/*
 * Joins a number field with a button that opens the list of countries. The parent owns the value:
 * typing passes through `typedPhone`, while a choice or a late finding of the device passes
 * through `put`, and both end in `onChange`. Only whether the sheet is open is kept here.
 */
import { useEffect, useEffectEvent, useState, type Ref } from 'react'
import { StyleSheet, Text, type TextInput } from 'react-native'
import { useSession } from '@/core/user/session'
import { colors, space, text } from '@/ui/design'
import { FormField } from '@/ui/FormField'
import { Icon } from '@/ui/Icon'
import { Touchable } from '@/ui/Touchable'
import { flagOf, type Country } from './countries'
import { CountrySheet } from './CountrySheet'
import { countryHere, prefixOf, typedPhone, type Phone } from './phone'

interface Props {
  label?: string
  placeholder?: string
  /** Start with `emptyPhone()`. */
  value: Phone
  onChange(phone: Phone): void
  /** The user has chosen a country; what the device finds out by itself isn't told. */
  onCountry?(country: Country): void
  message?: string
  onNext?(): void
  disabled?: boolean
  ref?: Ref<TextInput>
}

/** A phone number with the country that it belongs to. */
export function PhoneField({
  value,
  onChange,
  onCountry,
  disabled,
  placeholder = 'Phone number',
  ...field
}: Props) {
  const [choosing, setChoosing] = useState(false)
  // Leaves out `isGuess`, so a country that was put here is final and isn't replaced by the
  // device's again. The number stays as it was typed.
  const put = (country: Country) => onChange({ country, number: value.number })
  const pick = (country: Country) => {
    setChoosing(false)
    put(country)
    onCountry?.(country)
  }
  // The guess is mended as long as nothing stands beside it that was typed for it.
  const here = useSession(countryHere)
  // An effect event reads the latest `value` and `onChange` without making them reasons for the
  // effect to run again.
  const follow = useEffectEvent(() => here && put(here))
  // With a guessed India, no number and a device in the US, the field changes to the US; with
  // "98765" typed it stays India. While the sheet is open nothing moves under the user's choice.
  const isWrong = !!value.isGuess && !value.number && !choosing && !!here
  // Runs when the flag turns, not at each render, so a parent that doesn't take up the change
  // isn't called over and over.
  useEffect(() => {
    if (isWrong) follow()
  }, [isWrong])
  const { name, callingCode } = value.country
  return (
    <>
      <FormField
        {...field}
        placeholder={placeholder}
        keyboard="phone"
        value={value.number}
        onChange={(typed) => onChange(typedPhone(value, typed))}
        disabled={disabled}
        before={
          <Touchable
            style={styles.country}
            onPress={() => setChoosing(true)}
            disabled={disabled}
            accessibilityLabel={`Country: ${name}, +${callingCode}`}
          >
            <Text style={styles.flag}>{flagOf(value.country)}</Text>
            <Text style={text.body}>{prefixOf(value)}</Text>
            <Icon name="chevron-down" size={16} color={colors.soft} />
          </Touchable>
        }
      />
      <CountrySheet
        visible={choosing}
        chosen={value.country}
        onPick={pick}
        onClose={() => setChoosing(false)}
      />
    </>
  )
}

const styles = StyleSheet.create({
  country: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'stretch',
    gap: 6,
    paddingLeft: space.m,
    paddingRight: space.s,
    borderRightWidth: StyleSheet.hairlineWidth,
    borderRightColor: colors.edge,
  },
  flag: { fontSize: 20 },
})
