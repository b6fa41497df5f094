/** A phone has the whole app already. */
export const keepApp = async (): Promise<void> => undefined
