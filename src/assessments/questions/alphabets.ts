/** The letters by which options are named. */
export const alphabets = 'ABCDEFGHIJKLMNOPQRSTUVWXYZ'.split('')
