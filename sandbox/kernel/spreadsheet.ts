/*
 * Writes rows as a spreadsheet file with one sheet and reads the first sheet of such a file back,
 * handling the zip around the XML itself. To write, partsOf makes the XML parts, header describes
 * each for the zip, and writeSheet joins them. To read, unzip gives the parts by name and
 * readSheet picks out rows and cells with regular expressions. Writing is the simpler half, with
 * unpacked parts and texts inside their cells; reading also takes deflated parts and a table of
 * shared texts.
 */
import { crc32, inflateRawSync } from 'node:zlib'
import { refuse } from './refusal'

type Cell = string | number

const escaped = (text: string) => text.replace(/[&<>]/g, (sign) => `&#${sign.charCodeAt(0)};`)
const names: Record<string, string> = { amp: '&', lt: '<', gt: '>', quot: '"', apos: "'" }
/**
 * The base follows the sign: &#65; and &#x41; both give A, and an unknown name gives nothing. One
 * pass is enough and needed: &amp;lt; has to end as &lt; and not as <.
 */
const plain = (xml: string) =>
  xml.replace(/&(#x?)?(\w+);/g, (_, code?: string, name = '') =>
    code ? String.fromCodePoint(parseInt(name, code === '#' ? 10 : 16)) : (names[name] ?? ''),
  )

const main = 'http://schemas.openxmlformats.org/spreadsheetml/2006/main'
const office = 'http://schemas.openxmlformats.org/officeDocument/2006/relationships'
const packages = 'http://schemas.openxmlformats.org/package/2006'
const part = 'application/vnd.openxmlformats-officedocument.spreadsheetml'

function partsOf(rows: readonly Cell[][]): Record<string, string> {
  const cell = (value: Cell) =>
    typeof value === 'number'
      ? `<c><v>${value}</v></c>`
      : `<c t="inlineStr"><is><t xml:space="preserve">${escaped(value)}</t></is></c>`
  const lines = rows.map((row) => `<row>${row.map(cell).join('')}</row>`).join('')
  // The parts find each other by these names and ids: the first r1 leads to the workbook, the
  // second, which counts within the workbook's own relations, to the sheet. Rename a part and its
  // Target and PartName must follow.
  return {
    '[Content_Types].xml': `<Types xmlns="${packages}/content-types"><Default Extension="rels" ContentType="application/vnd.openxmlformats-package.relationships+xml"/><Override PartName="/xl/workbook.xml" ContentType="${part}.sheet.main+xml"/><Override PartName="/xl/worksheets/sheet1.xml" ContentType="${part}.worksheet+xml"/></Types>`,
    '_rels/.rels': `<Relationships xmlns="${packages}/relationships"><Relationship Id="r1" Type="${office}/officeDocument" Target="xl/workbook.xml"/></Relationships>`,
    'xl/workbook.xml': `<workbook xmlns="${main}" xmlns:r="${office}"><sheets><sheet name="Questions" sheetId="1" r:id="r1"/></sheets></workbook>`,
    'xl/_rels/workbook.xml.rels': `<Relationships xmlns="${packages}/relationships"><Relationship Id="r1" Type="${office}/worksheet" Target="worksheets/sheet1.xml"/></Relationships>`,
    'xl/worksheets/sheet1.xml': `<worksheet xmlns="${main}"><sheetData>${lines}</sheetData></worksheet>`,
  }
}

/** A zip's local header or its entry in the list at the end: the same fields, a few more in the list. */
function header(name: string, content: Buffer, place?: number): Buffer {
  const isListed = place !== undefined
  const bytes = Buffer.alloc(isListed ? 46 : 30)
  // An entry in the list has two more bytes before the shared fields, so each of them lies two
  // further on: the checksum is at 14 in a local header and at 16 in the list.
  const from = isListed ? 6 : 4
  bytes.writeUInt32LE(isListed ? 0x02014b50 : 0x04034b50, 0)
  bytes.writeUInt16LE(20, from)
  bytes.writeUInt32LE(crc32(content), from + 10)
  // Packed and full size are the same, because the content is stored as it is; the method field
  // stays 0 from alloc.
  bytes.writeUInt32LE(content.length, from + 14)
  bytes.writeUInt32LE(content.length, from + 18)
  // This counts characters, which equals bytes as long as the part names are plain ASCII.
  bytes.writeUInt16LE(name.length, from + 22)
  if (isListed) bytes.writeUInt32LE(place, 42)
  return Buffer.concat([bytes, Buffer.from(name)])
}

/** A spreadsheet with one sheet. */
export function writeSheet(rows: readonly Cell[][]): Response {
  const files: Buffer[] = []
  const list: Buffer[] = []
  let place = 0
  for (const [name, xml] of Object.entries(partsOf(rows))) {
    const content = Buffer.from(`<?xml version="1.0" encoding="UTF-8"?>${xml}`)
    const file = Buffer.concat([header(name, content), content])
    list.push(header(name, content, place))
    files.push(file)
    // Each entry in the list needs the offset of its local header. After the loop place is where
    // the list itself begins, which the end record states.
    place += file.length
  }
  const end = Buffer.alloc(22)
  end.writeUInt32LE(0x06054b50, 0)
  end.writeUInt16LE(list.length, 8)
  end.writeUInt16LE(list.length, 10)
  end.writeUInt32LE(Buffer.concat(list).length, 12)
  end.writeUInt32LE(place, 16)
  return new Response(new Uint8Array(Buffer.concat([...files, ...list, end])), {
    headers: { 'Content-Type': `${part}.sheet` },
  })
}

function unzip(file: Buffer): Map<string, string> {
  const parts = new Map<string, string>()
  // Searched from the back, since the end record comes last, with at most a comment after it.
  // Without one the map stays empty, and readSheet refuses the file.
  const end = file.lastIndexOf(Buffer.from('PK\x05\x06'))
  if (end < 0) return parts
  let at = file.readUInt32LE(end + 16)
  for (let count = file.readUInt16LE(end + 10); count > 0; count--) {
    const nameLength = file.readUInt16LE(at + 28)
    const start = file.readUInt32LE(at + 42)
    // The local header has its own lengths of name and extra field, and the extra one may differ
    // from the list's, so the start of the content can't be worked out from the list alone.
    const from = start + 30 + file.readUInt16LE(start + 26) + file.readUInt16LE(start + 28)
    const content = file.subarray(from, from + file.readUInt32LE(at + 20))
    const isPacked = file.readUInt16LE(at + 10) === 8
    parts.set(
      file.toString('utf8', at + 46, at + 46 + nameLength),
      (isPacked ? inflateRawSync(content) : content).toString('utf8'),
    )
    at += 46 + nameLength + file.readUInt16LE(at + 30) + file.readUInt16LE(at + 32)
  }
  return parts
}

/**
 * A text with mixed formatting is split over several t elements, so their contents are joined.
 */
const textsIn = (xml: string) =>
  [...xml.matchAll(/<t(?:\s[^>]*)?>([^<]*)<\/t>/g)].map(([, text = '']) => plain(text)).join('')

/** From 0: "A", "B" … "AA". */
function columnOf(name: string): number {
  // Works like a number in base 26 with digits from 1: AA is 1, then 1 * 26 + 1 = 27, less 1 is
  // 26.
  let column = 0
  for (const letter of name) column = column * 26 + letter.charCodeAt(0) - 64
  return column - 1
}

/** The texts of the first sheet, row by row. */
export function readSheet(file: Buffer): string[][] {
  let parts: Map<string, string>
  try {
    parts = unzip(file)
  } catch {
    // Damaged bytes make the reads or the inflating throw; they end in the same 400 as a file
    // without the sheet.
    parts = new Map()
  }
  const sheet = parts.get('xl/worksheets/sheet1.xml') ?? refuse(400, 'The file could not be read')
  const shared = [...(parts.get('xl/sharedStrings.xml') ?? '').matchAll(/<si>(.*?)<\/si>/gs)].map(
    ([, xml = '']) => textsIn(xml),
  )
  return [...sheet.matchAll(/<row[^>]*?(?:\/>|>(.*?)<\/row>)/gs)].map(([, row = '']) => {
    const cells: string[] = []
    for (const [, attributes = '', content = ''] of row.matchAll(/<c([^>]*?)(?:\/>|>(.*?)<\/c>)/gs)) {
      const column = /r="([A-Z]+)/.exec(attributes)?.[1]
      const value = plain(/<v>([^<]*)/.exec(content)?.[1] ?? '')
      const isShared = attributes.includes('t="s"')
      // A cell that names its place, such as C5, goes to index 2 even if A and B are left out. One
      // without, as writeSheet makes them, goes after the last.
      cells[column ? columnOf(column) : cells.length] = isShared
        ? (shared[Number(value)] ?? '')
        : value || textsIn(content)
    }
    // Array.from visits the holes that skipped cells leave, where map would pass over them, so
    // each becomes an empty text.
    return Array.from(cells, (text: string | undefined) => text ?? '')
  })
}
