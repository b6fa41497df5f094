/*
 * Seeds the days on which tutors are away, and who takes their lessons. The rows are built from a
 * world that supplies the dates, so they move with its clock: a negative number of days ago lies
 * ahead, and the first ten characters of the time are kept as the day. A leave covers one day, so
 * a week away is several rows with ids that follow each other.
 */
import type { FileRef } from '../kernel/chat'
import { seedFile, seedFileSize } from '../kernel/files'
import { sizeOf } from '../kernel/chat'
import { table } from '../kernel/table'
import { enterprise } from './enterprise'

/** A tutor's leave for one day. */
export interface Leave {
  id: number
  tutor: number
  /** "2026-03-01" */
  date: string
  message: string
  /** 0 the whole day, 1 a half. */
  leaveType: 0 | 1
  file?: { ref: FileRef; name: string; type: string }
  /** The institution's id, and those of its organisations. */
  places: (string | number)[]
  /**
   * One for each lesson that is missed. Without a substitute nobody has taken it over.
   */
  entries: { schedule: number; subject: string; substitute?: number }[]
}

const note = {
  ref: {
    originalFile: seedFile('notebook.jpg'),
    originalFileSize: sizeOf(seedFileSize('notebook.jpg')),
    thumbnail: seedFile('notebook.jpg'),
  },
  name: 'Invitation.jpg',
  type: 'image/jpeg',
}

/**
 * The five days get the ids 61001 to 61005. In the later leave only the first lesson has a subject
 * and a substitute.
 */
export const leaves = table<Leave>((world) => [
  // Lakshmi is away this week; Kabir takes her mornings, nobody her evenings.
  ...[0, 1, 2, 3, 4].map((later) => ({
    id: 61_001 + later,
    tutor: 105,
    date: world.daysAgo(-later).slice(0, 10),
    message: 'Family wedding in Kochi',
    leaveType: 0 as const,
    places: [enterprise.enterpriseID],
    entries: [
      { schedule: 60_003, subject: 'Mechanics, revision', substitute: 106 },
      { schedule: 60_005, subject: '' },
      { schedule: 60_009, subject: '' },
    ],
  })),
  {
    id: 61_010,
    tutor: 104,
    date: world.daysAgo(-9).slice(0, 10),
    message: 'Conference of mathematics teachers: I speak at eleven.',
    leaveType: 0,
    file: note,
    places: [enterprise.enterpriseID],
    entries: [60_001, 60_002, 60_004, 60_007, 60_008, 60_010, 60_014, 60_015].map((schedule, at) => ({
      schedule,
      subject: at ? '' : 'Algebra, worksheet 4',
      substitute: at ? undefined : 106,
    })),
  },
])
