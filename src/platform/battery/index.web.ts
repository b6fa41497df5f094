/**
 * Browsers report no battery optimization here, so asking does nothing.
 */
export const isBatteryOptimized = async (): Promise<boolean> => false
export async function askForBackground(): Promise<void> {}
