/** Countries with their two letters and calling codes, states and towns. */
const atlas = `
India IN +91
  Karnataka: Bengaluru, Mysuru, Mangaluru, Hubballi, Belagavi, Udupi
  Kerala: Kochi, Thiruvananthapuram, Kozhikode, Thrissur, Kannur
  Maharashtra: Mumbai, Pune, Nagpur, Nashik
  Tamil Nadu: Chennai, Coimbatore, Madurai, Salem
  Delhi: New Delhi
Australia AU +61
  New South Wales: Sydney, Newcastle
  Victoria: Melbourne, Geelong
Germany DE +49
  Bavaria: Munich, Nuremberg
  Berlin: Berlin
Singapore SG +65
  Singapore: Singapore
United Arab Emirates AE +971
  Abu Dhabi: Abu Dhabi, Al Ain
  Dubai: Dubai
United Kingdom GB +44
  England: London, Manchester, Leeds
  Scotland: Edinburgh, Glasgow
United States US +1
  California: San Francisco, Los Angeles
  New York: New York, Buffalo`

interface Named {
  id: number
  name: string
}
interface Country extends Named {
  /** "IN" */
  letters: string
  /** "+91" */
  code: string
}
export interface Town extends Named {
  state: number
}

/**
 * The loop below fills these lists while the module loads. Ids follow the order of the atlas, so a
 * line put in the middle shifts the later ones, and the profiles name some by number.
 */
export const countries: Country[] = []
export const states: (Named & { country: number })[] = []
/** What users add belongs to their institution: see `towns` of the profiles. */
export const knownTowns: Town[] = []

for (const line of atlas.trim().split('\n')) {
  // Only a line that starts at the margin can be a country; an indented one fails the match and
  // falls through to the states.
  const [, country, letters, code] = /^(\S.*) ([A-Z]{2}) (\+\d+)$/.exec(line) ?? []
  if (country && letters && code) {
    countries.push({ id: countries.length + 1, name: country, letters, code })
    continue
  }
  const [state = '', towns = ''] = line.trim().split(': ')
  const id = 101 + states.length
  // The country added last owns the state, so states have to stand below their country. Karnataka
  // becomes 101 in country 1, and Bengaluru 1001 in state 101.
  states.push({ id, name: state, country: countries.length })
  for (const name of towns.split(', ')) knownTowns.push({ id: 1001 + knownTowns.length, name, state: id })
}
