/** A browser saves where it always does. */
export const pickFolder = async (): Promise<string> => 'Downloads'

export const savedFilesFolder = (): string => '/Downloads'
