/*
 * Lists the tutors' register in pages, with a search by days, register number or name, and a sheet
 * for downloading it. useRegister holds the list and the search; RegisterSearch drives it, and the
 * days it reports as applied appear in a strip with a button that resets them. A row opens
 * TutorDetails with its record, and a deletion made there comes back through an observable. The
 * days of the download are kept apart from those of the search, so changing one leaves the other
 * alone.
 */
import { format } from 'date-fns/format'
import { parseISO } from 'date-fns/parseISO'
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import {
  getTutorsRegisterApi,
  searchTutorByRegisterNumberApi,
  searchTutorRegisterUsingNameApi,
} from '@/api/registers'
import { observables } from '@/core/hubs/observables'
import { dayText } from '@/core/common/times'
import { useMe } from '@/core/user/me'
import { RegisterRow } from '@/institution/registers/RegisterRow'
import { RegisterSearch } from '@/institution/registers/RegisterSearch'
import { useRegister, type Days } from '@/institution/registers/useRegister'
import type { TutorRegisterRecord } from '@/records/register'
import { useMerge } from '@/ui/data/useMerge'
import { pageSize } from '@/ui/data/usePagedList'
import { colors, inColumn, space, text, touch } from '@/ui/design'
import { HeaderButton } from '@/ui/HeaderButton'
import { Icon } from '@/ui/Icon'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { PagedFlatList } from '@/ui/PagedFlatList'
import { Screen } from '@/ui/Screen'
import { Touchable } from '@/ui/Touchable'
import { DownloadRegister } from './DownloadRegister'

/**
 * Writes a day for reading, with a short month name. parseISO takes a string without a time as
 * local midnight, whereas new Date would take it as UTC and could show the day before in zones
 * west of it.
 */
const long = (day: string) => format(parseISO(day), 'dd MMM yyyy')

/** The register of tutors, of the institution or of one of its organisations. */
export function TutorRegister({ route }: ScreenProps<'TutorRegister'>) {
  const moves = useMoves()
  const { organizationID } = useMe()
  const { navigationFrom, organizationId } = route.params ?? {}
  // From the drawer the organisation is the signed-in user's own; from elsewhere it is the one in
  // the route. Without route parameters it stays undefined.
  const organization = navigationFrom === 'drawer' ? organizationID : organizationId
  const [download, setDownload] = useState<Days>()
  const openDownload = () => {
    // Today is read at each opening, so the sheet starts afresh instead of with the days of an
    // earlier download. Setting the days is also what opens it, and setting undefined closes it.
    const today = dayText(new Date())
    setDownload({ start: today, end: today })
  }
  // list and applied are taken out for use on this screen; whatever remains belongs to the search,
  // which gets applied handed back below.
  const { list, applied, ...register } = useRegister<TutorRegisterRecord>({
    who: 'tutor',
    first: 'date',
    organization,
    size: pageSize(10, 30),
    onRefresh: 'empty',
    // The organisation is added here, since useRegister supplies just the page and the days.
    all: (index, size, start, end) => getTutorsRegisterApi(index, size, start, end, organization),
    byName: (index, size, typed) => searchTutorRegisterUsingNameApi(index, size, typed, organization),
    byNumber: searchTutorByRegisterNumberApi,
  })
  useMerge(list, observables.getTutorRegisterObservable, {
    // The event wraps the tutor beside its delete flag, so the record has to be taken out before
    // it can be matched with the list.
    record: ({ tutor }) => tutor,
    unknown: 'ignore',
  })
  return (
    <Screen
      title="Attendance Report"
      right={<HeaderButton label="Download" icon="download-outline" onPress={openDownload} />}
    >
      <RegisterSearch register={{ ...register, applied }} kinds={['date', 'register_number', 'name']} />
      {applied && (
        <View style={styles.applied}>
          <Text style={[text.small, styles.words]}>
            Showing Results from <Text style={styles.day}>{long(applied.start)}</Text> To{' '}
            <Text style={styles.day}>{long(applied.end)}</Text>
          </Text>
          <Touchable style={styles.close} onPress={register.reset} accessibilityLabel="Show all">
            <Icon name="close-circle" size={22} color={colors.faint} />
          </Touchable>
        </View>
      )}
      <PagedFlatList
        list={list}
        row={(tutor, place) => (
          <RegisterRow person={tutor} place={place} onPress={() => moves.goTo('TutorDetails', { tutor })} />
        )}
        empty="No Data Found"
      />
      <DownloadRegister
        days={download}
        onChange={setDownload}
        onClose={() => setDownload(undefined)}
        organization={organization}
      />
    </Screen>
  )
}

const styles = StyleSheet.create({
  applied: {
    ...inColumn,
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: space.l,
    backgroundColor: colors.tint,
  },
  words: { flex: 1 },
  day: { fontWeight: 'bold', color: colors.ink },
  close: { width: touch, height: touch, alignItems: 'center', justifyContent: 'center' },
})
