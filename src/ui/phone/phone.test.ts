/*
 * Checks how typed or pasted text turns into a country and a number, and how searching the country
 * list finds names.
 */
import { countryOf } from './countries'
import { countriesFor } from './CountrySheet'
import { internationalPhone, typedPhone } from './phone'

const india = { country: countryOf('IN')!, number: '' }

// The last row is a calling code alone: its 2 digits are fewer than the code's length plus 4, so
// the text stays as the number and the prefix comes out twice.
test.each([
  ['98765', 'IN', '98765', '+9198765'],
  ['+44 20 7946 0958', 'GB', '2079460958', '+442079460958'],
  ['0091 98765 43210', 'IN', '9876543210', '+919876543210'],
  ['+1 (212) 555-0100', 'US', '2125550100', '+12125550100'],
  ['+91', 'IN', '+91', '+91+91'],
])('%j typed in India', (text, code, number, international) => {
  const phone = typedPhone(india, text)
  expect([phone.country.code, phone.number, internationalPhone(phone)]).toEqual([code, number, international])
})

// Canada and the US share code 1; the chosen country is tried before the list.
test('a pasted number keeps the chosen country when its calling code fits', () => {
  const canada = { country: countryOf('CA')!, number: '' }
  expect(typedPhone(canada, '+1 416 555 0100').country.code).toBe('CA')
})

test.each([
  ['+91', 'India'],
  ['cote', "Côte d'Ivoire"],
  ['aland', 'Åland Islands'],
  ['UAE', 'United Arab Emirates'],
  ['Turkey', 'Türkiye'],
])('a search for %j finds %s', (search, name) => expect(countriesFor(search)[0]!.name).toBe(name))
