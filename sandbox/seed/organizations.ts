import { seedMembers } from '../kernel/members'
import { table } from '../kernel/table'

export interface Organization {
  id: number
  name: string
  description: string
  time: string
  picture?: string
  availableCourseCategories: string[]
}

export const organizations = table<Organization>((world) => [
  {
    id: 201,
    name: 'Lakeside Campus',
    description: 'Music, art and robotics in the old boathouse, open to children from all over the city.',
    time: world.daysAgo(700, 201),
    picture: 'cover-10.jpg',
    availableCourseCategories: ['Arts & Music', 'Technology'],
  },
  {
    id: 202,
    name: 'Evening College',
    description: 'Degree courses for people who work during the day.',
    time: world.daysAgo(400, 202),
    availableCourseCategories: ['School', 'Languages'],
  },
])

seedMembers(() => [
  { scope: 'organization', of: 201, user: 112, role: 'ADMIN' },
  { scope: 'organization', of: 202, user: 102, role: 'ADMIN' },
])
