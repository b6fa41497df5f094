/**
 * Boils a peer connection's statistics down to one flat reading. The reports are laid in a map by
 * their ids, then totalled by type for packets and searched for the loudest level. The nominated
 * candidate pair gives the byte counts, and its two ids lead back into the map to the local and
 * remote candidates.
 */
interface Report {
  type: string
  kind?: string
  id: string
  audioLevel?: number
  bytesReceived?: number
  bytesSent?: number
  packetsLost?: number
  packetsReceived?: number
  state?: string
  nominated?: boolean
  localCandidateId?: string
  remoteCandidateId?: string
  candidateType?: string
  address?: string
  port?: number
  protocol?: string
  networkType?: string
}

export interface Measured {
  /** From 0 to 1: the user's own sound, and the other's. */
  spoken: number
  heard: number
  received: number
  sent: number
  lost: number
  arrived: number
  transport?: object
}

/** How one connection does: what has passed through it so far, and how loud it is at the moment. */
export async function measure(connection: RTCPeerConnection): Promise<Measured> {
  const reports = new Map<string, Report>()
  ;(await connection.getStats()).forEach((report: Report) => reports.set(report.id, report))
  const all = [...reports.values()]
  // A report without the field counts as 0: two inbound streams with 3 lost packets and none
  // stated give 3.
  const sum = (type: string, field: 'packetsLost' | 'packetsReceived') =>
    all.filter((report) => report.type === type).reduce((total, report) => total + (report[field] ?? 0), 0)
  // The leading 0 matters when no report matches, since Math.max of nothing is -Infinity. Levels
  // of 0.2 and 0.5 give 0.5.
  const level = (type: string) =>
    Math.max(0, ...all.filter((report) => report.type === type).map(({ audioLevel = 0 }) => audioLevel))
  // Until a pair is both nominated and succeeded there is none: the byte counts are then 0 and
  // `transport` is undefined.
  const pair = all.find(
    ({ type, state, nominated }) => type === 'candidate-pair' && state === 'succeeded' && nominated,
  )
  const local = reports.get(pair?.localCandidateId ?? '')
  const remote = reports.get(pair?.remoteCandidateId ?? '')
  return {
    spoken: level('media-source'),
    heard: level('inbound-rtp'),
    received: pair?.bytesReceived ?? 0,
    sent: pair?.bytesSent ?? 0,
    lost: sum('inbound-rtp', 'packetsLost'),
    arrived: sum('inbound-rtp', 'packetsReceived'),
    transport: pair && {
      p2p: true,
      localCandidateType: local?.candidateType,
      remoteCandidateType: remote?.candidateType,
      localip: `${local?.address}:${local?.port}`,
      ip: `${remote?.address}:${remote?.port}`,
      type: local?.protocol,
      networkType: local?.networkType,
    },
  }
}
