/*
 * Shows one participation with the score of its students. Title and date come from the route's
 * params, but description, students and total come from the record that StudentPartcipation
 * triggers on an observable just before it opens this page. That order matters: without a held
 * record the page still draws, with a count of 0 and the empty notice.
 */
import { mayInClassroom } from '@/core/user/rights'
import { FlatList, StyleSheet, Text, View } from 'react-native'
import { useHeld } from '@/core/hubs/hub'
import { observables } from '@/core/hubs/observables'
import { useInstitution } from '@/core/user/me'
import type { ClassParticipationRecord } from '@/records/people'
import { inColumn, space, text } from '@/ui/design'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Notice } from '@/ui/Notice'
import { PersonRow } from '@/ui/people/PersonRow'
import { RoomForFloating } from '@/ui/RoomForFloating'
import { Screen } from '@/ui/Screen'
import { ViewMoreText } from '@/ui/ViewMoreText'

/** Everybody's points for one thing. */
export function ParticipationSingleView({ route }: ScreenProps<'ParticipationSingleView'>) {
  const institution = useInstitution()
  const moves = useMoves()
  const { classroomRole, title, date } = route.params
  const participation = useHeld(observables.getStudentParticipationObservable) as
    | ClassParticipationRecord
    | undefined
  // `total` needs no default: it is read only inside a row, and without a record there are no
  // rows.
  const { description, students = [], total } = participation ?? {}
  // Those who may run the classroom can open profiles whatever the institution has set. For others
  // the flag decides, and a missing flag or missing `features` counts as not disabled, because the
  // negation of undefined is true.
  const hasProfiles = mayInClassroom(classroomRole, 'run') || !institution.features?.disableProfileNavigation
  return (
    <Screen title={title}>
      <FlatList
        ListFooterComponent={RoomForFloating}
        contentContainerStyle={inColumn}
        data={students}
        keyExtractor={({ user }) => String(user.id)}
        ListHeaderComponent={
          <View style={styles.head}>
            <Text style={text.note}>Created On : {date}</Text>
            <ViewMoreText text={description} numberOfLines={3} textStyle={text.body} />
            <Text style={text.heading}>Students: {students.length}</Text>
          </View>
        }
        ListEmptyComponent={<Notice text="No Data Found" />}
        renderItem={({ item: { user, score } }) => (
          <PersonRow
            person={user}
            registerNumber={user.regNo}
            onPress={hasProfiles ? () => moves.push('UserProfilePublicView', { user: user.id }) : undefined}
            end={
              <Text style={text.strong}>
                {score}/{total}
              </Text>
            }
          />
        )}
      />
    </Screen>
  )
}

const styles = StyleSheet.create({ head: { gap: space.s, padding: space.l } })
