export async function openAddress(address: string): Promise<void> {
  window.open(address, '_blank', 'noopener')
}
