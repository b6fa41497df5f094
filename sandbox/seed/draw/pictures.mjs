// Course pictures, and what people photograph for each other.

const scene = (ground, inside, width = 900, height = 500) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" width="${width}" height="${height}"><rect width="${width}" height="${height}" fill="${ground}"/>${inside}</svg>`

/**
 * All the lines go into one path, each at a multiple of step below the far edge. For 900 by 500 at
 * step 50 that gives 18 upright lines, at 0 to 850, and 10 level ones, at 0 to 450, so the right
 * and bottom edges get none. A size that step does not divide rounds up: 315 high at step 40 has 8
 * level lines, the last at 280. The defaults match those of scene, so a scene of another size has
 * to pass its own here too.
 */
const grid = (step, colour, width = 900, height = 500) =>
  `<path d="${Array.from({ length: Math.ceil(width / step) }, (_, at) => `M${at * step} 0V${height}`).join('')}${Array.from({ length: Math.ceil(height / step) }, (_, at) => `M0 ${at * step}H${width}`).join('')}" stroke="${colour}" stroke-width="1.5" fill="none"/>`

/**
 * Gives the path data of y = ax² + bx + c, not an element, so the caller picks stroke and width. x
 * and y are where the curve's own origin lies in the picture, scale is pixels to one unit, and
 * from and to are in units of the curve, not in pixels.
 */
export function parabola(a, b, c, { x, y, scale, from = -5, to = 5 }) {
  // 81 points make 80 equal steps, so both ends of the range are on the curve. The divisor in the
  // next step has to stay one less than this length, or the curve stops short of to or runs past
  // it.
  const points = Array.from({ length: 81 }, (_, at) => {
    // With the default range, at = 0 gives -5, at = 40 gives 0 and at = 80 gives 5, in steps of
    // 0.125.
    const px = from + ((to - from) * at) / 80
    // The height is subtracted because y grows downwards in SVG; added, every curve would be
    // upside down. For the first cover (a 0.5, c -1.3, origin 450 330, scale 80) px = 0 gives 330
    // + 104, which is written as "450.0 434.0". One decimal keeps the path short.
    return `${(x + px * scale).toFixed(1)} ${(y - (a * px * px + b * px + c) * scale).toFixed(1)}`
  })
  // The points are joined by straight pieces, M for the first and L before each other one. They
  // look like a curve only because they lie close together, so a much larger scale may need more
  // points.
  return `M${points.join('L')}`
}

/**
 * The pale spot is placed and sized by r, up and to the left, so it stays inside the ball at any
 * size. With r = 30 it is 8.4 in radius, 9 to the left of the centre and 10.5 above it.
 */
const ball = (x, y, r, colour) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${colour}"/><circle cx="${x - r * 0.3}" cy="${y - r * 0.35}" r="${r * 0.28}" fill="#fff" opacity=".45"/>`

/**
 * The shape is drawn around its own zero point and then scaled and moved, so x and y are a point
 * inside the flask, not a corner. Its base lies 66 units below that point: at y 340 and size 1.9
 * it ends near 465, just behind the table top that the second cover draws afterwards from 464.
 */
const flask = (x, y, size, colour) =>
  `<g transform="translate(${x} ${y}) scale(${size})"><path d="M-14 -90H14V-40L60 50Q66 66 48 66H-48Q-66 66 -60 50L-14 -40Z" fill="#fff" opacity=".85"/><path d="M-36 4Q-18 -6 0 4T36 4L58 50Q62 62 48 62H-48Q-62 62 -58 50Z" fill="${colour}"/><rect x="-20" y="-98" width="40" height="10" rx="5" fill="#fff"/><circle cx="-14" cy="32" r="7" fill="#fff" opacity=".5"/><circle cx="16" cy="22" r="4.5" fill="#fff" opacity=".5"/></g>`

