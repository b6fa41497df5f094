// Portraits in flat colours: each is made of a few choices, so that everybody looks like somebody.

const skins = ['#f0c8a0', '#e2b184', '#c98f5f', '#a9713f', '#8a5a33']
/**
 * Chosen by the remainder of a seed, so adding or removing a colour here changes the hair of many
 * portraits.
 */
const hairs = ['#1f1713', '#2e1f17', '#463024', '#15120f']
const grounds = ['#f6d9b8', '#cfe6df', '#dcdcf2', '#f3d3d3', '#d8e8c4', '#f7e6a8', '#cfdff0', '#ecd6ea']
const tops = ['#2a9d8f', '#e76f51', '#3d5a98', '#8d5a97', '#d9a441', '#4f7942', '#b5485d', '#456a7a']

/**
 * Mixes a colour with black when `by` is negative and with white when it is positive; -1 and 1 are
 * the ends of the range. `shade('#c98f5f', -0.14)` takes 201, 143 and 95 down to 173, 123 and 82,
 * which is '#ad7b52'. It needs the six-digit form, because the channels are read at fixed places.
 */
function shade(colour, by) {
  const part = (at) => {
    // Two hex digits make one channel. A result below 16 has a single digit, so it is padded;
    // otherwise the colour would come out too short.
    const value = Number.parseInt(colour.slice(at, at + 2), 16)
    return Math.round(by < 0 ? value * (1 + by) : value + (255 - value) * by)
      .toString(16)
      .padStart(2, '0')
  }
  return `#${part(1)}${part(3)}${part(5)}`
}

/** What lies behind the head. */
const behind = {
  long: (c) =>
    `<path d="M58 92C52 34 148 34 142 92C146 128 152 150 150 172L50 172C48 150 54 128 58 92Z" fill="${c}"/>`,
  wavy: (c) =>
    `<path d="M60 80C50 30 150 30 140 80C156 96 144 112 154 128C160 146 146 160 138 166L62 166C54 160 40 146 46 128C56 112 44 96 60 80Z" fill="${c}"/>`,
  bob: (c) =>
    `<path d="M58 90C52 34 148 34 142 90C146 112 144 126 136 132L64 132C56 126 54 112 58 90Z" fill="${c}"/>`,
  bun: (c) =>
    `<circle cx="100" cy="38" r="17" fill="${c}"/><path d="M62 92C56 40 144 40 138 92Z" fill="${c}"/>`,
  // Two strands of five ellipses. They are 17 high but only 12 apart, so they overlap and read as
  // one plait.
  braids: (c) =>
    `<path d="M60 92C54 36 146 36 140 92Z" fill="${c}"/>` +
    [62, 138]
      .map((x) =>
        [112, 124, 136, 148, 160]
          .map((y) => `<ellipse cx="${x}" cy="${y}" rx="8" ry="8.5" fill="${c}"/>`)
          .join(''),
      )
      .join(''),
  // The same word names a shape in `before`. A portrait needs both for a whole veil, and
  // `portrait` passes the colour of the clothes here instead of the hair.
  veil: (c) =>
    `<path d="M50 190C40 150 50 120 54 92C52 26 148 26 146 92C150 120 160 150 150 190Z" fill="${c}"/>`,
}

