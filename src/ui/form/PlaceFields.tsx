import type { Id } from '@/records/common'
import { NonEditableField } from '@/ui/NonEditableField'
import { useMoves } from '@/ui/navigation/useMoves'
import { pickValue } from './pickValue'
import type { Messages } from './useForm'

/** A town and where it lies. */
export interface Place {
  country: string
  countryID: Id
  state: string
  stateID: Id
  town: string
  /** 0 for a town that was typed and isn't known yet: create it before you send its id. */
  townID: Id
}

export const noPlace: Place = { country: '', countryID: 0, state: '', stateID: 0, town: '', townID: 0 }

/** A town lies in one state, and that in one country. */
export const placeParts = { typed: Object.keys(noPlace) as (keyof Place)[] }

export const placeMessages = {
  country: 'Select your country',
  state: 'Select your state',
  town: 'Select your town',
}

interface Props {
  place: Place
  messages: Messages
  /** Marks them as required. */
  needed?: boolean
  onChange(change: Partial<Place>): void
}

/** Country, state and town, each chosen on a page of its own. Another country or state empties what lies below it. */
export function PlaceFields({ place, messages, needed, onChange }: Props) {
  const moves = useMoves()
  const { country, countryID, state, stateID, town } = place
  const label = (name: string) => (needed ? `${name} *` : name)
  async function pickCountry() {
    const picked = await pickValue(moves, 'country')
    if (picked) onChange({ ...noPlace, country: picked.name, countryID: picked.id })
  }
  async function pickState() {
    const picked = await pickValue(moves, 'state', countryID)
    if (picked) onChange({ state: picked.name, stateID: picked.id, town: '', townID: 0 })
  }
  async function pickTown() {
    const picked = await pickValue(moves, 'town', stateID)
    if (picked) onChange({ town: picked.name, townID: picked.id })
  }
  return (
    <>
      <NonEditableField
        label={label('Country')}
        placeholder={placeMessages.country}
        value={country}
        message={messages.country}
        onPress={() => void pickCountry()}
      />
      <NonEditableField
        label={label('State')}
        placeholder={placeMessages.state}
        value={state}
        message={messages.state}
        disabled={!country}
        onPress={() => void pickState()}
      />
      <NonEditableField
        label={label('Town')}
        placeholder={placeMessages.town}
        value={town}
        message={messages.town}
        disabled={!state}
        onPress={() => void pickTown()}
      />
    </>
  )
}
