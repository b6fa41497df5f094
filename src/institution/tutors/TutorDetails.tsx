/*
 * Shows one tutor's register entry and the classrooms they teach, and lets those with the right
 * delete the register. The tutor comes whole through the route parameters, so nothing is fetched
 * here to draw the screen. Deleting starts at the header button, goes through useSecretDeletion,
 * which hands over a password, and ends by telling the other screens and closing this one.
 */
import { Text, View } from 'react-native'
import { deleteTutorRegisterApi } from '@/api/registers'
import { observables } from '@/core/hubs/observables'
import { showToast } from '@/core/common/toast'
import { useMe, useWords } from '@/core/user/me'
import { mayInInstitution } from '@/core/user/rights'
import { EntryCard } from '@/institution/registers/EntryCard'
import { LinkRow } from '@/institution/registers/LinkRow'
import { useOpenClassroom } from '@/institution/registers/useOpenClassroom'
import { text } from '@/ui/design'
import { HeaderButton } from '@/ui/HeaderButton'
import { placeText } from '@/ui/LeadingRow'
import { useMoves } from '@/ui/navigation/useMoves'
import type { ScreenProps } from '@/ui/navigation/routes'
import { Notice } from '@/ui/Notice'
import { fullName } from '@/ui/people/PersonRow'
import { Screen } from '@/ui/Screen'
import { useSecretDeletion } from '@/ui/useSecretDeletion'

/** One tutor of the register, with the classrooms that they teach. */
export function TutorDetails({ route }: ScreenProps<'TutorDetails'>) {
  const moves = useMoves()
  const me = useMe()
  const { tutor } = route.params
  // A tutor without classrooms gets an empty list, which leads to the notice below.
  const { id, classrooms = [] } = tutor
  const { classroom } = useWords()
  // opening is compared with each classroom's id, so only the row that is being opened looks busy.
  const { open, opening } = useOpenClassroom()
  // The hook only prepares the deletion: ask starts it from the header, and view has to be
  // rendered at the end of the screen for it to appear.
  const deletion = useSecretDeletion({
    title: 'Delete Register',
    text: `Are you sure you want to delete ${fullName(tutor)}'s register?`,
    send: (password) => deleteTutorRegisterApi(id, password),
    done() {
      // The event carries the whole tutor, because the register's list takes its record from that
      // field.
      observables.triggerTutorRegisterObservable({ delete: true, tutor })
      showToast('Deleted Successfully!')
      moves.close()
    },
  })
  return (
    <Screen
      scroll
      title={fullName(tutor)}
      right={
        mayInInstitution(me, 'changeRegisters') && (
          <HeaderButton label="Delete Register" icon="trash-outline" onPress={deletion.ask} />
        )
      }
    >
      <EntryCard person={tutor} />
      <View>
        <Text style={text.heading} accessibilityRole="header">
          {classroom}s
        </Text>
        {classrooms.map(({ id: room, name }, place) => (
          <LinkRow
            key={room}
            number={placeText(place)}
            title={name}
            busy={opening === room}
            onPress={() => open(room)}
          />
        ))}
        {!classrooms.length && <Notice text={`No ${classroom}s Available`} />}
      </View>
      {deletion.view}
    </Screen>
  )
}