/** What falls over the forehead. */
const before = {
  middle: (c) =>
    `<path d="M62 100C56 62 74 46 100 46C126 46 144 62 138 100C136 78 124 62 100 56C76 62 64 78 62 100Z" fill="${c}"/>`,
  side: (c) =>
    `<path d="M62 100C54 58 78 42 104 44C130 46 144 64 138 100C134 84 128 76 118 68C100 80 76 78 68 82C65 88 63 94 62 100Z" fill="${c}"/>`,
  fringe: (c) =>
    `<path d="M61 102C54 56 78 42 100 42C122 42 146 56 139 102C138 92 136 84 132 80C112 84 88 84 68 80C64 84 62 92 61 102Z" fill="${c}"/>`,
  short: (c) =>
    `<path d="M62 96C56 56 76 42 102 42C128 42 144 58 138 96C136 86 133 76 126 70C110 74 88 72 74 66C67 74 64 84 62 96Z" fill="${c}"/>`,
  quiff: (c) =>
    `<path d="M62 96C58 70 62 56 74 48C84 36 116 32 132 46C142 56 142 76 138 96C136 84 132 74 124 68C106 66 90 70 76 62C67 72 64 84 62 96Z" fill="${c}"/>`,
  // A cap of hair with nine circles along its edge, each given as x, y and radius, which break up
  // the smooth outline.
  curly: (c) =>
    `<path d="M62 92C56 54 76 42 102 42C128 42 144 56 138 92C136 82 134 76 128 70C112 76 88 76 72 70C66 76 64 84 62 92Z" fill="${c}"/>` +
    [
      [68, 78, 11],
      [70, 62, 12],
      [82, 51, 13],
      [98, 46, 14],
      [114, 49, 13],
      [128, 58, 13],
      [133, 74, 11],
      [91, 58, 12],
      [108, 60, 12],
    ]
      .map(([x, y, r]) => `<circle cx="${x}" cy="${y}" r="${r}" fill="${c}"/>`)
      .join(''),
  // Two patches at the temples; the crown stays bare and shows the skin of the face beneath.
  thin: (c) =>
    `<path d="M62 98C57 78 62 64 70 58C68 70 68 82 66 92ZM138 98C143 78 138 64 130 58C132 70 132 82 134 92Z" fill="${c}"/>`,
  // Takes the colour of the clothes and ignores the hair. The second path draws the folds in a
  // darker shade of the same cloth.
  turban: (_, top) =>
    `<path d="M58 84C50 38 76 24 102 24C130 24 150 40 142 84C124 66 112 58 100 50C88 58 76 66 58 84Z" fill="${top}"/>` +
    `<path d="M60 78C70 56 96 44 100 36M140 78C130 56 104 44 100 36M56 64C70 44 90 34 104 28" stroke="${shade(top, -0.2)}" stroke-width="2" fill="none"/>`,
  // Two outlines in one path: with the even-odd rule the inner one becomes a hole, through which
  // the face is seen. Without that rule the hole could be filled and the face covered.
  veil: (_, top) =>
    `<path d="M62 100C56 60 74 47 100 47C126 47 144 60 138 100C142 124 128 142 100 146C72 142 58 124 62 100ZM68 98C70 124 84 134 100 136C116 134 130 124 132 98C130 72 116 60 100 60C84 60 70 72 68 98Z" fill="${top}" fill-rule="evenodd"/>`,
}

/**
 * Shapes for the shoulders, drawn from the neck at about 150 down to 200. Within a garment later
 * paths cover earlier ones, so collars, lapels and borders come last.
 */
const clothes = {
  shirt: (c) =>
    `<path d="M18 200C20 164 58 156 80 150L120 150C142 156 180 164 182 200Z" fill="${c}"/>` +
    `<path d="M80 149L100 172L88 182L72 156ZM120 149L100 172L112 182L128 156Z" fill="${shade(c, 0.35)}"/>`,
  round: (c) =>
    `<path d="M18 200C20 164 58 156 78 150C84 166 116 166 122 150C142 156 180 164 182 200Z" fill="${c}"/>`,
  // Takes no colour, so a `top` chosen for someone in uniform has no effect.
  uniform: () =>
    `<path d="M18 200C20 164 58 156 80 150L120 150C142 156 180 164 182 200Z" fill="#fdfdfb"/>` +
    `<path d="M80 149L100 170L90 180L73 156ZM120 149L100 170L110 180L127 156Z" fill="#e7ebee"/>` +
    `<path d="M95 170L105 170L110 200L90 200Z" fill="#20796f"/>`,
  // The blouse is the darker shade of the cloth, the drape over it has the full colour, and the
  // golden border follows the edge of the drape.
  sari: (c) =>
    `<path d="M18 200C20 164 58 156 78 150C84 168 116 168 122 150C142 156 180 164 182 200Z" fill="${shade(c, -0.25)}"/>` +
    `<path d="M122 150C150 156 180 164 182 200L70 200C96 190 116 172 122 150Z" fill="${c}"/>` +
    `<path d="M122 150C116 172 96 190 70 200L82 200C106 190 122 174 129 152Z" fill="#e9c46a"/>`,
  jacket: (c) =>
    `<path d="M18 200C20 164 58 156 80 150L120 150C142 156 180 164 182 200Z" fill="${c}"/>` +
    `<path d="M82 150L100 196L118 150Z" fill="#fdfdfb"/>` +
    `<path d="M80 149L74 168L96 200L100 196L84 150ZM120 149L126 168L104 200L100 196L116 150Z" fill="${shade(c, -0.25)}"/>`,
}

