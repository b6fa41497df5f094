/*
 * Checks the limits between the connection bands and the texts of the detail rows.
 */
import { connectionBand, connectionFacts } from './connection'

// 60 still belongs to GOOD, 30 already to POOR, and a missing value counts as 0.
test.each([
  [61, 'GOOD'],
  [60, 'GOOD'],
  [31, 'NONOPTIMAL'],
  [30, 'POOR'],
  [undefined, 'POOR'],
])('%s percent is %s', (connectionQuality, text) =>
  expect(connectionBand({ connectionQuality }).text).toBe(text),
)

test('the facts of a relayed connection, and of one that nothing is known of', () => {
  const relayed = connectionFacts({
    bitrate: { download: 1000, upload: 404 },
    transport: [{ p2p: true, remoteCandidateType: 'relay', localip: '10.0.0.2' }],
  })
  // 1000 / 8 is 125; 404 / 8 is 50.5 and rounds up to 51.
  expect(Object.fromEntries(relayed)).toMatchObject({
    Data: '↓ 125KBps, ↑ 51KBps',
    'Local Address': '10.0.0.2',
    P2P: 'Yes (TURN)',
  })
  expect(Object.fromEntries(connectionFacts({}))).toMatchObject({ Network: '', P2P: 'No' })
})
