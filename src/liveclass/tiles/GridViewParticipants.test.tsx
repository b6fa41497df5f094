/*
 * Fills the live class state with forty people, draws the upright grid and counts how many tiles
 * get mounted. The mocked tile reports its id from an effect that runs on mount, so a recorded
 * call means a picture made anew. After that one far-off person speaks, and the calls recorded
 * since the first drawing are compared.
 */
import { act, render } from '@testing-library/react-native'
import { useEffect } from 'react'
import type { ParticipantRecord } from '@/liveclass/conference/types'
import { tell } from '@/liveclass/state/running'
import { GridViewParticipants } from './GridViewParticipants'

const mockMade = jest.fn()
function MockTile({ user: { jitsiUserID } }: { user: ParticipantRecord }) {
  useEffect(() => void mockMade(jitsiUserID), [jitsiUserID])
  return null
}
jest.mock('./Participant', () => ({ Participant: MockTile }))

test('somebody out of sight who speaks comes to the front, and all other tiles stay', () => {
  jest.useFakeTimers()
  const view = { broadcast: { uID: 'p0', amIAdmin: true }, classroom: { id: 1 }, isPortrait: true }
  act(() => {
    tell({ type: 'joined', me: 'p0' })
    for (let i = 0; i < 40; i++) {
      const jitsiUserID = `p${i}`
      const who = {
        jitsiUserID,
        firstName: jitsiUserID,
        token: jitsiUserID,
        sorvaneUser: i + 1,
        joinedTime: '',
      }
      tell({ type: 'arrived', id: jitsiUserID })
      tell({ type: 'announced', who: who as unknown as ParticipantRecord })
    }
    jest.runAllTimers()
  })
  render(<GridViewParticipants {...(view as unknown as Parameters<typeof GridViewParticipants>[0])} />)
  const first = mockMade.mock.calls.length
  expect(first).toBeLessThan(20)
  act(() => {
    tell({ type: 'spoke', id: 'p39', visible: 6, front: 1 })
    jest.runAllTimers()
  })
  // p39 is mounted for the first time, at the second place; a neighbour that had been remounted
  // would add its own id here.
  expect(mockMade.mock.calls.slice(first)).toEqual([['p39']])
})