/**
 * Returns the parts of the face as one string. Their order is the order of painting: what is put
 * in front lies beneath the rest, and what is pushed lies on top.
 */
const features = (p, skin, hair) => {
  const young = p.age === 'young'
  // Old people get grey brows whatever their hair; the moustache uses this colour too.
  const brow = p.age === 'old' ? '#8b8683' : hair
  // Drawn around x, so 86 and 114 give a pair that mirrors about the middle at 100. The glint sits
  // 1.3 to the right in both eyes, as if from one light.
  const eye = (x) =>
    `<ellipse cx="${x}" cy="97.4" rx="5.6" ry="${young ? 4.4 : 3.8}" fill="#fff"/>` +
    `<circle cx="${x}" cy="97" r="${young ? 4.1 : 3.7}" fill="#2b1d16"/><circle cx="${x + 1.3}" cy="95.6" r="1" fill="#fff"/>` +
    `<path d="M${x - 6.4} 97.4Q${x} 89.6 ${x + 6.4} 97.4" stroke="#2b1d16" stroke-width="${p.man ? 1.5 : 2.2}" fill="none" stroke-linecap="round"/>`
  const parts = [
    eye(86) + eye(114),
    `<path d="M78 ${young ? 87 : 88}Q86 ${young ? 83 : 84} 93 88M107 88Q114 ${young ? 83 : 84} 122 ${young ? 87 : 88}" stroke="${brow}" stroke-width="${p.man ? 3 : 2}" fill="none" stroke-linecap="round"/>`,
    `<path d="M100 98Q96 108 99 110Q101 111 103 110" stroke="${shade(skin, -0.28)}" stroke-width="1.8" fill="none" stroke-linecap="round"/>`,
    `<circle cx="77" cy="108" r="6" fill="#e4572e" opacity=".12"/><circle cx="123" cy="108" r="6" fill="#e4572e" opacity=".12"/>`,
    p.laugh
      ? `<path d="M87 117Q100 121 113 117Q110 130 100 130Q90 130 87 117Z" fill="#8c2f2b"/><path d="M89 118.3Q100 121.5 111 118.3L110 121Q100 124 90 121Z" fill="#fff"/>`
      : `<path d="M89 119Q100 127 111 119" stroke="${p.man ? '#8c4a3a' : '#a83a3a'}" stroke-width="2.6" fill="none" stroke-linecap="round"/>`,
  ]
  // Put in front of the other parts, since its shape runs across the mouth and would hide it.
  // Stubble is the same shape at 28% opacity.
  if (p.beard) {
    const colour = p.age === 'old' ? '#a9a5a1' : shade(hair, 0.08)
    parts.unshift(
      `<path d="M64 100C64 128 80 142 100 142C120 142 136 128 136 100C132 112 124 113 117 112C108 108 92 108 83 112C76 113 68 112 64 100Z" fill="${colour}" opacity="${p.beard === 'stubble' ? 0.28 : 1}"/>`,
    )
  }
  // Pushed after the mouth, so that it lies over the upper lip.
  if (p.moustache)
    parts.push(
      `<path d="M84 116Q92 110 100 113Q108 110 116 116Q108 117 100 116Q92 117 84 116Z" fill="${brow}"/>`,
    )
  if (p.glasses)
    parts.push(
      `<g fill="none" stroke="#33302e" stroke-width="2"><rect x="75" y="89" width="21" height="16" rx="6"/><rect x="104" y="89" width="21" height="16" rx="6"/><path d="M96 95Q100 93 104 95M75 94L65 92M125 94L135 92"/></g>`,
    )
  if (p.bindi) parts.push(`<circle cx="100" cy="80" r="2.3" fill="#b3202c"/>`)
  // Earrings hang just under the ears, which `portrait` leaves out behind a veil; so they are left
  // out there as well.
  if (!p.man && p.front !== 'veil')
    parts.push(
      `<circle cx="64.5" cy="109" r="2.4" fill="#e9c46a"/><circle cx="135.5" cy="109" r="2.4" fill="#e9c46a"/>`,
    )
  return parts.join('')
}

