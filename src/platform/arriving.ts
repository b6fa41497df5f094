/** Phones hold all code of the app. */
export const arriving = <T>(load: () => Promise<T>): Promise<T> => load()
