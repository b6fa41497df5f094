/**
 * Lets a film play several times in a row, as a lecture of a believable length: only its tables grow, the pictures and
 * the sound are stored once.
 */
export function lengthen(film, times) {
  const head = boxes(film)
  const moov = head.find(({ type }) => type === 'moov')
  // The film's data moves up by what the tables grow.
  const grown = repeat(film, moov, times, 0).length - moov.size
  return Buffer.concat(
    head.map((box) =>
      box === moov ? repeat(film, box, times, grown) : film.subarray(box.start, box.start + box.size),
    ),
  )
}

const holders = new Set(['moov', 'trak', 'edts', 'mdia', 'minf', 'stbl'])

function boxes(film, from = 0, to = film.length) {
  const found = []
  for (let start = from; start < to; start += found.at(-1).size)
    found.push({ start, size: film.readUInt32BE(start), type: film.toString('latin1', start + 4, start + 8) })
  return found
}

const box = (type, body) => {
  const size = Buffer.alloc(8)
  size.writeUInt32BE(body.length + 8)
  size.write(type, 4, 'latin1')
  return Buffer.concat([size, body])
}

/** The entries of a table, each of so many numbers, that follow `start`. */
function entries(body, start, width) {
  const count = body.readUInt32BE(start)
  return Array.from({ length: count }, (_, row) =>
    Array.from({ length: width }, (__, at) => body.readUInt32BE(start + 4 + (row * width + at) * 4)),
  )
}

function withEntries(body, start, rows) {
  const table = Buffer.alloc(4 + rows.flat().length * 4)
  table.writeUInt32BE(rows.length)
  rows.flat().forEach((number, at) => table.writeUInt32BE(number, 4 + at * 4))
  return Buffer.concat([body.subarray(0, start), table])
}

/** Where a box of version 0 holds its length in time. */
const lengths = { mvhd: 16, tkhd: 20, mdhd: 16, elst: 8 }
const widths = { stts: 2, ctts: 2, stss: 1, stsc: 3, stco: 1 }

function repeat(film, { start, size, type }, times, moved, table = {}) {
  if (holders.has(type)) {
    const inner = boxes(film, start + 8, start + size)
    const bodyOf = (name) => {
      const found = inner.find((one) => one.type === name)
      return found && film.subarray(found.start + 8, found.start + found.size)
    }
    const counts =
      type === 'stbl'
        ? { samples: bodyOf('stsz').readUInt32BE(8), chunks: bodyOf('stco').readUInt32BE(4) }
        : table
    return box(type, Buffer.concat(inner.map((one) => repeat(film, one, times, moved, counts))))
  }
  const body = Buffer.from(film.subarray(start + 8, start + size))
  const again = (rows, change = (row) => row) =>
    Array.from({ length: times }, (_, round) => rows.map((row) => change(row, round))).flat()
  if (type in lengths) body.writeUInt32BE(body.readUInt32BE(lengths[type]) * times, lengths[type])
  else if (type === 'stsz' && body.readUInt32BE(4) === 0)
    return box(type, withEntries(body, 8, again(entries(body, 8, 1))))
  else if (type in widths) {
    const change = {
      stss: ([sample], round) => [sample + round * table.samples],
      stsc: ([chunk, ...rest], round) => [chunk + round * table.chunks, ...rest],
      stco: ([offset]) => [offset + moved],
    }[type]
    return box(type, withEntries(body, 4, again(entries(body, 4, widths[type]), change)))
  }
  return box(type, body)
}
