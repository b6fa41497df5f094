/*
 * Lists somebody's phone numbers, email addresses and home address, with rows that start a call or
 * a mail. Contacts and address come from two separate requests, so one part can be shown while the
 * other is loading or has failed. The empty notice waits for both answers, and a failure is
 * reported only while one of them is missing.
 */
import { getUserAddressPublicApi, getUserContactsApi } from '@/api/viewedUser'
import { useSession } from '@/core/user/session'
import { showToast } from '@/core/common/toast'
import { dialAddress, mailAddress } from '@/platform/links'
import { openAddress } from '@/platform/openAddress'
import { addressLines } from '@/profile/addressLines'
import { EntryBlock, EntryRow } from '@/profile/EntryBlock'
import { CircularLoader } from '@/ui/CircularLoader'
import { useLoad } from '@/ui/data/useLoad'
import { colors } from '@/ui/design'
import type { ScreenProps } from '@/ui/navigation/routes'
import { FailedNotice, Notice } from '@/ui/Notice'
import { Screen } from '@/ui/Screen'
import { hidesDetails } from './hidesDetails'

/**
 * Phone and mail rows share this. A rejected opening, for instance on a device without a mail app,
 * ends in a toast instead of an unhandled rejection.
 */
const reach = (address: string) => void openAddress(address).catch(() => showToast('No app can open this'))

/** How somebody else can be reached. */
export function ContactDetails({ route }: ScreenProps<'ContactDetails'>) {
  const { userId } = route.params
  const contacts = useLoad(['publicContacts', userId], () => getUserContactsApi(userId))
  const place = useLoad(['publicAddress', userId], () => getUserAddressPublicApi(userId))
  const isHidden = useSession(hidesDetails)
  // The defaults let the blocks render before the answer, and with an answer that leaves out one
  // of the lists.
  const { phones = [], emails = [] } = contacts.data ?? {}
  const address = place.data?.permanentAddress
  // The first failure found stands for both, as there is room for one notice.
  const failed = contacts.failed ?? place.failed
  // Compared with undefined on purpose: null is an answer too, and means that nothing was given. A
  // plain truth test would keep "Not Provided" from appearing for such a person.
  const isAnswered = contacts.data !== undefined && place.data !== undefined
  return (
    <Screen title="Contact Details" scroll ground={colors.ground}>
      {contacts.loading && place.loading && !isHidden && <CircularLoader />}
      {!isHidden && (
        <>
          <EntryBlock title="Phone">
            {phones.map(({ id, country, contact = '' }) => {
              // Code and number are joined without a space, as in '+91' and '9876543210' giving
              // '+919876543210'. The same text is shown and dialled; without a country only the
              // number remains.
              const number = (country?.code ?? '') + contact
              return (
                <EntryRow
                  key={id}
                  title={number}
                  action={{
                    icon: 'call',
                    label: `Call ${number}`,
                    onPress: () => reach(dialAddress(number)),
                  }}
                />
              )
            })}
          </EntryBlock>
          <EntryBlock title="Email">
            {emails.map(({ id, contact = '' }) => (
              <EntryRow
                key={id}
                title={contact}
                action={{
                  icon: 'mail',
                  label: `Write to ${contact}`,
                  onPress: () => reach(mailAddress(contact)),
                }}
              />
            ))}
          </EntryBlock>
          <EntryBlock title="Address">
            {address && <EntryRow title={addressLines(address)} lines={6} />}
          </EntryBlock>
        </>
      )}
      {isAnswered && !phones.length && !emails.length && !address && <Notice text="Not Provided" />}
      {failed && !isAnswered && (
        <FailedNotice
          error={failed}
          retry={() => {
            // Both are asked again, whichever of them failed.
            contacts.reload()
            place.reload()
          }}
        />
      )}
    </Screen>
  )
}