/**
 * tail is the left end of the tail's foot, in picture coordinates, not counted from the bubble.
 * Left of 450, the middle of a scene of default width, the tail leans left, otherwise right: 180
 * puts the tip at 170, and 690 puts it at 752. The foot starts 6 above the lower edge so that no
 * gap shows. The bars of text are 38 apart and the last is 55% long; nothing checks that they fit,
 * so height has to grow with lines.
 */
const bubble = (x, y, width, height, colour, tail, lines) =>
  `<rect x="${x}" y="${y}" width="${width}" height="${height}" rx="36" fill="${colour}"/><path d="M${tail} ${y + height - 6}h48l${tail < 450 ? -58 : 14} 56Z" fill="${colour}"/>` +
  Array.from(
    { length: lines },
    (_, at) =>
      `<rect x="${x + 44}" y="${y + 38 + at * 38}" width="${(width - 88) * (at === lines - 1 ? 0.55 : 1)}" height="15" rx="7.5" fill="#fff" opacity=".75"/>`,
  ).join('')

/**
 * Two see-through shapes, the inner one about 0.7 of the size, lie on each other like a wash of
 * paint: the outer covers 55%, and both together 1 - 0.45 × 0.5, about 78%. Every point is a
 * multiple of r, so the outline is the same for each blot, and turn, in degrees, is what keeps
 * neighbours from looking alike.
 */
const blot = (x, y, r, colour, turn = 0) =>
  `<g transform="translate(${x} ${y}) rotate(${turn})"><path d="M0 ${-r}C${r * 0.9} ${-r * 1.1} ${r * 1.3} ${-r * 0.2} ${r} ${r * 0.3}C${r * 1.1} ${r} ${r * 0.1} ${r * 1.1} ${-r * 0.3} ${r * 0.9}C${-r * 1.2} ${r * 0.9} ${-r * 1.1} ${-r * 0.1} ${-r * 0.9} ${-r * 0.4}C${-r * 0.7} ${-r} ${-r * 0.3} ${-r * 0.8} 0 ${-r}Z" fill="${colour}" opacity=".55"/><path d="M0 ${-r * 0.7}C${r * 0.7} ${-r * 0.8} ${r * 0.9} 0 ${r * 0.6} ${r * 0.4}C${r * 0.4} ${r * 0.8} ${-r * 0.6} ${r * 0.7} ${-r * 0.6} 0C${-r * 0.6} ${-r * 0.5} ${-r * 0.2} ${-r * 0.6} 0 ${-r * 0.7}Z" fill="${colour}" opacity=".5"/></g>`

/**
 * The zero point is the top of the trunk, and the trunk reaches 46 units down from it. A tree at y
 * 300 and size 1.3 therefore stands at about 360. The crown comes after the trunk so that it hides
 * the trunk's upper end.
 */
const tree = (x, y, size, colour) =>
  `<g transform="translate(${x} ${y}) scale(${size})"><rect x="-5" y="0" width="10" height="46" fill="#7a4e32"/><circle r="34" cy="-14" fill="${colour}"/><circle r="22" cx="-20" cy="4" fill="${colour}"/><circle r="22" cx="20" cy="4" fill="${colour}"/></g>`

/**
 * A cover's place in this list becomes its number in pictures, so a new one belongs at the end;
 * put in between, it would rename all that follow. Within a scene, later shapes lie on top of
 * earlier ones. Some coordinates are worked out from others: the balls of the first cover sit
 * where its parabola crosses the axis, at 450 ± √2.6 × 80, which is 321 and 579, and have to move
 * with a, c or scale.
 */
