import { JitsiTrackEvents, type ConferenceTrack, type TrackOptions } from '@/platform/conference/types'
import { Emitter } from './Emitter'

/** What the others are told about a track; the media themselves say only which stream they belong to. */
export interface Source {
  stream: string
  kind: 'audio' | 'video'
  videoType?: 'camera' | 'desktop'
  muted: boolean
}

/** One medium, the user's own or another participant's. */
export class Track extends Emitter implements ConferenceTrack {
  owner = ''
  /** Tells the conference, which tells the others. */
  onChange: (() => void) | undefined
  onDispose: (() => unknown) | undefined

  constructor(
    readonly stream: MediaStream,
    public source: Source,
    readonly local: boolean,
  ) {
    super()
  }

  getType = () => this.source.kind
  getVideoType = () => this.source.videoType
  getSourceName = () => `${this.owner}-${this.source.videoType ?? 'audio'}-${this.source.stream.slice(0, 8)}`
  getParticipantId = () => this.owner || undefined
  getTrackId = () => this.stream.getTracks()[0]?.id ?? ''
  isLocal = () => this.local
  /** What its device or the browser has ended counts as muted, which nobody is told. */
  isMuted = () => this.source.muted || (this.local && this.stream.getTracks()[0]?.readyState === 'ended')
  getOriginalStream = () => this.stream

  /** The same for one's own switch and for what another participant tells. */
  setMuted(muted: boolean) {
    if (muted === this.isMuted()) return
    this.source = { ...this.source, muted }
    if (this.local) for (const medium of this.stream.getTracks()) medium.enabled = !muted
    this.onChange?.()
    this.emit(JitsiTrackEvents.TRACK_MUTE_CHANGED, this)
  }
  /** Another participant's, as that one describes it. */
  follow({ videoType, muted }: Source) {
    if (videoType === 'desktop' && !this.source.videoType) {
      this.source = { ...this.source, videoType }
      this.emit(JitsiTrackEvents.TRACK_VIDEOTYPE_CHANGED, videoType)
    }
    this.setMuted(muted)
  }
  mute = async () => this.setMuted(true)
  unmute = async () => this.setMuted(false)
  dispose = async () => {
    const removed = this.onDispose?.()
    for (const medium of this.stream.getTracks()) medium.stop()
    await removed
  }
}

function capture({ devices: [device], resolution = 360, facingMode, minFps, maxFps }: TrackOptions) {
  const { mediaDevices } = navigator
  if (device === 'desktop')
    return mediaDevices.getDisplayMedia({ video: { width: { max: 1280 }, height: { max: 720 } } })
  if (device === 'audio') return mediaDevices.getUserMedia({ audio: true })
  return mediaDevices.getUserMedia({
    video: { facingMode, height: { ideal: resolution }, frameRate: { min: minFps, max: maxFps } },
  })
}

export async function createLocalTracks(options: TrackOptions): Promise<Track[]> {
  const stream = await capture(options)
  const [device] = options.devices
  const track = new Track(
    stream,
    {
      stream: stream.id,
      kind: device === 'audio' ? 'audio' : 'video',
      videoType: device === 'audio' ? undefined : device === 'desktop' ? 'desktop' : 'camera',
      muted: false,
    },
    true,
  )
  stream.getTracks()[0]?.addEventListener('ended', () => track.emit(JitsiTrackEvents.LOCAL_TRACK_STOPPED))
  return [track]
}
