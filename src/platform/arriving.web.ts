const pause = 2000

let offerNewest: () => unknown = () => undefined
/** `offer` runs when something is missing that only the newest version can bring. */
export const whenOld = (offer: () => unknown) => void (offerNewest = offer)

/** For when code can't be fetched: where the server holds a newer version, the files of this one are gone. */
export async function isOld(): Promise<boolean> {
  const reply = await fetch(window.location.href, { cache: 'no-store' }).catch(() => undefined)
  const page = (reply?.ok && (await reply.text().catch(() => ''))) || ''
  const mine = [...document.querySelectorAll('script[defer][src]')].map((one) => one.getAttribute('src')!)
  // A network that wants a login first, or a server in trouble, answers with a page of its own.
  const isApp = mine.some((file) => page.includes(`"${file.slice(0, file.lastIndexOf('/') + 1)}`))
  const old = isApp && mine.some((file) => !page.includes(file))
  if (old) offerNewest()
  return old
}

/** What goes on waiting offers the newest version once, whatever it is. */
let wasOffered = false

/**
 * Code that a browser fetches once it is needed: a network that is away only delays it. With `canFail` it is refused
 * when its file is gone, because somebody waits for it who could do nothing else.
 */
export async function arriving<T>(load: () => Promise<T>, canFail = false): Promise<T> {
  for (;;) {
    try {
      return await load()
    } catch (error) {
      if (canFail || !wasOffered) {
        const old = await isOld()
        if (old && canFail) throw error
        wasOffered ||= old
      }
      await new Promise((next) => setTimeout(next, pause))
    }
  }
}
