const office = 'application/vnd.openxmlformats-officedocument'

/** Texts, tables and slides. */
export const documents = [
  'application/msword',
  `${office}.wordprocessingml.document`,
  'application/pdf',
  'text/plain',
  'application/vnd.ms-powerpoint',
  `${office}.presentationml.presentation`,
  'application/vnd.ms-excel',
  `${office}.spreadsheetml.sheet`,
] as const

/** What can be attached to assignments, complaints and the like. */
export const pickable = [
  ...documents,
  'text/csv',
  'application/zip',
  'image/*',
  'video/*',
  'audio/*',
] as const

export const pictureBox = { width: 800, height: 1000 }
