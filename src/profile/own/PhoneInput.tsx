/*
 * Shows a country picker above a digits field, with the chosen calling code in front of the
 * number. It keeps no state: the choice belongs to the caller's useCountryCodes and the number to
 * the caller's form. If the codes fail to load, a notice offers a retry while the number field
 * stays.
 */
import { StyleSheet, Text } from 'react-native'
import { colors, space, text } from '@/ui/design'
import { Field } from '@/ui/Field'
import { FormField } from '@/ui/FormField'
import { FailedNotice } from '@/ui/Notice'
import { RNPicker, RNPickerItem } from '@/ui/RNPicker'
import type { useCountryCodes } from './useCountryCodes'

/**
 * Apart from codes and isAlone, these are spread onto FormField, so their names must match its
 * props.
 */
interface Props {
  /**
   * The whole result of the hook, so the caller can read or change the same choice.
   */
  codes: ReturnType<typeof useCountryCodes>
  /** On a page of its own no other country stands beside it. */
  isAlone?: boolean
  placeholder: string
  /**
   * The digits alone; the code before them is display and never part of this text.
   */
  value: string
  onChange(text: string): void
  message?: string
  /**
   * Locks the picker as well as the number field.
   */
  disabled?: boolean
}

/** A phone number with the country that it belongs to. */
export const PhoneInput = ({
  codes: { codes, chosen, choose, failed, reload },
  isAlone,
  ...field
}: Props) => (
  <>
    {failed && <FailedNotice error={failed} retry={reload} />}
    {codes.length > 0 && (
      <Field label={isAlone ? 'Country' : 'Country code'} hint={isAlone ? 'Select your country' : undefined}>
        <RNPicker
          title="Country"
          enabled={!field.disabled}
          value={chosen?.id}
          onValueChange={(id) => id !== undefined && choose(id)}
        >
          {codes.map(({ id, country = '' }) => (
            <RNPickerItem key={id} label={country} value={id} />
          ))}
        </RNPicker>
      </Field>
    )}
    <FormField
      {...field}
      label="Phone"
      hint={isAlone ? 'Add your phone number' : undefined}
      keyboard="digits"
      returnKeyType="done"
      before={chosen && <Text style={styles.code}>{chosen.code}</Text>}
    />
  </>
)

const styles = StyleSheet.create({ code: { ...text.body, paddingLeft: space.m, color: colors.soft } })
