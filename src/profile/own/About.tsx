/*
 * Lists the signed-in user's phones, e-mails and address, and lets those who may edit add or
 * delete them. Phones and e-mails come from one load, the address from another, so each has its
 * own loading and failure state. Rows added on other screens arrive through observables and are
 * merged into the loaded record, while deletions go through removeRow, which gets the same editing
 * function. A viewer without the right to edit sees just the sections that have content, or a
 * notice once both loads are known to be empty.
 */
import { useRef } from 'react'
import { StyleSheet, Text, View, type ScrollView } from 'react-native'
import { deleteEmailApi, deletePhoneNumberApi, getUserContactsApi } from '@/api/contactDetails'
import { useObservable } from '@/core/hubs/hub'
import { pageObservable } from '@/core/hubs/profilePageObservable'
import { UserRole } from '@/core/common/enums'
import { auth, user, useSession } from '@/core/user/session'
import { useInstitution } from '@/core/user/me'
import { addressLines } from '@/profile/addressLines'
import { EntryBlock, EntryRow } from '@/profile/EntryBlock'
import type { UserContactRecord } from '@/records/profile'
import { AddRow } from '@/ui/AddRow'
import { useAsk, toDelete } from '@/ui/ask'
import { CircularLoader } from '@/ui/CircularLoader'
import { useLoad } from '@/ui/data/useLoad'
import { merged } from '@/ui/data/useMerge'
import { useReloadOnFocus } from '@/ui/data/useReloadOnFocus'
import { colors, radius, space, text } from '@/ui/design'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { FailedNotice, Notice } from '@/ui/Notice'
import { Screen } from '@/ui/Screen'
import { removeRow } from '@/profile/removeRow'
import { useOwnAddress } from './useOwnAddress'

/** Only the service decides who sees an entry. */
const privacyText = (privacy?: number) => (privacy ? 'Private' : 'Public')

