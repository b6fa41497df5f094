/** The zeros of other scripts: Arabic, Persian, the nine of India, Thai, Lao, Burmese, Khmer, and wide ones. */
const zeros = [
  0x660, 0x6f0, 0x966, 0x9e6, 0xa66, 0xae6, 0xb66, 0xbe6, 0xc66, 0xce6, 0xd66, 0xe50, 0xed0, 0x1040, 0x17e0,
  0xff10,
]

/** A number pad has the digits of the phone's language; forms and services know those from 0 to 9. */
export const plainDigits = (typed: string): string =>
  typed.replace(/[\u0660-\uffff]/g, (letter) => {
    const code = letter.charCodeAt(0)
    const zero = zeros.find((first) => code >= first && code < first + 10)
    return zero === undefined ? letter : String(code - zero)
  })
