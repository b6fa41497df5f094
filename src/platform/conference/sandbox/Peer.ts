/*
 * Keeps one WebRTC connection in agreement with another participant while both may add or remove
 * tracks. A changed track set makes the connection ask for an offer, which leaves through send;
 * what the other side answers comes in through receive and is worked off in order.
 */
import type { Track } from './tracks'

export interface Signal {
  description?: RTCSessionDescriptionInit
  candidate?: RTCIceCandidateInit
}

/** The direct connection to one other participant. Either side may change what it sends at any time. */
export class Peer {
  readonly connection = new RTCPeerConnection()
  readonly #senders = new Map<Track, RTCRtpSender>()
  /**
   * True while an offer is being made, when signalingState may still read stable although a clash
   * is already possible.
   */
  #offering = false
  #ignored = false
  #last: Promise<unknown> = Promise.resolve()

  constructor(
    /** When both offer at once, one of the two gives way. */
    readonly givesWay: boolean,
    readonly send: (signal: Signal) => void,
    onStream: (stream: MediaStream) => void,
  ) {
    const { connection } = this
    connection.addEventListener('negotiationneeded', () => void this.#offer())
    connection.addEventListener('icecandidate', ({ candidate }) => {
      if (candidate) send({ candidate: candidate.toJSON() })
    })
    connection.addEventListener('track', ({ streams: [stream] }) => stream && onStream(stream))
  }

  async #offer() {
    this.#offering = true
    try {
      await this.connection.setLocalDescription()
      this.send({ description: this.connection.localDescription!.toJSON() })
    } catch (error) {
      if (this.connection.signalingState !== 'closed') console.warn('No offer', error)
    } finally {
      this.#offering = false
    }
  }

  /** One signal after another: a candidate needs the description before it. */
  receive(signal: Signal) {
    // The catch belongs to the chain, so a refused signal does not hold up the next one.
    this.#last = this.#last
      .then(() => this.#take(signal))
      .catch((error) => {
        // Candidates that belong to an ignored offer are bound to fail, so they cause no warning.
        if (!this.#ignored && this.connection.signalingState !== 'closed')
          console.warn('Signal refused', error)
      })
  }
  async #take({ description, candidate }: Signal) {
    const { connection } = this
    if (candidate) return connection.addIceCandidate(candidate)
    if (!description) return
    // When both have offered, the side that gives way goes on, and setRemoteDescription rolls its
    // own offer back; the other side drops the offer and waits for its answer.
    const clash = description.type === 'offer' && (this.#offering || connection.signalingState !== 'stable')
    this.#ignored = clash && !this.givesWay
    if (this.#ignored) return
    await connection.setRemoteDescription(description)
    if (description.type !== 'offer') return
    await connection.setLocalDescription()
    this.send({ description: connection.localDescription!.toJSON() })
  }

  add(track: Track) {
    // The stream goes along with the medium, because the other side finds the track's source by
    // the stream's id.
    const medium = track.stream.getTracks()[0]
    if (medium && !this.#senders.has(track))
      this.#senders.set(track, this.connection.addTrack(medium, track.stream))
  }
  has = (track: Track) => this.#senders.has(track)
  remove(track: Track) {
    const sender = this.#senders.get(track)
    this.#senders.delete(track)
    if (sender && this.connection.signalingState !== 'closed') this.connection.removeTrack(sender)
  }
  close() {
    this.connection.close()
  }
}
