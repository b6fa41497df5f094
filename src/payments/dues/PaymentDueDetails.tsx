/*
 * Lists the due courses, each with its own way to pay, or asks for an address first when there is
 * none. The rows don't keep the list: they report back, and the loaded data is changed here. A row
 * that has fetched a newer list replaces the whole of it, while a successful payment takes out
 * just the course that was paid, without another load. When the last one goes, the notice that
 * nothing is due takes the place of the list.
 */
import { StyleSheet, Text, View } from 'react-native'
import { getAllDueCoursesApi } from '@/api/coursePurchase'
import { sameId } from '@/core/common/ids'
import { auth } from '@/core/user/session'
import { useWords } from '@/core/user/me'
import { AddressRequired } from '@/payments/road/AddressRequired'
import { useAddress } from '@/payments/road/useAddress'
import { useLoad } from '@/ui/data/useLoad'
import { useReloadOnFocus } from '@/ui/data/useReloadOnFocus'
import { colors, space, text } from '@/ui/design'
import { Icon } from '@/ui/Icon'
import { Loaded } from '@/ui/Loaded'
import { Notice } from '@/ui/Notice'
import { Screen } from '@/ui/Screen'
import { useMoves } from '@/ui/navigation/useMoves'
import { BounceAnimation } from './BounceAnimation'
import { PaymentDueItem } from './PaymentDueItem'

/** The courses that the student has to pay for now. */
export function PaymentDueDetails() {
  const moves = useMoves()
  const { courses_small } = useWords()
  // Only null asks for the address; any other value lets the list show.
  const address = useAddress()
  // The user's id is part of the key, so the lists of two users are kept apart.
  const load = useLoad(['dueCourses', auth.id], getAllDueCoursesApi)
  // A course may have been paid on another screen, so the list is loaded again on return.
  useReloadOnFocus(load.reload)
  // The refresh sign needs data that is already there but not current; a first load is left to the
  // Loaded wrapper.
  const refresh = { refreshing: !!load.data && !load.current, onRefresh: load.reload }
  return (
    <Screen title="Payment Due Details" scroll refresh={refresh} ground={colors.ground}>
      {address === null ? (
        <AddressRequired onClose={() => moves.close()} />
      ) : (
        <Loaded load={load}>
          {(due) =>
            due.length ? (
              <>
                <View style={styles.head}>
                  <BounceAnimation>
                    <Icon name="warning" size={24} color={colors.warning} />
                  </BounceAnimation>
                  <Text style={styles.words}>Your payment is due for the following {courses_small}!</Text>
                </View>
                {due.map((course) => (
                  <PaymentDueItem
                    key={course.id}
                    course={course}
                    onNewest={(newest) => load.change(() => newest)}
                    onPaymentSuccess={() =>
                      load.change((old) => old.filter(({ id }) => !sameId(id, course.id)))
                    }
                  />
                ))}
              </>
            ) : (
              <Notice icon="checkmark-circle-outline" text={`No ${courses_small} are due for the payment`} />
            )
          }
        </Loaded>
      )}
    </Screen>
  )
}

/**
 * The words take the width left beside the icon, so a long sentence wraps instead of running out
 * of the row.
 */
const styles = StyleSheet.create({
  head: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  words: { ...text.strong, flex: 1 },
})
