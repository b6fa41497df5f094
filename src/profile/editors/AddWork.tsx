/*
 * Lets the user fill in one job and stores it, making its company first if that has no id yet.
 * Saving runs in a fixed order: the town is settled, then the company is made with that town, then
 * the entry is stored with both ids. The company's id is written back to the form between the last
 * two steps, so a failure in the last one leaves it there for the next try. The stored entry is
 * then announced to the list of jobs and the page closes.
 */
import { useState } from 'react'
import { createOrganizationSimpleApi, getUserWorksApi, searchCompanyApi } from '@/api/educationAndWork'
import { sameId } from '@/core/common/ids'
import { pageObservable } from '@/core/hubs/profilePageObservable'
import { maker } from '@/core/services/maker'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { useMaker } from '@/ui/data/useMaker'
import { knownTown } from '@/ui/form/knownTown'
import { pickValue } from '@/ui/form/pickValue'
import { PlaceFields } from '@/ui/form/PlaceFields'
import { useRecordForm } from '@/ui/form/useRecordForm'
import type { ScreenProps } from '@/ui/navigation/routes'
import { NonEditableField } from '@/ui/NonEditableField'
import { Screen } from '@/ui/Screen'
import { useMoves } from '@/ui/navigation/useMoves'
import { PeriodFields } from './PeriodFields'
import { saveWork, workChecks, workOf, workParts } from './workForm'

/** Adds or changes a place where the user works or has worked. */
export function AddWork({ route }: ScreenProps<'AddWork'>) {
  const moves = useMoves()
  const { workId } = route.params ?? {}
  // Also decides how the stored entry is announced: as added when there was no id, as changed
  // otherwise.
  const isEdit = workId !== undefined
  const form = useRecordForm(
    isEdit ? ['work', workId] : null,
    async () => (await getUserWorksApi()).find(({ id }) => sameId(id, workId!)) ?? null,
    { read: workOf, checks: workChecks, together: workParts, isCovered: true },
  )
  const { company, designation } = form.values
  const once = useMaker()
  // A second maker, apart from the one for the entry, because one save can make two things. The
  // state initializer keeps the same maker across renders.
  const [companyOnce] = useState(() => maker())
  const saving = useAction(
    () =>
      form.save(async (values) => {
        const { countryID: country, stateID: state } = values
        let { companyID } = values
        // Has to come first, as both the company and the entry are stored with this town.
        const townID = await knownTown(values)
        if (!companyID) {
          const made = { organizationName: company, postCode: '', organizationType: [] }
          const stored = await companyOnce(
            createOrganizationSimpleApi({ ...made, city: townID, country, state }),
            {
              // Looks the company up under its typed name; find then takes an exact match, so
              // "Acme" doesn't match "ACME" or "Acme Ltd".
              list: () => searchCompanyApi(company),
              find: (found) => found.find(({ name }) => name === company),
            },
          )
          companyID = stored.id
          // Another try must not make it twice.
          form.set({ companyID })
        }
        // The two ids come after the spread to override the older ones in values, which was read
        // before form.set. With companyID 0 in values and 57 just made, 57 is sent.
        return saveWork({ ...values, townID, companyID }, workId, once)
      }),
    {
      cover: true,
      failed: 'Something went wrong. Please try again',
      saved: (stored) => stored && pageObservable.triggerWorkObservable({ ...stored, isAdded: !isEdit }),
      done: () => moves.close(),
    },
  )
  // A newly typed company comes back with id 0, so the next save makes it. When nothing is picked,
  // the form stays as it is.
  async function pickCompany() {
    const picked = await pickValue(moves, 'company')
    if (picked) form.set({ company: picked.name, companyID: picked.id })
  }
  async function pickDesignation() {
    const picked = await pickValue(moves, 'designation')
    if (picked) form.set({ designation: picked.name })
  }
  // The button starts the save after form.check() has passed; otherwise the messages show at the
  // fields.
  return (
    <Screen
      title={isEdit ? 'Edit Work' : 'Add Work'}
      until={form.until}
      scroll
      footer={<Button title="Save" busy={saving.busy} onPress={() => form.check() && saving.start()} />}
    >
      <NonEditableField
        label="Company"
        placeholder="Select your company"
        value={company}
        message={form.messages.company}
        onPress={() => void pickCompany()}
      />
      <NonEditableField
        label="Designation"
        placeholder="Select your designation"
        value={designation}
        message={form.messages.designation}
        onPress={() => void pickDesignation()}
      />
      <PlaceFields place={form.values} messages={form.messages} onChange={(change) => form.set(change)} />
      <PeriodFields
        period={form.values}
        messages={form.messages}
        onChange={(change) => form.set(change)}
        nowText="I'm currently working here."
      />
    </Screen>
  )
}
