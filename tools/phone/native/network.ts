// Requests and the realtime channel, which reach the sandbox.
import { readFile } from './files'
import { emit, host, ios, modules, node, problems } from './runtime'

type Header = [name: string, value: string]

let waiting = 0
export const isWaiting = () => waiting > 0

function bodyOf(data: any, headers: Headers) {
  if (!data?.formData) return data?.string
  // It names the border between the parts, which is drawn anew.
  headers.delete('content-type')
  const form = new node.FormData()
  for (const { string, uri, headers: own } of data.formData) {
    const part = Object.fromEntries(ios ? Object.entries(own) : own) as Record<string, string>
    const [, name, , file] = /name="(.*?)"(; filename="(.*)")?/.exec(part['content-disposition']!)!
    if (string !== undefined) form.append(name!, string)
    else form.append(name!, new node.Blob([readFile(uri)], { type: part['content-type'] }), file)
  }
  return form
}

async function send(id: number, method: string, url: string, given: Header[], data: unknown, type: string) {
  waiting++
  try {
    const headers = new node.Headers(given)
    const body = /GET|HEAD/.test(method) ? undefined : bodyOf(data, headers)
    const reply = await host.fetch(url, { method, headers, body })
    if (!reply.ok) problems.push(`${method} ${url}: ${reply.status}`)
    const text = await reply.text()
    emit('didReceiveNetworkResponse', [id, reply.status, Object.fromEntries(reply.headers), url])
    emit('didReceiveNetworkData', [id, type === 'blob' ? { blobId: text, size: text.length } : text])
    emit('didCompleteNetworkResponse', [id, null, false])
  } catch (error) {
    emit('didCompleteNetworkResponse', [id, (error as Error).message, false])
  } finally {
    waiting--
  }
}

let last = 0
modules.Networking = {
  sendRequest: ios
    ? ({ method, url, headers, data, responseType }, done) => {
        done(++last)
        void send(last, method, url, Object.entries(headers), data, responseType)
      }
    : (method, url, id, headers, data, type) => void send(id, method, url, headers, data, type),
}
// Here a blob is known by its own text.
modules.FileReaderModule = { readAsText: async ({ blobId }) => blobId }

const sockets = new Map<number, ReturnType<typeof host.connect>>()
modules.WebSocketModule = {
  connect(url, _protocols, _options, id) {
    const socket = host.connect(url)
    sockets.set(id, socket)
    socket.on('open', () => emit('websocketOpen', { id, protocol: '' }))
    socket.on('message', (data: Buffer) =>
      emit('websocketMessage', { id, type: 'text', data: data.toString() }),
    )
    socket.on('close', (code) => emit('websocketClosed', { id, code, reason: '' }))
    socket.on('error', ({ message }) => emit('websocketFailed', { id, message }))
  },
  send: (text, id) => sockets.get(id)?.send(text),
  close: (code, _reason, id) => sockets.get(id)?.close(code),
}
