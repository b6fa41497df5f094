/**
 * Opens an address in a new tab that gets no hold of this page; asking for the settings always
 * rejects.
 */
export async function openAddress(address: string): Promise<void> {
  window.open(address, '_blank', 'noopener')
}

export async function openAppSettings(): Promise<void> {
  throw new Error('Only the user can open the settings of a browser')
}

export const settingsWarning: string | undefined = undefined