const covers = [
  scene(
    '#1f6f78',
    `${grid(50, '#ffffff22')}<path d="M60 330H840M450 40V470" stroke="#fff" stroke-width="4" opacity=".7"/>
     <path d="${parabola(0.5, 0, -1.3, { x: 450, y: 330, scale: 80, from: -3.2, to: 3.2 })}" stroke="#f4a261" stroke-width="11" fill="none" stroke-linecap="round"/>
     <path d="M610 440L830 440L830 250Z" fill="#e9c46a" opacity=".92"/><path d="M690 415L805 415L805 315Z" fill="#1f6f78"/>
     ${ball(321, 330, 15, '#e76f51')}${ball(579, 330, 15, '#e76f51')}`,
  ),
  scene(
    '#31486b',
    `<circle cx="660" cy="230" r="190" fill="#3d5a86"/>
     <g fill="none" stroke="#9ad1d4" stroke-width="7"><ellipse cx="660" cy="230" rx="180" ry="64"/><ellipse cx="660" cy="230" rx="180" ry="64" transform="rotate(60 660 230)"/><ellipse cx="660" cy="230" rx="180" ry="64" transform="rotate(120 660 230)"/></g>
     ${ball(660, 230, 34, '#e76f51')}${ball(840, 230, 14, '#e9c46a')}${ball(570, 74, 14, '#e9c46a')}${ball(570, 386, 14, '#e9c46a')}
     ${flask(200, 340, 1.9, '#2a9d8f')}${flask(380, 390, 1.25, '#f4a261')}<rect y="464" width="900" height="36" fill="#22334d"/>`,
  ),
  scene(
    '#f1c453',
    `<circle cx="720" cy="130" r="70" fill="#fff" opacity=".7"/>
     <g transform="rotate(18 470 250)"><path d="M470 40C540 100 548 230 528 330H412C392 230 400 100 470 40Z" fill="#fff"/><circle cx="470" cy="180" r="36" fill="#3d7ea6"/><circle cx="470" cy="180" r="22" fill="#9ad1d4"/><path d="M412 250L350 350L416 330ZM528 250L590 350L524 330Z" fill="#e76f51"/><path d="M436 336H504L470 430Z" fill="#f3722c"/></g>
     <g>${['#2a9d8f', '#e76f51', '#3d5a98'].map((colour, at) => `<rect x="${70 + at * 84}" y="410" width="76" height="76" rx="10" fill="${colour}"/><text x="${108 + at * 84}" y="466" font-family="Helvetica, Arial" font-weight="700" font-size="50" fill="#fff" text-anchor="middle">${'123'[at]}</text>`).join('')}<rect x="112" y="326" width="76" height="76" rx="10" fill="#8d5a97"/><text x="150" y="382" font-family="Helvetica, Arial" font-weight="700" font-size="50" fill="#fff" text-anchor="middle">+</text></g>`,
  ),
  scene(
    '#e8e4f3',
    `${bubble(90, 70, 420, 190, '#5b5ea6', 180, 3)}${bubble(400, 260, 410, 150, '#e76f51', 690, 2)}`,
  ),
  scene(
    '#cfe3f3',
    `<circle cx="690" cy="140" r="62" fill="#f4a261"/><path d="M0 420Q240 360 470 410T900 390V500H0Z" fill="#7fb069"/>
     <g fill="#4a5a78"><path d="M300 420Q360 300 372 70H388Q400 300 460 420H422Q380 340 338 420Z"/><rect x="346" y="236" width="68" height="12"/><rect x="326" y="330" width="108" height="14"/><rect x="376" y="40" width="8" height="36"/></g>
     <g transform="translate(640 330)"><rect x="-90" y="60" width="180" height="12" rx="6" fill="#7a4e32"/><rect x="-6" y="70" width="12" height="80" fill="#7a4e32"/><path d="M-60 20H0Q2 58 -30 58T-60 20Z" fill="#fff"/><path d="M0 28q20 2 12 16q-6 8 -16 6" fill="none" stroke="#fff" stroke-width="6"/><path d="M24 56C20 26 80 24 84 56Q54 42 24 56Z" fill="#d89a4e"/></g>`,
  ),
  scene(
    '#20243c',
    `<rect x="210" y="70" width="480" height="18" rx="9" fill="#c9d1e3"/><path d="M220 80V440M680 80V440" stroke="#c9d1e3" stroke-width="14"/><rect x="160" y="436" width="580" height="22" rx="11" fill="#8f9bb8"/>
     ${[370, 430, 490, 550].map((x) => `<path d="M${x} 86V310" stroke="#8f9bb8" stroke-width="3"/>${ball(x, 330, 30, '#9ad1d4')}`).join('')}
     <path d="M310 86L190 262" stroke="#8f9bb8" stroke-width="3"/>${ball(178, 280, 30, '#e76f51')}<path d="M160 330Q190 356 230 352" stroke="#e9c46a" stroke-width="6" fill="none" stroke-linecap="round" stroke-dasharray="2 16"/>`,
  ),
  scene(
    '#2b5d50',
    `<g stroke="#e8f1ee" stroke-width="13" fill="none"><path d="M230 280L350 210L470 280L590 210L710 280M350 210V90M590 210V90M470 280V400M230 280L130 360M710 280L800 360"/></g>
     ${[
       [230, 280],
       [470, 280],
       [710, 280],
     ]
       .map(([x, y]) => ball(x, y, 40, '#e9c46a'))
       .join('')}${[
       [350, 210],
       [590, 210],
     ]
       .map(([x, y]) => ball(x, y, 46, '#e76f51'))
       .join('')}${[
       [350, 90],
       [590, 90],
       [470, 400],
       [130, 360],
       [800, 360],
     ]
       .map(([x, y]) => ball(x, y, 27, '#9ad1d4'))
       .join('')}`,
  ),
  scene(
    '#3b3355',
    `<rect x="190" y="70" width="520" height="330" rx="22" fill="#17141f"/><rect x="140" y="400" width="620" height="34" rx="17" fill="#a7a2bd"/>
     ${[
       [0, '#e9c46a', 90, '#9ad1d4', 150],
       [1, '#e76f51', 70, '#f1f1f1', 210],
       [1, '#9ad1d4', 130, '#e9c46a', 60],
       [2, '#f1f1f1', 180, '#e76f51', 70],
       [1, '#e76f51', 80, '#9ad1d4', 100],
       [0, '#8ac926', 240, '#8ac926', 0],
     ]
       .map(
         ([step, first, width, second, more], at) =>
           `<rect x="${236 + step * 38}" y="${112 + at * 44}" width="${width}" height="17" rx="8.5" fill="${first}"/><rect x="${250 + step * 38 + width}" y="${112 + at * 44}" width="${more}" height="17" rx="8.5" fill="${second}"/>`,
       )
       .join('')}<rect x="494" y="328" width="12" height="24" fill="#fff"/>`,
  ),
  scene(
    '#faf6ec',
    `${blot(220, 190, 120, '#3d7ea6', 10)}${blot(390, 300, 130, '#2a9d8f', 80)}${blot(560, 180, 110, '#e76f51', 160)}${blot(690, 320, 100, '#e9c46a', 40)}
     <g transform="rotate(-38 620 300)"><rect x="420" y="286" width="330" height="20" rx="10" fill="#b5485d"/><rect x="382" y="282" width="48" height="28" fill="#c9c9c9"/><path d="M384 282C340 276 316 290 300 302C322 312 350 316 384 310Z" fill="#4a3426"/></g>`,
  ),
  scene(
    '#7a2e3a',
    `<circle cx="450" cy="250" r="330" fill="#8f3c49"/>${[0, 1, 2, 3, 4].map((at) => `<path d="M-20 ${170 + at * 40}C200 ${80 + at * 40} 420 ${300 + at * 40} 920 ${140 + at * 40}" stroke="#f0d9a8" stroke-width="3.5" fill="none" opacity=".8"/>`).join('')}
     ${[
       [170, 186, 0],
       [300, 250, 1],
       [450, 262, 0],
       [600, 240, 1],
       [740, 196, 0],
     ]
       .map(
         ([x, y, flag]) =>
           `<g fill="#f4c95d"><ellipse cx="${x}" cy="${y}" rx="25" ry="18" transform="rotate(-18 ${x} ${y})"/><rect x="${x + 18}" y="${y - 122}" width="7" height="120"/>${flag ? `<path d="M${x + 25} ${y - 122}q38 22 26 66q-2 -30 -26 -36Z"/>` : ''}</g>`,
       )
       .join('')}`,
  ),
  scene(
    '#bfe0d8',
    `<rect y="420" width="900" height="80" fill="#8fc1b5"/><g><rect x="330" y="170" width="240" height="180" rx="34" fill="#3d5a98"/><rect x="360" y="206" width="180" height="82" rx="34" fill="#17223b"/><circle cx="410" cy="247" r="18" fill="#9ad1d4"/><circle cx="490" cy="247" r="18" fill="#9ad1d4"/><path d="M418 316Q450 334 482 316" stroke="#fff" stroke-width="8" fill="none" stroke-linecap="round"/><path d="M450 170V116" stroke="#17223b" stroke-width="9"/>${ball(450, 100, 20, '#e76f51')}<rect x="276" y="220" width="40" height="90" rx="20" fill="#e9c46a"/><rect x="584" y="220" width="40" height="90" rx="20" fill="#e9c46a"/><rect x="376" y="350" width="44" height="60" fill="#17223b"/><rect x="480" y="350" width="44" height="60" fill="#17223b"/><rect x="346" y="404" width="92" height="34" rx="17" fill="#e76f51"/><rect x="462" y="404" width="92" height="34" rx="17" fill="#e76f51"/></g>
     <path d="M80 420V330H180V250M720 420V350H820V270" stroke="#fff" stroke-width="12" fill="none" opacity=".8"/>`,
  ),
]

