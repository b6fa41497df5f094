import { page } from '../kernel/paging'
import { service } from '../kernel/router'
import { classrooms } from '../seed/classrooms'

service('classroom-service', {
  'GET /v1/enterprise/{enterprise}/classroom/:index/:size': ({ world }, at) =>
    page([...classrooms(world).values()], at, (classroom) => ({ ...classroom, role: 'ADMIN', pin: false })),
  'GET /v1/enterprise/{enterprise}/payments/bank-details': () => ({}),
})
