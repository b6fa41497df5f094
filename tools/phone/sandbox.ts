import type { Server } from 'node:http'
import type { AddressInfo } from 'node:net'
import { control } from '../../sandbox/kernel/controls'
import { worldOf } from '../../sandbox/kernel/world'
import { start } from '../../sandbox/main'

let server: Promise<Server> | undefined
/** Each process of the test runner has a sandbox of its own, which ends with it. */
export const port = async () => ((await (server ??= start(0))).address() as AddressInfo).port

/** Reads an address of the services; with a body it posts. */
export async function ask<T>(path: string, token: string, body?: object): Promise<T> {
  const headers = { 'Content-Type': 'application/json', Authorization: token }
  const options = body && { method: 'POST', body: JSON.stringify(body) }
  const reply = await fetch(`http://localhost:${await port()}/${path}`, { headers, ...options })
  if (!reply.ok) throw new Error(`${path} answers ${reply.status}`)
  return (await reply.json()) as T
}

export const signIn = (name: string) =>
  ask<{ auth: { token: string }; user: object }>(
    'user-service/public/v1/enterprise/GREENRIDGE/login/email',
    '',
    { username: `${name}@greenridge.example`, password: 'sandbox1' },
  )

/** The sandbox's test controls: `sandbox('POST /fail', { match: 'receipt', status: 500 })`. */
export const sandbox = (request: string, body = {}) => control(worldOf('localhost'), request, body)
