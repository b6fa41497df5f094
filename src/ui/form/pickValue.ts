import type { Id } from '@/records/common'
import type { NamedRecord } from '@/records/profile'
import { askPage } from '@/ui/navigation/answers'
import type { Moves } from '@/ui/navigation/useMoves'

/** What the platform keeps lists of. */
export type AutoCompleteTypes =
  | 'school'
  | 'course'
  | 'university'
  | 'country'
  | 'state'
  | 'town'
  | 'company'
  | 'designation'

/**
 * Lets the user choose a value on a page of its own; undefined when the page is left without a choice. The id 0 marks
 * a name that was typed and that the platform doesn't know. `of` is the country of a state, or the state of a town.
 */
export const pickValue = (moves: Moves, page: AutoCompleteTypes, of?: Id) =>
  askPage<NamedRecord>((ask) => moves.push('AutoComplete', { page, ref: of, ask }))