/** How the signed-in user can be reached. */
export function About({ route }: ScreenProps<'AboutForMyProfile'>) {
  const moves = useMoves()
  // The right to edit is not worked out here: the screen that opens this one passes it as a
  // parameter. The focus 'address' makes the page scroll to the address section.
  const { canEditProfile: canEdit, focus } = route.params
  const page = useRef<ScrollView>(null)
  const ask = useAsk()
  const load = useLoad(['contacts', auth.id], getUserContactsApi)
  useReloadOnFocus(load.reload)
  const { address, load: place } = useOwnAddress()
  // undefined means that the address has not been learned yet, null that there is none. Only the
  // first keeps the address button disabled and its loader in place.
  const isPlaceKnown = address !== undefined
  const { phones = [], emails = [] } = load.data ?? {}
  // A failed load counts as ready too, so phones and e-mails can still be added when the list
  // could not be fetched.
  const isReady = load.data !== undefined || !!load.failed

  // Called in two steps: change('phones') gives a function that takes an edit of the rows, which
  // is the form removeRow receives. The edit replaces that one list and copies the rest of the
  // record, so changing phones leaves emails as they were. A list that the record lacks is edited
  // as an empty one.
  const change =
    <K extends keyof UserContactRecord>(kind: K) =>
    (edit: (rows: readonly NonNullable<UserContactRecord[K]>[number][]) => unknown[]) =>
      load.change((old) => ({ ...old, [kind]: edit(old[kind] ?? []) }))
  const added = { unknown: 'end' } as const
  // AddPhone triggers this after saving. Rows are matched by id, so a phone that a reload has
  // already brought is recognised as the same row.
  useObservable(pageObservable.getPhoneObservable, (phone) =>
    change('phones')((rows) => [...merged(rows, phone, false, ({ id }) => id, added)]),
  )
  // The same path for AddEmail, on the other list of the record.
  useObservable(pageObservable.getEmailObservable, (email) =>
    change('emails')((rows) => [...merged(rows, email, false, ({ id }) => id, added)]),
  )

  // Builds the delete action of one row. The text in what serves both as the label and in the
  // question, so it has to tell the user which row is meant.
  const deletion = (what: string, remove: () => Promise<void>) => ({
    icon: 'trash' as const,
    label: `Delete ${what}`,
    danger: true,
    // Nothing is removed unless the question is answered with yes. The removal is not awaited, so
    // the press ends at once and whatever follows is up to remove.
    async onPress() {
      const yes = await ask(toDelete('Delete', `Are you sure you want to delete '${what}'?`))
      if (yes) void remove()
    },
  })
  // One element used below both lists, since phones and e-mails share a load. It is false when
  // nothing loads, which React renders as nothing.
  const waiting = load.loading && <CircularLoader style={styles.waiting} />
  // At most one failure notice appears: the one for the address waits until the contacts have no
  // failure. Each is also held back while older data can still be shown.
  return (
    <Screen title="Contact Details" scroll scrollRef={page} ground={colors.ground}>
      <WhoseDetails />
      {load.failed && !load.data && <FailedNotice error={load.failed} retry={load.reload} />}
      {place.failed && !isPlaceKnown && !load.failed && (
        <FailedNotice error={place.failed} retry={place.reload} />
      )}
      {(canEdit || phones.length > 0) && (
        <View>
          {canEdit && (
            <AddRow
              verb="Add"
              noun="Phone"
              disabled={!isReady}
              style={styles.add}
              onPress={() => moves.goTo('AddPhone')}
            />
          )}
          <EntryBlock title={canEdit ? undefined : 'Phone'}>
            {phones.map((phone) => {
              // Code and number are joined without a space in the title but with one in the delete
              // question: '+91' and '12345' give '+9112345' and '+91 12345'. Without a country the
              // code is empty, and trim removes the space left in front.
              const { id, country, contact = '', privacy } = phone
              const code = country?.code ?? ''
              return (
                <EntryRow
                  key={id}
                  title={code + contact}
                  subtitle={privacyText(privacy)}
                  action={
                    canEdit
                      ? deletion(`${code} ${contact}`.trim(), () =>
                          removeRow(change('phones'), phone, deletePhoneNumberApi, load.reload),
                        )
                      : undefined
                  }
                />
              )
            })}
          </EntryBlock>
          {waiting}
        </View>
      )}
      {(canEdit || emails.length > 0) && (
        <View>
          {canEdit && (
            <AddRow
              verb="Add"
              noun="Email"
              disabled={!isReady}
              style={styles.add}
              onPress={() => moves.goTo('AddEmail')}
            />
          )}
          <EntryBlock title={canEdit ? undefined : 'Email'}>
            {emails.map((email) => (
              <EntryRow
                key={email.id}
                title={email.contact ?? ''}
                subtitle={privacyText(email.privacy)}
                action={
                  canEdit
                    ? deletion(email.contact ?? '', () =>
                        removeRow(change('emails'), email, deleteEmailApi, load.reload),
                      )
                    : undefined
                }
              />
            ))}
          </EntryBlock>
          {waiting}
        </View>
      )}
      {(canEdit || address) && (
        <View
          onLayout={({ nativeEvent }) => {
            // The position is known only after layout, so scrolling happens here and not on mount.
            // It runs again when the section moves, for example when phones arrive above it, and
            // so keeps the address in view.
            if (focus === 'address') page.current?.scrollTo({ y: nativeEvent.layout.y, animated: true })
          }}
        >
          {canEdit && (
            <AddRow
              verb={address ? 'Edit' : 'Add'}
              noun="Address"
              icon={address ? 'pencil' : 'add'}
              disabled={!isReady || !isPlaceKnown}
              style={styles.add}
              onPress={() => moves.goTo('AddAddress')}
            />
          )}
          <EntryBlock title={canEdit ? undefined : 'Address'}>
            {!!address?.town && (
              <EntryRow title={addressLines(address)} lines={6} subtitle={privacyText(address.privacy)} />
            )}
          </EntryBlock>
          {!isPlaceKnown && place.loading && <CircularLoader style={styles.waiting} />}
        </View>
      )}
      {!canEdit && load.data && isPlaceKnown && !phones.length && !emails.length && !address && (
        <Notice text="No Data" />
      )}
    </Screen>
  )
}

/** Staff of an institution belong to several: here they see which one knows these details. */
function WhoseDetails() {
  // Both come from the institution now in use, so the name shown changes with it.
  const { enterpriseID, name } = useInstitution()
  // Both conditions must hold: no organizationID on the user, and the role of admin or analyst. An
  // admin with an organizationID sees no line.
  const isShown = useSession(
    () => !user.organizationID && (user.role === UserRole.ADMIN || user.role === UserRole.ANALYST),
  )
  // For this one enterprise the line stays hidden whatever the role.
  if (!isShown || enterpriseID === 'TAVRIN') return null
  return (
    <Text style={styles.whose}>
      Showing details of <Text style={styles.name}>{name}</Text>
    </Text>
  )
}

const styles = StyleSheet.create({
  add: { paddingTop: 0, paddingBottom: space.s },
  waiting: { paddingVertical: space.m },
  whose: { ...text.small, padding: space.m, borderRadius: radius.m, backgroundColor: colors.tint },
  name: { fontWeight: '700', color: colors.ink },
})
