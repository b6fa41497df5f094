import { somethingWrong } from '@/core/services/failure'
import { showFailure } from '@/core/common/toast'
import { broadcastObservables } from '@/liveclass/state/broadcastObservables'
import {
  createVirtualParticipant,
  getLargeVideoUser,
  getOriginalJitsiUserID,
  setLargeVideoUser,
} from '@/liveclass/state/participantState'
import { playSound } from '@/platform/conference'
import {
  JitsiTrackEvents,
  type ConferenceLibrary,
  type ConferenceTrack,
  type TrackOptions,
} from '@/platform/conference/types'
import { showCameraError, showMicError } from './alerts'
import { ConferenceMembers } from './ConferenceMembers'
import { FakeParticipant, MediaDevice, MediaType, VideoQuality, VideoType } from './enums'
import { inTurn, listen } from './listen'

/** Louder than this, somebody speaks and is shown large. */
const speech = 0.2
const settle = 200

const isScreen = (track: ConferenceTrack) =>
  track.getType() === MediaType.VIDEO && track.getVideoType() === VideoType.DESKTOP

/** The user's own microphone, camera and screen, and what the others send. */
export class ConferenceMedia extends ConferenceMembers {
  audioTrack: ConferenceTrack | undefined
  videoTrack: ConferenceTrack | undefined
  desktopVideoTrack: ConferenceTrack | undefined
  _frontCamera = true
  _cameraMute = true
  protected library: ConferenceLibrary | undefined
  /** The user has left: whatever is still being opened closes again. */
  protected isOver = false
  #videoQuality: number = VideoQuality.SD
  #screenSharing = false
  #screenShareProcessing = false
  readonly #ends = new Map<ConferenceTrack, () => void>()
  readonly #moving = new Set<ConferenceTrack>()
  readonly #microphone = inTurn()
  readonly #camera = inTurn()

  get videoQuality() {
    return this.#videoQuality
  }
  get canShareScreen() {
    return !!this.library?.isDesktopSharingEnabled()
  }
  get screenSharing() {
    return this.#screenSharing
  }

  /** A shared screen counts as a participant of its own. */
  getParticipantIDFromTrack(track: ConferenceTrack): string {
    const source = track.getSourceName?.()
    const owner = track.getParticipantId() || getOriginalJitsiUserID(source)
    return isScreen(track) ? source || `${owner}-screen` : owner
  }

  // What the conference reports

