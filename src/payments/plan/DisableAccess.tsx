/*
 * Sets when a student who does not pay loses access: not at all, a number of days after the plan
 * expires, or after a chosen date. It keeps no state of its own. Each tick or entry goes out
 * through set as a patch of the plan values, and the values and messages come back in from the
 * form that owns them.
 */
import { useWords } from '@/core/user/me'
import { DateField } from '@/ui/dates/DateField'
import type { Messages } from '@/ui/form/useForm'
import { FormField } from '@/ui/FormField'
import { Tick } from '@/ui/Tick'
import type { PlanValues } from './planForm'

interface Props {
  values: PlanValues
  messages: Messages
  /**
   * The names after the patch are fields the change concerns without giving them a new value, such
   * as days and disableOn when the tick above them is switched.
   */
  set(patch: Partial<PlanValues>, ...also: string[]): void
  today: Date
}

/** When a student who doesn't pay can't enter the classrooms any more. */
export function DisableAccess({ values, messages, set, today }: Props) {
  // automatic decides whether days or disableOn is shown. Switching it leaves both values in
  // place, so a typed 7 is there again after a look at the date.
  const { disables, automatic, days, disableOn } = values
  const { classroom, classroom_small } = useWords()
  return (
    <>
      <Tick
        label="Disable Access"
        checked={disables}
        onPress={() => set({ disables: !disables }, 'days', 'disableOn')}
        note={`You can disable access to their ${classroom_small}s if the student does not pay the fees on time.`}
      />
      {disables && (
        <>
          <Tick
            label="Automate Disable Access"
            checked={automatic}
            onPress={() => set({ automatic: !automatic }, 'disableOn')}
            note={`The system will automatically disable student access to their ${classroom_small}s when the plan expires.`}
          />
          {automatic ? (
            <FormField
              label="Days to Disable Access"
              hint="Enter how many days need to wait to disable access after the plan expires."
              placeholder="0"
              keyboard="digits"
              max={3}
              value={days}
              onChange={(typed) => set({ days: typed })}
              message={messages.days}
            />
          ) : (
            <DateField
              label="Disable After"
              hint={`${classroom} access will be disabled after this date if the fee is not paid.`}
              placeholder="Select"
              pattern="dd MMMM yyyy"
              value={disableOn}
              earliest={today}
              onChange={(day) => set({ disableOn: day })}
              message={messages.disableOn}
            />
          )}
        </>
      )}
    </>
  )
}
