/** A browser asks by itself. */
export const androidVersion = (): number => 0
export const askPermissions = async (_names: readonly string[]): Promise<Record<string, string>> => ({})
