import { service } from '../kernel/router'

service('classroom-service', {
  // Only who runs the institution sees where its money goes.
  'GET /v1/enterprise/{enterprise}/payments/bank-details': ({ user }) =>
    user.role === 'OWNER' || user.role === 'ADMIN'
      ? { name: 'Greenridge Academy', accountNumber: '000123456789', ifsc: 'SAND0000001', pan: 'AAAAA0000A' }
      : {},
})
