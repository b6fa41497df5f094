/** The library marks pauses for a machine that speaks; a screen reader would read the marks. */
export const plainWords = (marked: string): string =>
  marked
    .replaceAll(/<[^>]*>/g, ' ')
    .replaceAll("'", '')
    .replaceAll(/\s+([.,;])/g, '$1')
    .replaceAll(/\s+/g, ' ')
    .trim()
