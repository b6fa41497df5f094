import type { Call } from '../kernel/call'
import { members, needRole } from '../kernel/members'
import { page } from '../kernel/paging'
import { service } from '../kernel/router'
import { programs, sections } from '../seed/college'
import { organizations } from '../seed/organizations'
import { viewOrganizer, viewPerson } from '../shared/people'

const organization = ({ world, viewer }: Call, { id }: { id: number }) => {
  const { picture: _, ...found } = organizations(world).need(id, 'Organization not found')
  const role = members(world).get('organization', id, viewer?.id)?.role
  return { ...found, ...viewOrganizer({ ...found, picture: _ }), role: role ?? viewer?.role ?? 'USER' }
}

service('settings-service', {
  'GET /v1/enterprise/organization/:id': organization,
  'GET /public/v1/enterprise/organization/:id': organization,
  'GET /v2/enterprise/{enterprise}/programs': ({ world, user }) =>
    members(world)
      .of('program', user.id)
      .flatMap(({ of, role }) => {
        const program = programs(world).get(of)
        return program ? [{ ...program, role }] : []
      }),
})

service('classroom-service', {
  'GET /v2/enterprise/{enterprise}/clg_classroom/:index/:size': ({ world, user }, at) => {
    const mine = members(world)
      .of('section', user.id)
      .flatMap(({ of }) => sections(world).get(of) ?? [])
    return page(mine, at, (section) => ({
      ...section,
      classTeacher: viewPerson(world, section.classTeacher),
    }))
  },
  'GET /v1/batch/clg_classroom/:id': (call, { id }) => {
    needRole(call, 'section', id)
    const section = sections(call.world).need(id, 'Classroom not found')
    return { ...section, classTeacher: viewPerson(call.world, section.classTeacher) }
  },
  // Only who runs the institution sees where its money goes.
  'GET /v1/enterprise/{enterprise}/payments/bank-details': ({ user }) =>
    user.role === 'OWNER' || user.role === 'ADMIN'
      ? { name: 'Greenridge Academy', accountNumber: '000123456789', ifsc: 'SAND0000001', pan: 'AAAAA0000A' }
      : {},
})
