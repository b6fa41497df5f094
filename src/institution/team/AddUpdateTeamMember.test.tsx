/*
 * Plays the case of a member whom a colleague removed while the sheet was open. It picks another
 * role, presses Update, and checks that no update is sent, that the user is told, and that the
 * owner hears of it without a member.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native'
import * as api from '@/api/team'
import * as toast from '@/core/common/toast'
import { AddUpdateTeamMember } from './AddUpdateTeamMember'

/**
 * The async `act` lets promises started by the press go on before the next step.
 */
const press = (role: string, name: string) =>
  act(async () => fireEvent.press(screen.getByRole(role, { name })))

test('a new role brings nobody back whom a colleague has removed', async () => {
  // The team holds only member 2, while the sheet is open for member 1.
  jest.spyOn(api, 'getClassroomTeamMembersApi').mockResolvedValue([{ id: 2, role: 'ADMIN' }])
  const update = jest.spyOn(api, 'updateClassroomTeamMemberApi')
  const said = jest.spyOn(toast, 'showFailure').mockReturnValue(undefined)
  const updated = jest.fn()
  render(
    <AddUpdateTeamMember
      team={{ kind: 'classroom', id: 501 }}
      selectedUser={{ id: 1, firstName: 'Farah', lastName: 'Siddiqui', role: 'ANALYST' }}
      isAddingTeamMember={false}
      onCancelPressed={jest.fn()}
      onTeamMemberUpdated={updated}
    />,
  )
  await press('radio', 'ADMIN')
  await press('button', 'Update')
  expect(update).not.toHaveBeenCalled()
  expect(said).toHaveBeenCalledWith('Farah Siddiqui is no longer in this team')
  expect(updated).toHaveBeenCalledWith('ADMIN', undefined)
})