/**
 * Puts the layers together from back to front: ground, back hair, neck, clothes, ears, face,
 * features, and last the front hair, which has to cover the forehead. What `p` leaves open is
 * taken from the lists by the seed, so the same choices and seed give the same picture. `front`
 * and `wear` must name existing shapes, while `back` may be missing.
 */
function portrait(p, seed) {
  // `??` and not `||`, because 0 is a valid choice: the first skin, as 'sara-thomas' has it.
  const skin = skins[p.skin ?? seed % skins.length]
  const hair = p.age === 'old' ? '#8f8a87' : hairs[seed % hairs.length]
  // Steps of 3 here and 5 for the ground share no factor with the eight colours, so eight seeds in
  // a row get eight different ones. Seed 1 takes ground 5. A list of another length may need
  // another step.
  const top = p.top ?? tops[(seed * 3) % tops.length]
  const ground = grounds[(seed * 5) % grounds.length]
  const face =
    p.age === 'young'
      ? 'M63 92C62 62 80 52 100 52C120 52 138 62 137 92C137 120 118 136 100 136C82 136 63 120 63 92Z'
      : 'M64 92C63 60 80 50 100 50C120 50 137 60 136 92C136 120 116 140 100 140C84 140 64 120 64 92Z'
  // The view box cuts a square of 164 out of the 200 wide drawing. The clothes are enlarged a
  // little about the middle: x = 100 stays where it is, and the neckline rises from 150 to 145.
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="18 12 164 164" width="240" height="240">
    <rect width="200" height="200" fill="${ground}"/><circle cx="100" cy="96" r="74" fill="#fff" opacity=".35"/>
    ${p.back ? behind[p.back](p.back === 'veil' ? top : hair) : ''}
    ${p.back === 'veil' ? '' : `<path d="M82 120L82 150Q100 164 118 150L118 120Z" fill="${shade(skin, -0.14)}"/>`}
    <g transform="translate(-6 -14) scale(1.06)">${clothes[p.wear](top)}</g>
    ${p.front === 'veil' ? '' : `<ellipse cx="64" cy="99" rx="6" ry="8.5" fill="${shade(skin, -0.07)}"/><ellipse cx="136" cy="99" rx="6" ry="8.5" fill="${shade(skin, -0.07)}"/>`}
    <path d="${face}" fill="${skin}"/>
    ${features(p, skin, hair)}
    ${before[p.front](hair, top)}
  </svg>`
}

/**
 * The keys become file names. The position gives the seed, so an entry added in the middle changes
 * the ground, and often the hair, of those after it; add new ones at the end.
 */
const cast = {
  'meera-krishnan': {
    back: 'bun',
    front: 'middle',
    wear: 'sari',
    age: 'old',
    skin: 2,
    bindi: true,
    glasses: true,
    top: '#8d3b4a',
  },
  'daniel-fernandes': { man: true, front: 'thin', wear: 'jacket', skin: 2, moustache: true, top: '#3a4a63' },
  'farah-siddiqui': { back: 'veil', front: 'veil', wear: 'round', skin: 1, top: '#3f7f86', laugh: true },
  'arjun-menon': {
    man: true,
    front: 'side',
    wear: 'shirt',
    skin: 3,
    beard: 'full',
    glasses: true,
    laugh: true,
    top: '#2a7f9d',
  },
  'lakshmi-iyer': { back: 'long', front: 'middle', wear: 'sari', skin: 3, bindi: true, top: '#2f8f5b' },
  'kabir-bose': { man: true, front: 'curly', wear: 'shirt', skin: 2, beard: 'stubble', top: '#d08a3c' },
  'rohan-kapoor': {
    man: true,
    front: 'short',
    wear: 'jacket',
    skin: 1,
    beard: 'stubble',
    top: '#5a5f4c',
    laugh: true,
  },
  'aarav-kapoor': { man: true, front: 'quiff', wear: 'uniform', skin: 1, age: 'young', laugh: true },
  'anaya-kapoor': { back: 'braids', front: 'middle', wear: 'uniform', skin: 1, age: 'young', laugh: true },
  'ishaan-verma': { man: true, front: 'curly', wear: 'uniform', skin: 2, age: 'young', glasses: true },
  'neha-pillai': { back: 'wavy', front: 'side', wear: 'uniform', skin: 3, age: 'young' },
  'vikram-shetty': { man: true, front: 'turban', wear: 'shirt', skin: 1, beard: 'full', top: '#c2572f' },
  'sara-thomas': { back: 'bob', front: 'fringe', wear: 'round', skin: 0, top: '#6b8f3f', laugh: true },
  'devika-rao': { back: 'bob', front: 'side', wear: 'jacket', skin: 2, glasses: true, top: '#5b4a7a' },
  'grace-lobo': { back: 'wavy', front: 'middle', wear: 'shirt', skin: 2, laugh: true, top: '#b5485d' },
  'imran-sheikh': {
    man: true,
    front: 'short',
    wear: 'round',
    skin: 1,
    age: 'old',
    beard: 'full',
    top: '#efe6d2',
  },
  'olivia-pinto': { back: 'bun', front: 'fringe', wear: 'round', skin: 3, laugh: true, top: '#e0a030' },
  'nadia-rahman': { back: 'long', front: 'side', wear: 'jacket', skin: 1, glasses: true, top: '#456a7a' },
  'thomas-varghese': {
    man: true,
    front: 'side',
    wear: 'jacket',
    skin: 3,
    age: 'old',
    glasses: true,
    top: '#4f7942',
  },
  'priya-nair': { back: 'bob', front: 'middle', wear: 'sari', skin: 2, laugh: true, top: '#8d5a97' },
}

/**
 * Starts again at the front when the list is used up, so any whole number from 0 on will do.
 */
const pick = (list, at) => list[at % list.length]

/**
 * The five back shapes and three fronts repeat together only after 15, so the twelve girls differ
 * in hairstyle. Every fourth, beginning with the first, wears a plain top instead of the uniform,
 * and the third and the eighth have glasses.
 */
const girl = (at) => ({
  back: pick(['long', 'braids', 'wavy', 'bob', 'bun'], at),
  front: pick(['middle', 'side', 'fringe'], at * 2),
  wear: at % 4 ? 'uniform' : 'round',
  skin: pick([1, 2, 0, 3, 2, 4, 1], at),
  age: 'young',
  glasses: at % 5 === 2,
  laugh: at % 3 !== 1,
})
/**
 * Has no `back`, so nothing is drawn behind the head. The fourth and the ninth wear glasses, and
 * every third boy has a closed smile.
 */
const boy = (at) => ({
  man: true,
  front: pick(['short', 'curly', 'quiff', 'side', 'fringe'], at),
  wear: at % 4 ? 'uniform' : 'round',
  skin: pick([2, 1, 3, 0, 2, 4], at),
  age: 'young',
  glasses: at % 5 === 3,
  laugh: at % 3 !== 2,
})

/**
 * Pairs of file name and SVG text. The groups start their seeds at 1, 3 and 7, so that the first
 * of each does not get the same ground: seed 3 takes ground 7 and seed 7 ground 3.
 */
export const people = [
  ...Object.entries(cast).map(([name, choice], at) => [name, portrait(choice, at + 1)]),
  ...Array.from({ length: 12 }, (_, at) => [`girl-${at + 1}`, portrait(girl(at), at + 3)]),
  ...Array.from({ length: 12 }, (_, at) => [`boy-${at + 1}`, portrait(boy(at), at + 7)]),
]
