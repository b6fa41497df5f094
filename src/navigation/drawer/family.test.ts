/*
 * Checks whose token and record parentAfter keeps, and which accounts getAllUsers offers.
 */
import { getAllUsers, parentAfter } from './parentRecord'

/**
 * Child 2 is listed twice, so the expected [1, 2, 3] also proves that duplicates are dropped.
 */
const mother = { auth: { id: 1, token: 'own' }, user: { id: 1, children: [{ id: 2 }, { id: 3 }, { id: 2 }] } }

test("a record of the parent never takes a child's token", () => {
  const news = { ...mother.user, firstName: 'Meera' }
  expect(parentAfter(mother, { id: 2, token: 'child' }, news)).toEqual({ auth: mother.auth, user: news })
  expect(parentAfter(mother, { id: 1, token: 'newer' }, news)?.auth?.token).toBe('newer')
  // The same object is required, not an equal one: followUser compares by identity.
  expect(parentAfter(mother, { id: 2 }, { id: 2 })).toBe(mother)
  expect(parentAfter(undefined, { id: 9 }, { id: 9 })).toEqual({ auth: { id: 9 }, user: { id: 9 } })
})

test('only the family is offered its accounts', () => {
  expect(getAllUsers(mother, { id: 3 }).map(({ id }) => id)).toEqual([1, 2, 3])
  expect(getAllUsers(mother, { id: 9 })).toEqual([])
})