/**
 * Attributes only, to be put inside a g tag, from which the text elements in it inherit the font.
 * There is no space at either end, so the tag has to bring its own.
 */
const hand = 'font-family="Georgia, serif" font-style="italic"'

/**
 * The two dots mark the roots of the curve: 0.5x² - 2 is zero at ±2, and 280 ± 2 × 58 gives 164
 * and 396. Change the curve, its origin or its scale and they have to be worked out again. The
 * signs in the text are written as entities because a bare < would break the SVG.
 */
const board = scene(
  '#234a3f',
  `<rect x="8" y="8" width="884" height="584" fill="none" stroke="#8a5f3c" stroke-width="18"/><g fill="none" stroke="#f3f6f2" stroke-width="4" stroke-linecap="round" opacity=".92"><path d="M90 400H470M280 90V540"/><path d="${parabola(0.5, 0, -2, { x: 280, y: 400, scale: 58, from: -3.1, to: 3.1 })}" stroke="#ffd97d"/><path d="M540 430L620 300L700 430Z" stroke="#9ad1d4"/></g>
   <g ${hand} fill="#f3f6f2" font-size="40"><text x="520" y="130">y = ax² + bx + c</text><text x="520" y="210" fill="#ffd97d">a &gt; 0 : opens up</text><text x="520" y="270" fill="#ffb4a2">a &lt; 0 : opens down</text><text x="520" y="500">△ = b² − 4ac</text></g><circle cx="164" cy="400" r="8" fill="#ffb4a2"/><circle cx="396" cy="400" r="8" fill="#ffb4a2"/>`,
  900,
  600,
)