  protected onTrackAdded = (track: ConferenceTrack) => {
    const id = this.getParticipantIDFromTrack(track)
    this.#ends.get(track)?.()
    const stop = listen(track, {
      [JitsiTrackEvents.TRACK_MUTE_CHANGED]: () => this.#onMuteChanged(track),
      [JitsiTrackEvents.TRACK_VIDEOTYPE_CHANGED]: () => this.#onTypeChanged(track),
    })
    const silence = track.getType() === MediaType.AUDIO && !track.isLocal() ? playSound(track) : undefined
    this.#ends.set(track, () => {
      stop()
      silence?.()
    })
    this.startTracks(id)
    if (isScreen(track) && !track.isMuted()) this.#showScreen(track, id)
    this.changeTracks(id, (old) => [...old.filter((other) => other !== track), track])
  }

  protected onTrackRemoved = (track: ConferenceTrack) => {
    this.#moving.delete(track)
    this.#ends.get(track)?.()
    this.#ends.delete(track)
    const [id] = [...this._remoteTracks].find(([, tracks]) => tracks.includes(track)) ?? []
    if (id === undefined) return
    if (this.participants.some(({ jitsiUserID, fakeParticipant }) => jitsiUserID === id && fakeParticipant))
      this.removeParticipant(id)
    this.changeTracks(id, (old) => old.filter((other) => other !== track))
  }

  #showScreen(track: ConferenceTrack, id: string) {
    const owner = track.getParticipantId() || getOriginalJitsiUserID(id)
    const kind = track.isLocal() ? FakeParticipant.LocalScreenShare : FakeParticipant.RemoteScreenShare
    createVirtualParticipant(owner, id, kind)
  }

  #onMuteChanged(track: ConferenceTrack) {
    if (!isScreen(track)) return
    const id = this.getParticipantIDFromTrack(track)
    if (track.isMuted()) this.removeParticipant(id)
    else this.#showScreen(track, id)
  }

  /** A camera that turns into a screen moves to an entry of its own, and back again. */
  #onTypeChanged(track: ConferenceTrack) {
    this.onTrackRemoved(track)
    this.#moving.add(track)
    setTimeout(() => {
      if (this.#moving.delete(track) && !this.isOver) this.onTrackAdded(track)
    }, settle)
  }

  protected onAudioLevel = (userID: string, audioLevel: number) => {
    if (audioLevel > speech && userID !== this.uID && userID !== getLargeVideoUser())
      setLargeVideoUser(userID)
    broadcastObservables.triggerRemoteAudioLevelObservable({ userID, audioLevel })
  }

  protected endTracks() {
    for (const end of this.#ends.values()) end()
    this.#ends.clear()
    for (const track of [this.videoTrack, this.audioTrack, this.desktopVideoTrack]) {
      if (!track) continue
      const stream = track.getOriginalStream()
      void track.dispose().catch(() => undefined)
      this.stopMediaStream(stream)
    }
    this.audioTrack = this.videoTrack = this.desktopVideoTrack = undefined
  }

  // Opening and sending

  async #open(options: TrackOptions): Promise<ConferenceTrack | undefined> {
    if (!this.library || this.isOver) return
    const tracks = await this.library.createLocalTracks(options)
    if (!this.isOver)
      return tracks.find((track) => options.devices[0] === 'audio' || track.getType() === 'video')
    for (const track of tracks) void track.dispose()
  }

  /** Before the conference is joined a track only waits. The answer is false when it is refused. */
  async #send(track: ConferenceTrack, old?: ConferenceTrack): Promise<boolean> {
    if (!this._isJoined || !this._room) return true
    try {
      await (old ? this._room.replaceTrack(old, track) : this._room.addTrack(track))
      return true
    } catch (error) {
      console.warn('A track could not be sent', error)
      return false
    }
  }
  protected async sendWaitingTracks() {
    for (const track of [this.audioTrack, this.videoTrack]) if (track) await this.#send(track)
  }

  /** The device may be taken by another app meanwhile: the answer is false, and the track stays as it was. */
  async #mute(track: ConferenceTrack, off: boolean): Promise<boolean> {
    try {
      if (off !== track.isMuted()) await (off ? track.mute() : track.unmute())
      return true
    } catch (error) {
      console.warn('A track could not be switched', error)
      return false
    }
  }

  // Microphone

  getLocalAudioTrack = () => this.#microphone(() => this.#openMicrophone())
  async #openMicrophone() {
    try {
      const track = await this.#open({ devices: [MediaDevice.AUDIO] })
      if (!track) return
      this.audioTrack = track
      await this.#send(track)
      broadcastObservables.triggerMicOffObservable(false)
    } catch (error) {
      console.warn('No microphone', error)
      showMicError()
      broadcastObservables.triggerMicOffObservable(true)
    }
  }
  /** Without `off` it is switched over. */
  #setMicrophone = (off?: boolean) =>
    this.#microphone(async () => {
      const track = this.audioTrack
      if (!track) return off ? undefined : this.#openMicrophone()
      const mute = off ?? !track.isMuted()
      if (!(await this.#mute(track, mute))) showMicError()
      broadcastObservables.triggerMicOffObservable(track.isMuted())
    })
  toggleMicMute = () => this.#setMicrophone()
  _muteMyMic = () => this.#setMicrophone(true)
  _unmuteMyMic = () => this.#setMicrophone(false)

  // Camera

  getLocalVideoTrack = (frontCamera = true) => this.#camera(() => this.#openCamera(frontCamera))
  async #openCamera(front: boolean) {
    this._frontCamera = front
    const old = this.videoTrack
    try {
      const track = await this.#open({
        devices: [MediaDevice.VIDEO],
        resolution: this.#videoQuality,
        facingMode: front ? 'user' : 'environment',
        maxFps: 25,
        minFps: 15,
      })
      if (!track) return
      this._cameraMute = false
      this.videoTrack = track
      await this.#send(track, old)
    } catch (error) {
      console.warn('No camera', error)
      this._cameraMute = true
      showCameraError()
    }
    broadcastObservables.triggerCameraOffObservale(this._cameraMute)
  }
  /** Most phones open one camera at a time: the old picture ends before the new one begins. */
  async #reopenCamera(front: boolean) {
    const old = this.videoTrack
    this.videoTrack = undefined
    const stream = old?.getOriginalStream()
    await old?.dispose().catch((error) => console.warn('The old picture did not end cleanly', error))
    this.stopMediaStream(stream)
    await this.#openCamera(front)
  }
  toggleCameraMute = () =>
    this.#camera(async () => {
      const track = this.videoTrack
      if (!track) return this.#openCamera(true)
      if (!(await this.#mute(track, !track.isMuted()))) showCameraError()
      this._cameraMute = track.isMuted()
      broadcastObservables.triggerCameraOffObservale(this._cameraMute)
    })
  changeCamera = () =>
    this.#camera(async () => {
      if (this.videoTrack) await this.#reopenCamera(!this._frontCamera)
      broadcastObservables.triggerCameraToggledObservable(false)
    })
  /** A camera that is off keeps its height until it is opened anew. */
  setVideoQuality = (height: number) => {
    this.#videoQuality = height
    this._room?.setSenderVideoConstraint(height).catch((error) => console.warn('Height refused', error))
    return this.#camera(async () => {
      if (this.videoTrack && !this._cameraMute) await this.#reopenCamera(this._frontCamera)
    })
  }

  // Screen

  async onClickStartShareScreen() {
    if (this.#screenShareProcessing) return
    this.#screenShareProcessing = true
    try {
      const track = await this.#open({
        devices: [MediaDevice.DESKTOP],
        resolution: VideoQuality.SD,
        constraints: { width: 1280, height: 720 },
      })
      if (!track) return
      const old = this.desktopVideoTrack
      this.#screenSharing = true
      this.desktopVideoTrack = track
      listen(track, {
        [JitsiTrackEvents.LOCAL_TRACK_STOPPED]: () => {
          if (this.#screenSharing && this.desktopVideoTrack === track) void this.onClickStopScreenshare()
        },
      })
      if (await this.#send(track, old)) return
      // Nobody would see it.
      this.#screenSharing = false
      this.desktopVideoTrack = undefined
      showFailure(somethingWrong)
      await track.dispose()
    } catch (error) {
      console.warn('The screen is not shared', error)
    } finally {
      this.#screenShareProcessing = false
    }
  }

  /** The muted track stays, for the next share to take its place; nothing is captured any more. */
  async onClickStopScreenshare() {
    if (this.#screenShareProcessing) return
    this.#screenShareProcessing = true
    this.#screenSharing = false
    try {
      await this.desktopVideoTrack?.mute()
      this.stopMediaStream(this.desktopVideoTrack?.getOriginalStream())
    } catch (error) {
      console.warn('The shared screen could not be muted', error)
    } finally {
      this.#screenShareProcessing = false
    }
  }

  stopMediaStream(stream?: MediaStream) {
    stream?.getTracks().forEach((track) => track.stop())
    // Phones hold native memory for each stream.
    ;(stream as { release?: () => void } | undefined)?.release?.()
  }
}
