import { fileKind } from '@/platform/mimeTypes'

/**
 * The type as which a browser may show a file in a tab of its own, or none. Such a tab runs as a page of the app:
 * a file from another user must never be a page or a drawing that holds scripts.
 */
export function shownType(ending: string): string | undefined {
  const type = fileKind(ending)?.type
  if (type === 'application/pdf') return type
  if (type === 'text/plain' || type === 'text/csv') return 'text/plain;charset=utf-8'
  return type?.startsWith('image/') && type !== 'image/svg+xml' ? type : undefined
}