/**
 * Everything is in one group turned by 3 degrees around 300 400, the middle of the sheet, so
 * paper, lines and writing tilt together. The 16 ruled lines run from 120 to 720, 40 apart, and
 * each line of writing sits 8 above one of them, as 192 does above 200. A new line of text should
 * keep to that step.
 */
const notebook = scene(
  '#c7a27c',
  `<g transform="rotate(-3 300 400)"><rect x="40" y="40" width="520" height="720" rx="6" fill="#fdfcf5"/>${Array.from({ length: 16 }, (_, at) => `<path d="M40 ${120 + at * 40}H560" stroke="#b9cfe4" stroke-width="2"/>`).join('')}<path d="M110 40V760" stroke="#e58f8f" stroke-width="2"/>
   <g ${hand} font-size="31" fill="#26408b"><text x="130" y="112">Completing the square</text><text x="130" y="192">x² + 6x + 5 = 0</text><text x="130" y="232">x² + 6x + 9 = 4</text><text x="130" y="272">(x + 3)² = 4</text><text x="130" y="312">x + 3 = 2 or −2</text><text x="130" y="352" fill="#b3202c">x = −1 or x = −5</text><text x="130" y="432">Half of 6 is 3,</text><text x="130" y="472">3² is 9. Add it on</text><text x="130" y="512">both sides!</text></g><path d="M126 362H370" stroke="#b3202c" stroke-width="3"/><rect x="330" y="560" width="150" height="150" fill="none" stroke="#26408b" stroke-width="3"/><path d="M430 560V710M330 660H480" stroke="#26408b" stroke-width="3"/></g>`,
  600,
  800,
)

