// Makes the files under seed/files anew: node sandbox/seed/draw/main.mjs
// Needs Chromium and ffmpeg (with its speech filter); the sandbox itself needs neither.
import { execFileSync } from 'node:child_process'
import { mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs'
import { tmpdir } from 'node:os'
import { join } from 'node:path'
import { chromium } from '@playwright/test'
import { lengthen } from './lengthen.mjs'
import { people } from './people.mjs'
import { parabola, pictures } from './pictures.mjs'

const files = join(import.meta.dirname, '../files')
/**
 * Holds the single frames of the film until ffmpeg has joined them; it is removed at the very end.
 */
const scratch = mkdtempSync(join(tmpdir(), 'draw-'))
mkdirSync(files, { recursive: true })

/**
 * The variable CHROMIUM wins over the search in the path. `which` ends its answer with a line
 * break, which would spoil the path without `trim`.
 */
const executablePath =
  process.env.CHROMIUM ?? execFileSync('which', ['chromium'], { encoding: 'utf8' }).trim()
const browser = await chromium.launch({ executablePath })
const page = await browser.newPage()

/**
 * Each call replaces the content of the one shared page, so calls must be awaited one after
 * another. Margin and line height are zero to keep stray space off the picture.
 */
async function draw(svg, path, quality = 80) {
  await page.setContent(`<body style="margin:0;line-height:0">${svg}`)
  await page.locator('svg').screenshot({ path, type: 'jpeg', quality })
}

for (const [name, svg] of people) await draw(svg, join(files, `${name}.jpg`), 76)
for (const [name, svg] of pictures) await draw(svg, join(files, `${name}.jpg`))

/**
 * Overwrites existing files, and throws when ffmpeg fails, which stops the script.
 */
const ffmpeg = (...args) => execFileSync('ffmpeg', ['-y', '-loglevel', 'error', ...args])
/**
 * The text stands between single quotes within the filter, so an apostrophe in it would end it too
 * early.
 */
const speech = (text) => ['-f', 'lavfi', '-i', `flite=text='${text}':voice=kal16`]

ffmpeg(
  ...speech(
    'In the test you will find quadratic equations. Only the ones from our worksheets. Sleep well, and eat breakfast.',
  ),
  ...['-ac', '1', '-ar', '16000', '-b:a', '32k', join(files, 'voice-test.mp3')],
)

/** The last minutes of a lesson: a curve is drawn, point by point. */
const rate = 12
/**
 * 12 pictures a second for 12 seconds make 144 frames, 000.jpg to 143.jpg.
 */
const seconds = 12
const texts = ['Put in a few numbers …', 'Mark the points …', 'and join them with a smooth line.']
for (let at = 0; at < rate * seconds; at++) {
  const part = at / (rate * seconds)
  // The right end of the curve. It waits at -3 until about 28% of the film, then runs to 3 at
  // about 91%. Halfway it is at -3 + 6 * 0.35 = -0.9.
  const reach = -3 + 6 * Math.min(1, Math.max(0, part * 1.6 - 0.45))
  // The seven points are complete after 7/18 of the film, well ahead of the curve that joins them.
  const dots = Math.min(7, Math.floor(part * 18))
  // One unit is 50 pixels around the origin at 220, 250, the same as in the call of `parabola`;
  // change both together. For x = -3 the dot lies at 70, 75.
  const point = (x) =>
    `<circle cx="${220 + x * 50}" cy="${250 - (0.5 * x * x - 1) * 50}" r="6" fill="#ffb4a2"/>`
  await draw(
    `<svg xmlns="http://www.w3.org/2000/svg" width="640" height="360"><rect width="640" height="360" fill="#234a3f"/>
     <g fill="none" stroke-linecap="round"><path d="M40 250H400M220 30V340" stroke="#f3f6f2" stroke-width="3"/>
     ${reach > -3 ? `<path d="${parabola(0.5, 0, -1, { x: 220, y: 250, scale: 50, from: -3, to: reach })}" stroke="#ffd97d" stroke-width="5"/>` : ''}</g>
     ${Array.from({ length: dots }, (_, dot) => point(dot - 3)).join('')}
     <g font-family="Georgia, serif" font-style="italic" fill="#f3f6f2"><text x="430" y="90" font-size="28">y = ½x² − 1</text>
     <text x="430" y="160" font-size="16">${texts[Math.min(2, Math.floor(part * 3))].replace(/ (a few|the points|with)/, '</text><text x="430" y="184" font-size="16">$1')}</text></g></svg>`,
    join(scratch, `${String(at).padStart(3, '0')}.jpg`),
    92,
  )
}
// `+faststart` puts the tables before the data. `lengthen` relies on that, as it moves every data
// offset by what the tables grow.
ffmpeg(
  ...['-framerate', String(rate), '-i', join(scratch, '%03d.jpg')],
  ...speech(
    'Put in a few numbers. Mark the points. And now join them with a smooth line. That is a parabola.',
  ),
  ...['-c:v', 'libx264', '-profile:v', 'baseline', '-pix_fmt', 'yuv420p', '-crf', '27', '-r', '24'],
  ...['-c:a', 'aac', '-b:a', '48k', '-ac', '1', '-t', String(seconds), '-movflags', '+faststart'],
  join(files, 'lesson.mp4'),
)
// Repeating twelve seconds 31 times gives a little over six minutes, 44 times almost nine.
for (const [name, times] of [
  ['lecture.mp4', 31],
  ['lecture-long.mp4', 44],
])
  writeFileSync(join(files, name), lengthen(readFileSync(join(files, 'lesson.mp4')), times))
// At second 9 all points are marked and the curve has reached x = 1.5, so the still shows the
// lesson at work.
ffmpeg('-ss', '9', '-i', join(files, 'lesson.mp4'), '-frames:v', '1', '-q:v', '5', join(files, 'lesson.jpg'))

/**
 * The answers further down are matched by position alone, so add or move both together.
 */
const problems = [
  'Solve x² − 5x + 6 = 0.',
  'Solve x² + 6x + 5 = 0 by completing the square.',
  'For which a does ax² + 4x + 1 = 0 have exactly one root?',
  'A rectangle is 3 m longer than it is wide. Its area is 40 m². How long are its sides?',
  'Sketch y = ½x² − 2 and mark where it crosses the axes.',
  'A cricket ball is h = 20t − 5t² metres high after t seconds. When does it land? How high did it fly?',
]
await page.setContent(`<style>
  body { font: 15px Georgia, serif; color: #222; margin: 0 } h1 { font-size: 25px; color: #20796f }
  li { margin-bottom: 118px } .new { break-before: page } .new li { margin-bottom: 16px }
</style><h1>Quadratic equations</h1><p>10-A Mathematics · Arjun Menon</p>
<ol>${problems.map((problem) => `<li>${problem}</li>`).join('')}</ol>
<div class="new"><h1>Answers</h1><ol>${['2 and 3', '−1 and −5', 'a = 4', '5 m and 8 m', '(−2, 0), (2, 0) and (0, −2)', 'After 4 seconds; 20 metres'].map((answer) => `<li>${answer}</li>`).join('')}</ol></div>`)
await page.pdf({
  path: join(files, 'worksheet.pdf'),
  format: 'A4',
  margin: { top: '60px', bottom: '60px', left: '60px', right: '60px' },
})

await browser.close()
rmSync(scratch, { recursive: true })
