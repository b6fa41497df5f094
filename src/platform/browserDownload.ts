/** Puts a file among the browser's downloads. */
export function download(blob: Blob, name: string) {
  // As a plain file, whatever it says it is: nothing opens it as a page of the app.
  const link = document.createElement('a')
  link.href = URL.createObjectURL(new Blob([blob], { type: 'application/octet-stream' }))
  link.download = name
  link.click()
  setTimeout(() => URL.revokeObjectURL(link.href), 60_000)
}
