import { seedMembers } from '../kernel/members'
import { table } from '../kernel/table'
import { office } from './courses'

/** The college's side: programmes of a department, and the sections into which a batch is divided. */
export interface Program {
  id: number
  name: string
  departmentID: number
  time: string
}

export interface Section {
  id: number
  name: string
  batchID: number
  classTeacher: number
  time: string
}

export const programs = table<Program>((world) =>
  ['B.Sc. Mathematics', 'B.Sc. Computer Science', 'B.A. English'].map((name, at) => ({
    id: 711 + at,
    name,
    departmentID: at < 2 ? 701 : 702,
    time: world.daysAgo(600 + at, 711 + at),
  })),
)

export const sections = table<Section>((world) =>
  Array.from({ length: 12 }, (_, at) => ({
    id: 731 + at,
    name: `Section ${'ABCDEFGHIJKL'[at]}`,
    batchID: 421,
    classTeacher: at % 2 ? 106 : 104,
    time: world.daysAgo(200 + at, 731 + at),
  })),
)

seedMembers((world) => [
  ...[...programs(world).keys()].flatMap((of) => [
    ...office.map((member) => ({ scope: 'program' as const, of, ...member })),
    { scope: 'program' as const, of, user: 106, role: 'BROADCASTER' },
  ]),
  ...[...sections(world).values()].flatMap(({ id: of, classTeacher }) => [
    ...office.map((member) => ({ scope: 'section' as const, of, ...member })),
    { scope: 'section' as const, of, user: classTeacher, role: 'BROADCASTER' },
  ]),
  { scope: 'section', of: 731, user: 110, role: 'FOLLOWER' },
  { scope: 'program', of: 711, user: 110, role: 'FOLLOWER' },
])
