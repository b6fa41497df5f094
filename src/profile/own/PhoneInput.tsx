import { StyleSheet, Text } from 'react-native'
import { colors, space, text } from '@/ui/design'
import { Field } from '@/ui/Field'
import { FormField } from '@/ui/FormField'
import { FailedNotice } from '@/ui/Notice'
import { RNPicker, RNPickerItem } from '@/ui/RNPicker'
import type { useCountryCodes } from './useCountryCodes'

interface Props {
  codes: ReturnType<typeof useCountryCodes>
  placeholder: string
  value: string
  onChange(text: string): void
  message?: string
  disabled?: boolean
}

/** A phone number with the country that it belongs to. */
export const PhoneInput = ({ codes: { codes, chosen, choose, failed, reload }, ...field }: Props) => (
  <>
    {failed && <FailedNotice error={failed} retry={reload} />}
    {codes.length > 0 && (
      <Field label="Country" hint="Select your country">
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
      hint="Add your phone number"
      keyboard="digits"
      returnKeyType="done"
      before={chosen && <Text style={styles.code}>{chosen.code}</Text>}
    />
  </>
)

const styles = StyleSheet.create({ code: { ...text.body, paddingLeft: space.m, color: colors.soft } })
