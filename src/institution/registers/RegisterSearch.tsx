/*
 * Draws the search controls of a register and keeps no state of its own. What it shows comes in
 * through `register`, and presses and typing go back through that object's functions. The chosen
 * kind decides the fields: two days for 'date', one text box for the others. Either Search button
 * calls `register.search`, whose outcome comes back as `message` and `searching`.
 */
import { StyleSheet, View } from 'react-native'
import { Button } from '@/ui/Button'
import { inColumn, space } from '@/ui/design'
import { Problem } from '@/ui/Problem'
import { SearchBox } from '@/ui/SearchBox'
import { Tick } from '@/ui/Tick'
import { Ticks } from '@/ui/Ticks'
import { DayPair } from './DayPair'
import type { Register, RegisterSearchType } from './useRegister'

/**
 * Keyed by the whole union, so a new kind of search won't compile until it has a label here.
 */
const labels: Record<RegisterSearchType, string> = {
  date: 'Date',
  name: 'Name',
  register_number: 'Reg. No.',
}

interface Props {
  /**
   * The rows stay with the caller: ManageStudents takes `list` out and hands on the rest.
   */
  register: Omit<Register, 'list'>
  /**
   * Shown as radio ticks in the order given.
   */
  kinds: readonly RegisterSearchType[]
}

/** The ways to search a register, what is searched for, and what came of it. */
export function RegisterSearch({ register, kinds }: Props) {
  // `who` matters only to the button beside the text box. With nothing typed it is disabled for
  // students; for tutors it can still be pressed, and `search` then answers with a message such as
  // 'Enter a valid name'.
  const { who, kind, typed, days, message, searching } = register
  return (
    <View style={styles.box}>
      <Ticks>
        {kinds.map((one) => (
          <Tick
            key={one}
            radio
            label={labels[one]}
            checked={one === kind}
            disabled={searching}
            onPress={() => register.choose(one)}
          />
        ))}
      </Ticks>
      {kind === 'date' ? (
        <View style={styles.wrap}>
          <View style={styles.days}>
            <DayPair days={days} onChange={register.setDays} />
          </View>
          <Button title="Search" busy={searching} style={styles.search} onPress={register.search} />
        </View>
      ) : (
        <View style={styles.row}>
          <SearchBox
            // Another kind of keyboard needs another field.
            key={kind}
            value={typed}
            onChange={register.type}
            capitals={kind === 'register_number' ? 'characters' : 'none'}
            placeholder={kind === 'name' ? 'Enter name, email or phone' : 'Enter register number'}
            onSearch={register.search}
            style={styles.wide}
          />
          <Button
            small
            title="Search"
            disabled={!typed && who === 'student'}
            busy={searching}
            onPress={register.search}
          />
        </View>
      )}
      <Problem>{message}</Problem>
    </View>
  )
}

const styles = StyleSheet.create({
  box: { ...inColumn, gap: space.s, paddingHorizontal: space.l, paddingBottom: space.m },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  wide: { flex: 1 },
  /** On a low screen the button stands beside the days. */
  wrap: { flexDirection: 'row', flexWrap: 'wrap', gap: space.s },
  days: { flexGrow: 100, flexShrink: 1, flexBasis: 320 },
  search: { flexGrow: 1 },
})
