/*
 * Checks the name and the description of an organisation, giving a message for each one that is
 * blank after trimming, or null when both are filled in.
 */
import type { Check } from '@/ui/form/useForm'

interface Values {
  name: string
  description: string
}

const missing = (field: keyof Values, message: string) => (values: Values) =>
  values[field].trim() ? null : { [field]: message }

const name = missing('name', 'Enter organization name')
const description = missing('description', 'Enter description about the organization')

export const nameCheck: Check<Values> = { test: name }
/** Both fields are told of at once. */
export const organizationChecks: Check<Values>[] = [
  {
    test(values) {
      // Spreading null adds nothing, so a name of 'North' with a blank description leaves just the
      // description's message.
      const messages = { ...name(values), ...description(values) }
      return Object.keys(messages).length ? messages : null
    },
  },
]
