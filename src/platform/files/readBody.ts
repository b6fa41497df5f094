/** Reads a reply to its end. `total` is 0 while the server doesn't tell it. */
export async function readBody(
  reply: Response,
  onBytes: (received: number, total: number) => void,
): Promise<Blob> {
  const total = Number(reply.headers.get('Content-Length') ?? 0)
  const chunks: Uint8Array<ArrayBuffer>[] = []
  let received = 0
  const reader = reply.body?.getReader()
  for (let next = await reader?.read(); next && !next.done; next = await reader?.read()) {
    chunks.push(next.value)
    onBytes((received += next.value.length), total)
  }
  return new Blob(chunks, { type: reply.headers.get('Content-Type') ?? '' })
}
