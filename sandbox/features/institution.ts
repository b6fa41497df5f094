import { service } from '../kernel/router'
import { perWorld } from '../kernel/world'
import type { Bank } from '../seed/organizations'
import { bankOf } from '../shared/bank'

/** Where each user is paid out. */
const accounts = perWorld(() => new Map<number, Bank>())

service('classroom-service', {
  // Only who runs the institution sees where its money goes.
  'GET /v1/enterprise/{enterprise}/payments/bank-details': ({ world, user }) =>
    accounts(world).get(user.id) ??
    (user.role === 'OWNER' || user.role === 'ADMIN'
      ? { name: 'Greenridge Academy', accountNumber: '000123456789', ifsc: 'SAND0000001', pan: 'AAAAA0000A' }
      : {}),
  'POST /v1/enterprise/{enterprise}/payments/bank-details': (call) => {
    const account = bankOf(call)
    accounts(call.world).set(call.user.id, account)
    return account
  },
})
