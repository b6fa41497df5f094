import type { StyleProp, ViewStyle } from 'react-native'

/** What the app asks of a conference, named and valued as the conference library has them. */

export const JitsiConnectionEvents = {
  CONNECTION_ESTABLISHED: 'connection.connectionEstablished',
  CONNECTION_FAILED: 'connection.connectionFailed',
  CONNECTION_DISCONNECTED: 'connection.connectionDisconnected',
} as const
export const JitsiConferenceEvents = {
  TRACK_ADDED: 'conference.trackAdded',
  TRACK_REMOVED: 'conference.trackRemoved',
  TRACK_MUTE_CHANGED: 'conference.trackMuteChanged',
  TRACK_AUDIO_LEVEL_CHANGED: 'conference.audioLevelsChanged',
  CONFERENCE_JOINED: 'conference.joined',
  CONFERENCE_LEFT: 'conference.left',
  CONFERENCE_FAILED: 'conference.failed',
  KICKED: 'conference.kicked',
  /** With a participant's id, and "active", "inactive", "interrupted" or "restoring". */
  PARTICIPANT_CONN_STATUS_CHANGED: 'conference.participant_conn_status_changed',
  USER_JOINED: 'conference.userJoined',
  USER_LEFT: 'conference.userLeft',
} as const
export const JitsiConnectionQualityEvents = {
  LOCAL_STATS_UPDATED: 'cq.local_stats_updated',
  REMOTE_STATS_UPDATED: 'cq.remote_stats_updated',
} as const
export const JitsiTrackEvents = {
  TRACK_MUTE_CHANGED: 'track.trackMuteChanged',
  TRACK_VIDEOTYPE_CHANGED: 'track.videoTypeChanged',
  LOCAL_TRACK_STOPPED: 'track.stopped',
} as const

interface Emits {
  addEventListener(event: string, listener: (...values: never[]) => void): void
  removeEventListener(event: string, listener: (...values: never[]) => void): void
}

/** A microphone, a camera or a screen, one's own or another participant's. */
export interface ConferenceTrack extends Emits {
  getType(): 'audio' | 'video'
  getVideoType(): 'camera' | 'desktop' | undefined
  /** A screen's begins with its owner's conference id and a "-". Not all tracks of all servers have names. */
  getSourceName?(): string | undefined
  getParticipantId(): string | undefined
  /** The id of the medium beneath it. */
  getTrackId(): string
  isLocal(): boolean
  isMuted(): boolean
  mute(): Promise<unknown>
  unmute(): Promise<unknown>
  dispose(): Promise<unknown>
  getOriginalStream(): MediaStream | undefined
}

export interface CommandValues {
  value: string
  attributes: Record<string, string>
}
export interface Command {
  value: string | number | boolean
  attributes?: object
}

/** One room with the people in it. */
export interface Conference extends Emits {
  join(): void
  leave(): Promise<unknown>
  myUserId(): string
  addTrack(track: ConferenceTrack): Promise<unknown>
  replaceTrack(old: ConferenceTrack | null, track: ConferenceTrack | null): Promise<unknown>
  /** Stays with the sender: whoever joins later gets it too. */
  sendCommand(name: string, command: Command): void
  sendCommandOnce(name: string, command: Command): void
  removeCommand(name: string): void
  /** `sender` is the participant whom the server names, whatever the command says. */
  addCommandListener(name: string, listener: (command: CommandValues, sender: string) => void): void
  setSenderVideoConstraint(height: number): Promise<unknown>
  setReceiverConstraints(constraints: object): void
}

export interface Connection extends Emits {
  connect(account: { id?: string; password?: string }): void
  disconnect(): Promise<unknown>
  initJitsiConference(name: string, options: object): Conference
}

export interface TrackOptions {
  devices: ('audio' | 'video' | 'desktop')[]
  resolution?: number
  facingMode?: 'user' | 'environment'
  maxFps?: number
  minFps?: number
  constraints?: object
}

export interface ConferenceLibrary {
  init(options: object): void
  isDesktopSharingEnabled(): boolean
  createConnection(options: object): Connection
  createLocalTracks(options: TrackOptions): Promise<ConferenceTrack[]>
}

export interface ConferenceVideoProps {
  track: ConferenceTrack
  /** `cover` crops the picture to fill the view, `contain` shows all of it. */
  fit?: 'cover' | 'contain'
  mirror?: boolean
  /** It lies over another one, which would hide it on Android. */
  above?: boolean
  style?: StyleProp<ViewStyle>
}

/** A place where the sound of a class can come out. */
export interface SoundDevice {
  type: 'EARPIECE' | 'BLUETOOTH' | 'SPEAKER' | 'HEADPHONES'
  uid: string
  selected: boolean
  /** Where a device can have several of a type. */
  name?: string
}
