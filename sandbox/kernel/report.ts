/**
 * Writes a PDF by hand: cuts the lines into pages, turns each page into two objects and ends with
 * a table of where each object starts.
 */
const perPage = 46

/**
 * Offsets are counted in characters but read as bytes, so anything but printable ASCII becomes
 * "?". Bare parentheses or backslashes would break the PDF string.
 */
const escaped = (line: string) => line.replace(/[^\x20-\x7e]/g, '?').replace(/[\\()]/g, (sign) => `\\${sign}`)

/** A plain report of a title and lines, as the services send them: a PDF with as many pages as it takes. */
export function pdfReport(title: string, lines: readonly string[]): Response {
  // 100 lines make pages of 46, 46 and 8; no lines still make one.
  const pages = Array.from({ length: Math.max(1, Math.ceil(lines.length / perPage)) }, (_, at) =>
    lines.slice(at * perPage, (at + 1) * perPage),
  )
  // An object's number is its position here plus one: the second page is object 6, its text object
  // 7.
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Kids [${pages.map((_, at) => `${4 + at * 2} 0 R`).join(' ')}] /Count ${pages.length} >>`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica >>',
    ...pages.flatMap((page, at) => {
      const text = [
        `BT /F1 16 Tf 50 790 Td (${escaped(title)}) Tj ET`,
        ...page.map((line, row) => `BT /F1 10 Tf 50 ${760 - row * 15} Td (${escaped(line)}) Tj ET`),
      ].join('\n')
      return [
        `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 595 842] /Resources << /Font << /F1 3 0 R >> >> /Contents ${5 + at * 2} 0 R >>`,
        `<< /Length ${text.length} >>\nstream\n${text}\nendstream`,
      ]
    }),
  ]
  let file = '%PDF-1.4\n'
  const places = objects.map((object, at) => {
    const place = file.length
    file += `${at + 1} 0 obj\n${object}\nendobj\n`
    return place
  })
  const table = file.length
  // Each entry must be exactly 20 bytes, hence the space before the line break.
  file += `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n`
  file += places.map((place) => `${String(place).padStart(10, '0')} 00000 n \n`).join('')
  file += `trailer\n<< /Size ${objects.length + 1} /Root 1 0 R >>\nstartxref\n${table}\n%%EOF\n`
  return new Response(file, { headers: { 'Content-Type': 'application/pdf' } })
}
