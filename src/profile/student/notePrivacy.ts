/** Who reads a note. */
export const NotePrivacy = { ALL: 0, ADDMIN_ONLY: 1 } as const

export const notePrivacyText = (privacy?: number) => (privacy === NotePrivacy.ALL ? 'All' : 'Admin Only')
