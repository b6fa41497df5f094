import { somethingWrong } from '@/core/services/failure'
import { showFailure } from '@/core/common/toast'
import { broadcastObservables } from '@/liveclass/state/broadcastObservables'
import { JitsiTrackEvents, type ConferenceTrack, type TrackOptions } from '@/platform/conference/types'
import { showCameraError, showMicError } from './alerts'
import type { ConferenceLine } from './ConferenceLine'
import { MediaDevice, VideoQuality } from './enums'
import { inTurn, listen } from './listen'

/** The user's own microphone, camera and screen. */
export class OwnMedia {
  audioTrack: ConferenceTrack | undefined
  videoTrack: ConferenceTrack | undefined
  desktopVideoTrack: ConferenceTrack | undefined
  isFrontCamera = true
  videoQuality: number = VideoQuality.SD
  #isJoined = false
  #screenSharing = false
  #screenShareProcessing = false
  readonly #microphone = inTurn()
  readonly #camera = inTurn()

  constructor(readonly line: ConferenceLine) {}

  get screenSharing() {
    return this.#screenSharing
  }

  end() {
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
    const tracks = await this.line.createTracks(options)
    return tracks.find((track) => options.devices[0] === 'audio' || track.getType() === 'video')
  }

  /** Before the conference is joined a track only waits. The answer is false when it is refused. */
  async #send(track: ConferenceTrack, old?: ConferenceTrack): Promise<boolean> {
    if (!this.#isJoined) return true
    try {
      await this.line.send(track, old)
      return true
    } catch (error) {
      console.warn('A track could not be sent', error)
      return false
    }
  }
  /** A track that can't be sent isn't kept: its owner would believe to be heard or seen. */
  async #sendOrEnd(track: ConferenceTrack, old?: ConferenceTrack) {
    if (await this.#send(track, old)) return
    const stream = track.getOriginalStream()
    await track.dispose().catch(() => undefined)
    this.stopMediaStream(stream)
    throw new Error('Not sent')
  }
  async onJoined() {
    // The server's offer may lie in the same message: a track that is sent before the library has read it gets lost.
    await new Promise((done) => setTimeout(done))
    this.#isJoined = true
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

  /**
   * A device was unplugged, or the system has ended the sharing: the others would go on seeing the last picture.
   * Phones tell it only by the medium itself.
   */
  #onStopped(track: ConferenceTrack, run: () => void) {
    listen(track, { [JitsiTrackEvents.LOCAL_TRACK_STOPPED]: run })
    track.getOriginalStream()?.getTracks()[0]?.addEventListener('ended', run)
  }

  // Microphone

  async #openMicrophone() {
    try {
      const track = await this.#open({ devices: [MediaDevice.AUDIO] })
      if (!track) return
      this.audioTrack = track
      await this.#sendOrEnd(track)
      this.#onStopped(track, () => void this.#microphone(() => this.#loseMicrophone(track)))
      broadcastObservables.triggerMicOffObservable(false)
    } catch (error) {
      console.warn('No microphone', error)
      this.audioTrack = undefined
      showMicError()
      broadcastObservables.triggerMicOffObservable(true)
    }
  }
  /** The next press opens another one. */
  async #loseMicrophone(track: ConferenceTrack) {
    if (this.audioTrack !== track) return
    this.audioTrack = undefined
    broadcastObservables.triggerMicOffObservable(true)
    await track.dispose().catch(() => undefined)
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
  mute = () => this.#setMicrophone(true)
  unmute = () => this.#setMicrophone(false)
  get isHeard() {
    return !!this.audioTrack && !this.audioTrack.isMuted()
  }

  // Camera

  async #openCamera(front: boolean) {
    this.isFrontCamera = front
    const old = this.videoTrack
    try {
      const track = await this.#open({
        devices: [MediaDevice.VIDEO],
        resolution: this.videoQuality,
        facingMode: front ? 'user' : 'environment',
        maxFps: 25,
        minFps: 15,
      })
      if (!track) return
      this.videoTrack = track
      await this.#sendOrEnd(track, old)
      this.#onStopped(track, () => void this.#camera(() => this.#loseCamera(track)))
    } catch (error) {
      console.warn('No camera', error)
      this.videoTrack = undefined
      showCameraError()
    }
    broadcastObservables.triggerCameraOffObservale(!this.videoTrack)
  }
  async #loseCamera(track: ConferenceTrack) {
    if (this.videoTrack !== track) return
    this.videoTrack = undefined
    broadcastObservables.triggerCameraOffObservale(true)
    const stream = track.getOriginalStream()
    await track.dispose().catch((error) => console.warn('The picture did not end cleanly', error))
    this.stopMediaStream(stream)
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
  /** A camera that is only muted is never seen again by those who came meanwhile. */
  toggleCameraMute = () =>
    this.#camera(async () => {
      const track = this.videoTrack
      await (track ? this.#loseCamera(track) : this.#openCamera(this.isFrontCamera))
    })
  changeCamera = () =>
    this.#camera(async () => {
      if (this.videoTrack) await this.#reopenCamera(!this.isFrontCamera)
      broadcastObservables.triggerCameraToggledObservable(false)
    })
  setVideoQuality = (height: number) => {
    this.videoQuality = height
    this.line.setSentHeight(height)
    return this.#camera(async () => {
      if (this.videoTrack) await this.#reopenCamera(this.isFrontCamera)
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
      this.#onStopped(track, () => {
        if (this.#screenSharing && this.desktopVideoTrack === track) void this.onClickStopScreenshare()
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
    const track = this.desktopVideoTrack
    try {
      // One that the browser has ended counts as muted already, and muting it would tell nobody.
      if (track?.isMuted()) {
        this.desktopVideoTrack = undefined
        await track.dispose()
      } else await track?.mute()
      this.stopMediaStream(track?.getOriginalStream())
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
