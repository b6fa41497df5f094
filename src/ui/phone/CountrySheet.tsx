/*
 * Shows a sheet with a searchable list of countries and reports the one that is tapped. `Choice`
 * holds the search text, `countriesFor` turns it into the rows, and the chosen country is found
 * among them by its code. Search and names pass through `plain`, so accents and capitals make no
 * difference.
 */
import { useMemo, useState } from 'react'
import { FlatList, StyleSheet, Text, useWindowDimensions } from 'react-native'
import { BottomSheet } from '@/ui/BottomSheet'
import { colors, space, text } from '@/ui/design'
import { Notice } from '@/ui/Notice'
import { SearchBox } from '@/ui/SearchBox'
import { SheetFrame } from '@/ui/SheetFrame'
import { Touchable } from '@/ui/Touchable'
import { countries, flagOf, type Country } from './countries'

interface Props {
  visible: boolean
  chosen: Country
  /**
   * Picking doesn't call `onClose`; whoever shows the sheet has to set `visible` to false as well.
   */
  onPick(country: Country): void
  onClose(): void
}

export const CountrySheet = ({ visible, onClose, ...rest }: Props) => (
  <BottomSheet isVisible={visible} onForceCloseModal={onClose}>
    <Choice onClose={onClose} {...rest} />
  </BottomSheet>
)

/**
 * NFD splits an accented letter into the letter and its mark, and the marks are then dropped:
 * "Türkiye" becomes "turkiye" and "Åland" becomes "aland".
 */
const plain = (name: string) => name.normalize('NFD').replace(/\p{M}/gu, '').toLowerCase()

/** What people also call them. */
const otherNames: Record<string, string[]> = {
  AE: ['uae'],
  CI: ['ivory coast'],
  CZ: ['czech republic'],
  GB: ['uk', 'great britain', 'england', 'scotland', 'wales'],
  MM: ['burma'],
  NL: ['holland'],
  SZ: ['swaziland'],
  TR: ['turkey'],
  US: ['usa', 'america'],
}

/** The countries that a search means, by name or calling code, in alphabetical order. */
export function countriesFor(search: string): Country[] {
  // An empty search finds all countries, because each name includes the empty text. "uk" finds
  // Ukraine by its name and the United Kingdom by its other name.
  const wanted = plain(search.trim())
  // "+44" is compared as "44". A lone "+" leaves nothing, and without the check for that below,
  // every calling code would start with it and match.
  const digits = wanted.replace(/^\+/, '')
  // `filter` makes a new array, so sorting leaves the order of `countries` alone, which matters
  // where countries share a calling code. Comparing plain names puts Åland Islands before Albania
  // instead of after Zimbabwe.
  return countries
    .filter(
      ({ code, name, callingCode }) =>
        plain(name).includes(wanted) ||
        otherNames[code]?.some((other) => other.startsWith(wanted)) ||
        (!!digits && callingCode.startsWith(digits)),
    )
    .sort((a, b) => (plain(a.name) < plain(b.name) ? -1 : 1))
}

function Choice({ chosen, onPick, onClose }: Omit<Props, 'visible'>) {
  const { height } = useWindowDimensions()
  const [search, setSearch] = useState('')
  // Normalizing and sorting the whole table is repeated only for another search, not when the
  // window changes its height.
  const found = useMemo(() => countriesFor(search), [search])
  return (
    <SheetFrame title="Country" onClose={onClose} style={{ height: height - 100 }}>
      <SearchBox value={search} onChange={setSearch} placeholder="Search country" style={styles.search} />
      <FlatList
        data={found}
        keyExtractor={(country) => country.code}
        keyboardShouldPersistTaps="handled"
        ListEmptyComponent={<Notice text="No country found" />}
        renderItem={({ item }) => (
          <Touchable
            style={[styles.row, item.code === chosen.code && styles.chosen]}
            pressed="shade"
            onPress={() => onPick(item)}
            accessibilityState={{ selected: item.code === chosen.code }}
          >
            <Text style={styles.flag}>{flagOf(item)}</Text>
            <Text style={[text.body, styles.name]}>{item.name}</Text>
            <Text style={text.small}>+{item.callingCode}</Text>
          </Touchable>
        )}
      />
    </SheetFrame>
  )
}

const styles = StyleSheet.create({
  search: { marginHorizontal: space.l, marginBottom: space.s },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    minHeight: 50,
    paddingHorizontal: space.l,
  },
  chosen: { backgroundColor: colors.tint },
  flag: { width: 28, fontSize: 20 },
  name: { flex: 1 },
})
