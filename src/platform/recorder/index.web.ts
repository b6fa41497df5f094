import { files } from '@/platform/files/index.web'
import { savedFilesFolder } from '@/platform/folder'
import type { OnSound } from './types'

const ask = () => navigator.mediaDevices.getUserMedia({ audio: true })

export const isMicrophoneAllowed = async (): Promise<boolean> => {
  const { state } = await navigator.permissions.query({ name: 'microphone' as PermissionName })
  return state === 'granted'
}
export const requestMicrophone = (): Promise<boolean> =>
  ask().then(
    (stream) => {
      stream.getTracks().forEach((track) => track.stop())
      return true
    },
    () => false,
  )

// Runs beside the page, which gets the sound in pieces of a tenth of a second.
const collector = `registerProcessor('collector', class extends AudioWorkletProcessor {
  held = new Int16Array(sampleRate / 10); length = 0
  process([[sound]]) {
    for (const sample of sound ?? []) {
      this.held[this.length++] = Math.max(-1, Math.min(1, sample)) * 0x7fff
      if (this.length < this.held.length) continue
      this.port.postMessage(this.held.slice())
      this.length = 0
    }
    return true
  }
})`

export async function listen(onSound: OnSound, rate: number): Promise<() => void> {
  const stream = await ask()
  const context = new AudioContext({ sampleRate: rate })
  const stop = () => {
    stream.getTracks().forEach((track) => track.stop())
    void context.close()
  }
  const script = URL.createObjectURL(new Blob([collector], { type: 'text/javascript' }))
  try {
    await context.audioWorklet.addModule(script)
    const node = new AudioWorkletNode(context, 'collector', { channelCount: 1, channelCountMode: 'explicit' })
    node.port.onmessage = ({ data }: MessageEvent<Int16Array>) => onSound(data, context.sampleRate)
    context.createMediaStreamSource(stream).connect(node)
    return stop
  } catch (error) {
    stop()
    throw error
  } finally {
    URL.revokeObjectURL(script)
  }
}

export async function saveSound(name: string, parts: readonly Uint8Array[]): Promise<string> {
  const path = `${savedFilesFolder()}/${name}`
  const address = URL.createObjectURL(new Blob(parts as Uint8Array<ArrayBuffer>[], { type: 'audio/mpeg' }))
  await files.copy(address, path)
  URL.revokeObjectURL(address)
  return path
}
