// Keeps the app's own files in this browser once somebody has downloaded something, so that the app also starts
// without a connection. Wherever there is one, the page itself comes from the server, and a new one brings its files.
const page = '/'
/** Their names change with their contents. */
const isOwn = (path) => /^\/(_expo|assets)\//.test(path)
/** Large, and of no use without a connection. */
const isSpare = /lib-jitsi-meet|FloatingClass|formulas|lamejs|mathlive|color-picker|MaterialCommunityIcons/
/** A server that says nothing for so long is out of reach. */
const patience = 5000

const kept = () => caches.open('app')

async function keep(path) {
  const cache = await kept()
  const found = await cache.match(path)
  if (found) return found
  const reply = await fetch(path)
  if (reply.ok) await cache.put(path, reply.clone()).catch(() => undefined)
  return reply
}

/** Keeps every file that the page can need, and resolves with their names. */
async function keepFiles(html) {
  const all = new Set()
  const look = async (text) => {
    const named = [...text.matchAll(/\/(?:_expo|assets)\/[\w./@+-]+\.\w+/g)].map(([path]) => path)
    const found = [...new Set(named)].filter((path) => !all.has(path) && !isSpare.test(path))
    for (const path of found) all.add(path)
    await Promise.all(
      found.map(async (path) => {
        const reply = await keep(path)
        if (!reply.ok) throw new Error(`${path}: ${reply.status}`)
        if (path.endsWith('.js')) await look(await reply.text())
      }),
    )
  }
  await look(html)
  return all
}

async function keepPage(reply) {
  const cache = await kept()
  const html = await reply.clone().text()
  const old = await cache.match(page)
  if (old && (await old.text()) === html) return
  const files = await keepFiles(html)
  // The last step: until then the old page has all that it needs.
  await cache.put(page, reply)
  for (const { url } of await cache.keys()) {
    const { pathname } = new URL(url)
    if (pathname !== page && !files.has(pathname)) await cache.delete(pathname)
  }
}

async function openPage(event) {
  const fresh = fetch(event.request)
  const late = new Promise((_, reject) => setTimeout(reject, patience))
  event.waitUntil(fresh.then((reply) => reply.ok && keepPage(reply.clone())).catch(() => undefined))
  try {
    return await Promise.race([fresh, late])
  } catch {
    return (await (await kept()).match(page)) ?? fresh
  }
}

self.addEventListener('install', (event) => {
  event.waitUntil(fetch(page).then(keepPage))
  self.skipWaiting()
})
self.addEventListener('activate', (event) => event.waitUntil(self.clients.claim()))
self.addEventListener('fetch', (event) => {
  const { method, mode, url } = event.request
  const { origin, pathname } = new URL(url)
  if (method !== 'GET' || origin !== self.location.origin) return
  if (isOwn(pathname)) event.respondWith(keep(pathname))
  else if (mode === 'navigate' && !pathname.includes('.')) event.respondWith(openPage(event))
})