/**
 * The waves look scattered but come out the same on every run: each moves 173 to the right,
 * wrapped at 860, and 19 down, so the sixth starts at x = 865 % 860 = 5. In the list of boats x
 * and y are the middle of the deck; the hull hangs 30 below it and the sail rises 110 above.
 * Water, boats and trees have to stay in this order, as each is painted over the one before.
 */
const painting = scene(
  '#dcecf5',
  `<circle cx="180" cy="110" r="54" fill="#f6c667"/><path d="M0 260Q160 120 330 250T640 200T900 260V330H0Z" fill="#86a8a0"/><rect y="320" width="900" height="280" fill="#5aa0b8"/>${Array.from({ length: 12 }, (_, at) => `<path d="M${(at * 173) % 860} ${350 + at * 19}q24 -12 48 0t48 0" stroke="#fff" stroke-width="5" fill="none" opacity=".5"/>`).join('')}
   ${[
     [260, 400, '#e76f51'],
     [520, 460, '#fff'],
     [630, 375, '#e9c46a'],
   ]
     .map(
       ([x, y, c]) =>
         `<path d="M${x - 60} ${y}H${x + 60}L${x + 36} ${y + 30}H${x - 36}Z" fill="#7a4e32"/><path d="M${x} ${y - 8}V${y - 110}L${x + 56} ${y - 14}Z" fill="${c}"/>`,
     )
     .join(
       '',
     )}${tree(90, 300, 1.3, '#4f7942')}${tree(830, 290, 1.1, '#5f8f4f')}${tree(760, 300, 0.8, '#3f6b3c')}`,
  900,
  600,
)

/**
 * The grid is given 600 and 315 again because its defaults are for the larger scene. The three
 * curves share their lowest point at 300 240 and get steeper, with a at 0.3, 0.6 and 0.9. All
 * leave the picture at the top: even the flattest reaches 240 - 7.5 × 40 = -60 at its ends.
 */
const link = scene(
  '#fff',
  `${grid(40, '#dde5ec', 600, 315)}<path d="M0 240H600M300 0V315" stroke="#5b6b7a" stroke-width="3"/>${['#2a9d8f', '#e9c46a', '#e76f51'].map((colour, at) => `<path d="${parabola(0.3 + at * 0.3, 0, 0, { x: 300, y: 240, scale: 40, from: -5, to: 5 })}" stroke="${colour}" stroke-width="6" fill="none"/>`).join('')}`,
  600,
  315,
)

/**
 * Pairs of a name without an ending and the SVG text. The covers count from 1, so the first in the
 * list is cover-1. Other seed data asks for board.jpg, notebook.jpg and link-parabola.jpg, so look
 * there before renaming one of these.
 */
export const pictures = [
  ...covers.map((cover, at) => [`cover-${at + 1}`, cover]),
  ['board', board],
  ['notebook', notebook],
  ['painting', painting],
  ['link-parabola', link],
]
