/*
 * Joins a user's stored address with its town, state and country into one flat record, or gives
 * null when the user has none.
 */
import type { World } from '../kernel/world'
import { countries, states } from '../seed/places'
import { addresses, towns } from '../seed/profiles'

/** A town with the places in which it lies. */
export function placeOf(world: World, id: number) {
  // Each seeded town must name a listed state, and each state a listed country: the lookups below
  // assert this without checking it.
  const town = towns(world).need(id, 'Town not found')
  const state = states.find((one) => one.id === town.state)!
  return { town, state, country: countries.find((one) => one.id === state.country)! }
}

export function addressOf(world: World, user: number) {
  const found = addresses(world).get(user)
  if (!found) return null
  const { town, state, country } = placeOf(world, found.town)
  return {
    country: country.name,
    countryID: country.id,
    countryCode: country.letters,
    state: state.name,
    stateID: state.id,
    town: town.name,
    townID: town.id,
    streetAddress: found.streetAddress,
    postCode: found.postCode,
    privacy: 1,
  }
}
