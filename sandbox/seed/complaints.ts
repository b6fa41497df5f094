/*
 * Seeds three complaints with their conversations, two open and one closed. Each compact entry in
 * `said` is unfolded into a full record, with ids and times worked out from its position.
 */
import { table } from '../kernel/table'
import type { WorkFile } from './assignments'

export interface ComplaintMessage {
  id: number
  sender: number
  message: string
  time: string
  attachments: WorkFile[]
  /**
   * Starts with the sender alone, so a seeded reply is still unread for the person who complained.
   */
  readBy: number[]
}

export interface Complaint {
  id: number
  subject: string
  user: number
  organization?: number
  time: string
  closed?: { user: number; time: string }
  messages: ComplaintMessage[]
}

const said: [subject: string, user: number, closed: boolean, ...messages: [number, string][]][] = [
  [
    'The lift of the west wing',
    108,
    false,
    [108, 'It has been out of order for two weeks. Ishaan is on crutches.'],
    [102, 'The mechanic comes on Thursday. Until then his classes move to the ground floor.'],
  ],
  ['Sound in the evening class', 110, false, [110, 'I only hear every second word.']],
  [
    'Wrong invoice',
    107,
    true,
    [107, 'Anaya’s fee was charged twice.'],
    [102, 'Refunded. Sorry for the trouble!'],
  ],
]

/**
 * Later entries are older. The third was raised 11 days ago, answered a day later and closed 6
 * days ago by user 102. Message ids leave ten places for each complaint, here 9620 and 9621.
 */
export const complaints = table<Complaint>((world) =>
  said.map(([subject, user, closed, ...messages], at) => ({
    id: 9_501 + at,
    subject,
    user,
    time: world.daysAgo(3 + at * 4, at + 30),
    closed: closed ? { user: 102, time: world.daysAgo(2 + at * 2, at) } : undefined,
    messages: messages.map(([sender, message], turn) => ({
      id: 9_600 + at * 10 + turn,
      sender,
      message,
      time: world.daysAgo(3 + at * 4 - turn, at * 10 + turn + 40),
      attachments: [],
      readBy: [sender],
    })),
  })),
)
