/** Phones hold all code of the app. */
export const arriving = <T>(load: () => Promise<T>, _canFail = false): Promise<T> => load()
export const isOld = async () => false
export const whenOld = (_offer: () => unknown) => undefined
