import { documents } from '@/ui/files/pickable'

/** What can be attached to a question, an option or an answer. */
export const fileTypes = [...documents, 'image/*', 'video/*', 'audio/*'] as const
