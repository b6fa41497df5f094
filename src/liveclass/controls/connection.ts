import type { ConnectionStatsRecord } from '@/liveclass/conference/types'
import { qualityColors } from '@/liveclass/tiles/quality'

/** How good the user's own connection is, in a word and a colour. */
export function connectionBand({ connectionQuality = 0 }: ConnectionStatsRecord) {
  if (connectionQuality >= 60) return { text: 'GOOD', color: qualityColors.good }
  if (connectionQuality > 30) return { text: 'NONOPTIMAL', color: qualityColors.fair }
  return { text: 'POOR', color: qualityColors.poor }
}

/** Kilobits in a second are shown as kilobytes. */
const speed = (rate = 0) => `${Math.round(rate / 8)}KBps`

/** What there is to know about the connection, row by row. */
export function connectionFacts(stats: ConnectionStatsRecord): [label: string, value: string][] {
  const { bitrate, packetLoss, transport: [way] = [] } = stats
  const isRelayed = way?.localCandidateType === 'relay' || way?.remoteCandidateType === 'relay'
  return [
    ['Connection', connectionBand(stats).text],
    ['Data', `↓ ${speed(bitrate?.download)}, ↑ ${speed(bitrate?.upload)}`],
    ['Packet loss', `↓ ${packetLoss?.download ?? 0}%, ↑ ${packetLoss?.upload ?? 0}%`],
    ['Local Address', way?.localip ?? ''],
    ['Remote Address', way?.ip ?? ''],
    ['Transport', way?.type ?? ''],
    ['Network', way?.networkType ?? ''],
    ['P2P', `${way?.p2p ? 'Yes' : 'No'}${isRelayed ? ' (TURN)' : ''}`],
  ]
}
