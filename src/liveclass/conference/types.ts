import type { ConferenceTrack } from '@/platform/conference/types'
import type { ClassroomRecord } from '@/records/classroom'
import type { Id } from '@/records/common'
import type { UserRecord } from '@/records/user'
import type { FakeParticipant } from './enums'

/** One entry of the participant list: a person, or the screen that somebody shares. */
export interface ParticipantRecord {
  /** The conference id; a shared screen's is its owner's, a "-" and a suffix. */
  jitsiUserID: string
  /** Empty until the participant's own announcement arrives: views leave such entries out. */
  firstName: string
  lastName: string
  avatar: string
  /** The id on the platform. */
  sorvaneUser: Id
  /** Marks the device in this run of its app, and never anybody's sign-in. */
  token: string
  joinedTime: string
  fakeParticipant?: FakeParticipant
}

export interface ConnectionStatsRecord {
  /** In percent. */
  connectionQuality?: number
  bitrate?: { download?: number; upload?: number }
  packetLoss?: { download?: number; upload?: number }
  transport?: {
    p2p?: boolean
    localCandidateType?: string
    remoteCandidateType?: string
    localip?: string
    ip?: string
    type?: string
    networkType?: string
  }[]
}

export type BroadcastStatus = 'init' | 'connecting' | 'connected' | 'disconnected'

export interface ConferenceStartRecord {
  /** Starts a new class; otherwise joins a running one. */
  broadcaster: boolean
  classroom: ClassroomRecord
  user: UserRecord
  /** The screen that shows the conference. */
  container: { setBroadcastStatus(status: BroadcastStatus): void }
  twoWayMode: boolean
}

export type Tracks = readonly ConferenceTrack[]
