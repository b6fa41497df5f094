/*
 * Seeds two organisations and the people who run them. The rows are built from a world, while the
 * memberships are handed to `seedMembers` as soon as the module loads, so importing it has an
 * effect even if the table isn't read.
 */
import { seedMembers } from '../kernel/members'
import { table } from '../kernel/table'

/**
 * The account number is text because a number would lose its leading zeros.
 */
export type Bank = Record<'name' | 'accountNumber' | 'ifsc' | 'pan', string>

export interface Organization {
  id: number
  name: string
  description: string
  time: string
  picture?: string
  availableCourseCategories: string[]
  /** The account that receives its payments. */
  bank?: Bank
}

export const organizations = table<Organization>((world) => [
  {
    id: 201,
    name: 'Lakeside Campus',
    description: 'Music, art and robotics in the old boathouse, open to children from all over the city.',
    time: world.daysAgo(700, 201),
    picture: 'cover-10.jpg',
    availableCourseCategories: ['Arts & Music', 'Technology'],
    bank: {
      name: 'Lakeside Campus Trust',
      accountNumber: '000987654321',
      ifsc: 'SAND0000002',
      pan: 'BBBBB0000B',
    },
  },
  {
    id: 202,
    name: 'Evening College',
    description: 'Degree courses for people who work during the day.',
    time: world.daysAgo(400, 202),
    availableCourseCategories: ['School', 'Languages'],
  },
])

// Users 112 and 122 also carry `organizationID` 201 among the people, so change both places
// together.
seedMembers(() => [
  { scope: 'organization', of: 201, user: 122, role: 'COURSE_ADMIN' },
  { scope: 'organization', of: 201, user: 112, role: 'ADMIN' },
  { scope: 'organization', of: 202, user: 102, role: 'ADMIN' },
])
