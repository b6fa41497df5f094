import { setStringAsync } from 'expo-clipboard'

/** Rejects when the text did not get there. */
export async function writeClipboard(text: string): Promise<void> {
  if (!(await setStringAsync(text))) throw new Error('Nothing was copied')
}
