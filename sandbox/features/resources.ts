import { service } from '../kernel/router'
import { enterClassroom } from '../shared/classroom'

service('classroom-service', {
  // No classroom has any yet.
  'GET /v1/classroom/:id/resources/all': (call, { id }) => {
    enterClassroom(call, id)
    return []
  },
})
