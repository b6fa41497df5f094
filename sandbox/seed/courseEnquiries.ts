/*
 * Seeds enquiries for three courses by drawing on one shared list of askers, each course taking as
 * many as `counts` says from the top. The same people therefore appear under several courses, with
 * ids and times of their own. The contact details and the status follow from the position in the
 * list.
 */
import { table } from '../kernel/table'

export interface Remark {
  id: number
  message: string
  time: string
}

/** Somebody who asked about a course; `user` is 0 without an account. */
export interface Enquiry {
  id: number
  courseID: number
  user: number
  firstName: string
  lastName: string
  email: string
  phone: string
  status: 'new' | 'contacted' | 'offer_accepted' | 'offer_declined'
  time: string
  remarks: Remark[]
}

/**
 * Written from oldest to newest; the table turns them round.
 */
const talked = [
  'Called at noon, nobody answered.',
  'Spoke to the mother. She wants to know how large the groups are.',
  'Sent the timetable by mail.',
  'Asks for a trial lesson before deciding.',
  'Trial lesson on Saturday at 10, with Arjun.',
  'Liked the lesson. Compares the fee with another school.',
  'Offered to split the first fee into two parts.',
  'Will talk it over at home and call back.',
  'No call yet. Trying again on Monday.',
  'On holiday until the 14th.',
  'Back from holiday, wants to visit the building.',
  'Visited us. Very happy with the library!',
]

const askers = [
  'Sara Thomas',
  'Rehan Malik',
  'Joseph Mathew',
  'Swati Deshpande',
  'Karthik Raman',
  'Fatima Noor',
  'Alok Tiwari',
  'Nandini Shenoy',
  'Benny D’Souza',
  'Ritu Saxena',
  'Gurpreet Singh',
  'Malini Bhat',
  'Yusuf Pathan',
  'Charu Lamba',
  'Prakash Hegde',
  'Leela Varghese',
  'Sandeep Rana',
  'Trisha Dutta',
  'Mohan Pillai',
  'Zoya Ahmed',
  'Anil Kapadia',
  'Jyoti Rawat',
  'Dinesh Gowda',
]
const states = ['new', 'contacted', 'new', 'offer_declined', 'new', 'offer_accepted', 'contacted'] as const

/**
 * A count above the 23 askers adds nothing, since `slice` stops at the end of the list.
 */
const counts: [course: number, enquiries: number][] = [
  [401, 23],
  [402, 4],
  [405, 1],
]

export const enquiries = table<Enquiry>((world) =>
  counts.flatMap(([courseID, count]) =>
    askers.slice(0, count).map((name, at): Enquiry => {
      const [firstName = '', lastName = ''] = name.split(' ')
      // Leaves 100 ids for each course: the second asker of course 401 is 40101.
      const id = courseID * 100 + at
      // The first asker of each course is the one with an account, user 113; the others get 0 and
      // an address made from their first name and place.
      const hasAccount = at === 0
      return {
        id,
        courseID,
        user: hasAccount ? 113 : 0,
        firstName,
        lastName,
        email: hasAccount
          ? 'sara.thomas@greenridge.example'
          : `${firstName.toLowerCase()}.${at + 1}@post.example`,
        phone: hasAccount ? '+915550000113' : `+91555010${String(1000 + at * 37)}`,
        status: states[at % states.length]!,
        time: world.daysAgo(1 + at * 2, id),
        remarks:
          at === 1
            ? talked
                .map((message, turn) => ({
                  id: id * 20 + turn,
                  message,
                  time: world.daysAgo(14 - turn, turn * 60),
                }))
                .reverse()
            : [],
      }
    }),
  ),
)
