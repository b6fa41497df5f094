/**
 * Where a folder or file of Android's own storage lies, by the address that its picker gives, such as
 * "content://com.android.externalstorage.documents/tree/primary%3ASchool%2FNotes". `home` is the shared storage.
 */
export function documentPath(address: string, home: string): string | undefined {
  const place = /^content:\/\/com\.android\.([a-z.]+)\.documents\/(?:.+\/)?(?:tree|document)\/([^/]+)$/.exec(
    address,
  )
  if (!place) return undefined
  const id = decodeURIComponent(place[2]!)
  const volume = id.slice(0, id.indexOf(':'))
  const path = id.slice(volume.length + 1)
  if (volume === 'raw') return path
  if (place[1] === 'providers.downloads') return id === 'downloads' ? `${home}/Download` : undefined
  if (place[1] !== 'externalstorage' || !volume) return undefined
  const folders: Record<string, string> = { primary: home, home: `${home}/Documents` }
  return [folders[volume] ?? `/storage/${volume}`, path].filter(Boolean).join('/')
}
