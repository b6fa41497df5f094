import type { Call } from '../kernel/call'
import type { Bank } from '../seed/organizations'

/** An account as a form sends it. */
export const bankOf = (call: Call): Bank => ({
  name: call.text('name'),
  accountNumber: call.text('accountNumber'),
  ifsc: call.text('ifsc'),
  pan: call.text('pan'),
})
