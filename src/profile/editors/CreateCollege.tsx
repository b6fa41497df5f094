/*
 * Takes over an education entry whose school has no id, asks for the school's place, makes the
 * school and stores the entry with it. The entry arrives complete in the route's data and isn't
 * changed here; the form holds the place and, after a first success, the id of the school. Saving
 * settles the town, makes the school unless the form already has its id, and hands both to
 * saveEducation. Leaving the page goes through a question, because the entry hasn't been stored at
 * that point.
 */
import { useState } from 'react'
import { StyleSheet, Text, View } from 'react-native'
import { createOrganizationSimpleApi, searchScoolsApi } from '@/api/educationAndWork'
import { maker } from '@/core/services/maker'
import type { Id } from '@/records/common'
import { useAsk } from '@/ui/ask'
import { Button } from '@/ui/Button'
import { useAction } from '@/ui/data/useAction'
import { useMaker } from '@/ui/data/useMaker'
import { space, text } from '@/ui/design'
import { knownTown } from '@/ui/form/knownTown'
import { required } from '@/ui/form/patterns'
import { noPlace, PlaceFields, placeMessages, type Place } from '@/ui/form/PlaceFields'
import { useForm } from '@/ui/form/useForm'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { useLeaveGuard } from '@/ui/navigation/useLeaveGuard'
import { Screen } from '@/ui/Screen'
import { saveEducation, tellEducation } from './educationForm'

const educational = 1

/**
 * The id sits among the form's values so that it outlives a failed save and is dropped together
 * with the place it belongs to.
 */
interface School extends Place {
  /** Once it has been made. */
  schoolID: Id
}

/**
 * Checks the parts of the place; the id isn't typed, so it has no message of its own.
 */
const checks = [{ test: (school: School) => required(school, placeMessages) }]

/** Asks where a school lies that the platform doesn't know yet, makes it, and stores the entry that waits for it. */
export function CreateCollege({ route }: ScreenProps<'CreateCollege'>) {
  const moves = useMoves()
  const { data } = route.params
  const ask = useAsk()
  const form = useForm<School>({ ...noPlace, schoolID: 0 }, checks)
  const once = useMaker()
  // Separate from the maker of the entry, since the school and the entry are made one after the
  // other in the same save.
  const [schoolOnce] = useState(() => maker())
  const saving = useAction(
    async (place: School) => {
      const { countryID: country, stateID: state } = place
      let { schoolID } = place
      // Needed before the school is made, as the school is stored with this town as its city.
      const townID = await knownTown(place)
      // Anything but 0 means that an earlier try made the school and failed later, so this one
      // goes straight to the entry.
      if (!schoolID) {
        const school = { organizationName: data.school, postCode: '', organizationType: [educational] }
        const stored = await schoolOnce(
          createOrganizationSimpleApi({ ...school, city: townID, country, state }),
          {
            list: () => searchScoolsApi(data.school),
            // Takes a school whose name equals the typed one exactly, including its case.
            find: (found) => found.find(({ name }) => name === data.school),
          },
        )
        schoolID = stored.id
        // Another try must not make it twice.
        form.set({ schoolID })
      }
      // data still carries the id of an entry that is being edited, so this changes that entry or
      // adds a new one.
      return saveEducation(data, schoolID, once)
    },
    {
      cover: true,
      failed: 'Something went wrong. Try again later',
      saved: (stored) => tellEducation(stored, data),
      done: () => moves.close(),
    },
  )
  // Leaving gives up the typed entry, as its own form was replaced by this page.
  async function askLeave() {
    const leaves = await ask({
      title: 'Alert',
      text: "Are you sure to leave from this page? Your education details is not saved yet. To save your education you have to provide your college/school's location too.",
      tone: 'danger',
      yes: 'Leave page',
      no: 'Continue editing',
    })
    if (leaves) moves.close()
  }
  useLeaveGuard(true, () => void askLeave())
  // Passes on the values that the check returned; nothing is sent when it returns none.
  const save = () => {
    const valid = form.check()
    if (valid) saving.start(valid)
  }
  return (
    <Screen title="Create College" scroll footer={<Button title="Save" busy={saving.busy} onPress={save} />}>
      <View style={styles.head}>
        <Text style={text.heading}>Tell us where is your college/school located</Text>
        <Text style={text.small}>{"For future purpose we need your college/schools's location"}</Text>
      </View>
      <PlaceFields
        place={form.values}
        messages={form.messages}
        // A school that was made in another town isn't this one.
        onChange={(change) => form.set({ ...change, schoolID: 0 })}
      />
    </Screen>
  )
}

const styles = StyleSheet.create({ head: { gap: space.xs } })
