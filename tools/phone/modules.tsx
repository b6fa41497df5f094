import { request } from 'node:http'
import { useState } from 'react'
import { View, type ViewProps } from 'react-native'

export const NativeView = (props: ViewProps) => <View {...props} />

/** A player whose file never comes: it takes every call. */
const silent = (): object =>
  new Proxy(
    { currentStatus: {} },
    {
      get: (known, name) =>
        Reflect.get(known, name) ?? (name === 'addListener' ? () => ({ remove() {} }) : () => undefined),
    },
  )
export const usePlayer = () => useState(silent)[0]

/** The sandbox, asked as phones ask it: whatever the address, it is the one at `port`. */
export const fetchFrom =
  (port: number) =>
  (address: string, { method, headers, body }: RequestInit = {}) =>
    new Promise((done, failed) => {
      const { pathname, search } = new URL(address)
      const sent = request(
        { port, method, path: pathname + search, headers: headers as Record<string, string> },
        (reply) => {
          let text = ''
          reply.setEncoding('utf8').on('data', (part: string) => (text += part))
          reply.on('end', () => {
            const status = reply.statusCode!
            done({ ok: status < 300, status, text: async () => text, json: async () => JSON.parse(text) })
          })
        },
      )
      sent.on('error', failed).end(body)
    })
