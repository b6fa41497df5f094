/*
 * Loads the parents of one student and shows a card for each of the three. The route params choose
 * between the request for the user's own parents and the one by `userId`; the answer then goes
 * through `Loaded` to the cards.
 */
import { getParetDetailsApi, getParetDetailsForAdminApi } from '@/api/studentRecords'
import { useInstitution } from '@/core/user/me'
import type { ParentRecord } from '@/records/profile'
import { useLoad } from '@/ui/data/useLoad'
import { colors } from '@/ui/design'
import { Loaded } from '@/ui/Loaded'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Screen } from '@/ui/Screen'
import { ParentItem } from './ParentItem'

/** Father, mother and guardian of a student. */
export function ParentDetails({ route }: ScreenProps<'ParentDetails'>) {
  const moves = useMoves()
  const { userId, isMyprofile } = route.params
  // The fallback to an empty object matters because the render function below destructures the
  // answer, which would throw on null.
  const load = useLoad(
    ['parents', userId, isMyprofile],
    async () =>
      // No answer at all means that nobody is known.
      (await (isMyprofile ? getParetDetailsApi() : getParetDetailsForAdminApi(userId))) ?? {},
  )
  // Missing features count as allowed: only a truthy `disableProfileNavigation` turns this off.
  const hasProfiles = !useInstitution().features?.disableProfileNavigation
  // Gives undefined unless the parent can log in, the student is somebody else and profiles may be
  // opened; `ParentItem` then shows a row that can't be pressed.
  const opener = (parent?: ParentRecord) =>
    parent?.enableParentLogin && !isMyprofile && hasProfiles
      ? () => moves.push('UserProfilePublicView', { user: parent.id })
      : undefined
  return (
    <Screen title="Parent Details" scroll ground={colors.ground}>
      <Loaded load={load}>
        {({ father, mother, guardian }) => (
          <>
            <ParentItem header="Father" item={father} onOpen={opener(father)} />
            <ParentItem header="Mother" item={mother} onOpen={opener(mother)} />
            <ParentItem header="Guardian" item={guardian} onOpen={opener(guardian)} />
          </>
        )}
      </Loaded>
    </Screen>
  )
}
