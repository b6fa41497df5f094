/** On phones a press that was held long ends with that. */
export const dropRelease = (): void => undefined
