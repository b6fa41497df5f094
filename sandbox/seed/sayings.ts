/*
 * Holds the scripted talk for the sandbox's chat rooms as plain data: three long conversations
 * built from `Said`, and a set of short dialogues in a leaner shape. Nothing here reads a clock or
 * a world, so a line carries no date and no id of its own. Its place in the array does that work:
 * gaps count from the line before and answers count backwards, so inserting, removing or moving a
 * line shifts the times after it and can turn an answer towards the wrong message. In `dialogues`,
 * `who` is a position instead of a user id, and 0 is a real one, so a missing `who` has to be told
 * apart from 0.
 */
import type { LinkPreview } from '../kernel/chat'

/**
 * One line of a conversation, written relative to its neighbours. The type lets both `text` and
 * `file` be left out, but each line in the lists below has at least one of them, and a new line
 * should too, or it would be an empty message. With `answers: 1` a line replies to the one
 * directly above it: in `staffRoom`, the line about Thursday answers the one about the projector.
 * A line put between those two would need the count raised to 2.
 */
export interface Said {
  /**
   * The user id of the speaker, not a position in the room as `who` is in `dialogues`. The same id
   * may speak in several lists: 104 appears in `algebra`, `staffRoom` and `family`. The compiler
   * accepts any number here, so a mistyped id shows up only once the data is used.
   */
  by: number
  /**
   * Left out when a file speaks for itself, as with the photo of the board and the voice message.
   * Marks such as the stars in *Every* or the tildes in ~Calculators~ are part of the raw string,
   * so whoever reads this field gets them unrendered.
   */
  text?: string
  /** A file under seed/files; its ending tells what it is. */
  file?: string
  /**
   * The file name to show in place of the stored one. It lets one file stand for several
   * documents: `worksheet.pdf` appears three times, as a set of problems, a practice test and a
   * timetable. Replacing that file therefore changes all three messages.
   */
  name?: string
  /**
   * Playing time, given here for the video (12) and the voice message (7) and left out for
   * pictures and papers. It is typed in by hand and not measured from the file, so it has to be
   * changed together with the recording.
   */
  seconds?: number
  /**
   * The finished preview of a page, written out in full instead of being derived from the text.
   * The address stands twice, once inside `text` and once in `link.url`, and nothing ties the two
   * together, so change both at once.
   */
  link?: LinkPreview
  /** Minutes after the message before; 3 unless given. */
  after?: number
  /** Answers the message so many before this one. */
  answers?: number
}

/** 10-A Mathematics: two weeks before a test. */
export const algebra: Said[] = [
  { by: 104, text: 'Hello, 10-A! This is our room for mathematics. Ask anything, any time.' },
  { by: 108, text: 'Hello sir' },
  { by: 301, text: 'Hello!' },
  { by: 304, text: 'Sir will there be homework over the weekend?' },
  { by: 104, text: 'There will. But it is short, and one of the problems is about cricket.', answers: 1 },
  { by: 110, text: '🏏🏏🏏' },
  {
    by: 104,
    file: 'worksheet.pdf',
    name: 'Quadratic equations 1.pdf',
    text: 'Problems 1 to 6, for Monday.',
    after: 240,
  },
  { by: 303, text: 'Got it, thank you' },
  { by: 306, text: 'Is number 4 supposed to have two answers?', after: 1100 },
  { by: 104, text: 'What do you think? Put both back into the equation and see.' },
  { by: 306, text: 'Both work!!' },
  {
    by: 104,
    text: 'Then you have your answer. *Every* quadratic has two roots, even if they are sometimes the same.',
  },
  { by: 111, text: 'Sir I was absent on Friday. What did you do?', after: 400 },
  { by: 108, text: 'Completing the square. I can send you my notes' },
  { by: 108, file: 'notebook.jpg', text: 'Page 1' },
  { by: 111, text: 'Your handwriting is so neat 😮 thank you', answers: 1 },
  { by: 104, text: 'Very kind of you, Aarav.' },
  { by: 302, text: 'Sir, is there a video of the lesson?', after: 30 },
  {
    by: 104,
    file: 'lesson.mp4',
    text: 'The last minutes, where we drew the parabola.',
    seconds: 12,
    after: 50,
  },
  { by: 302, text: 'This helps a lot' },
  { by: 310, text: 'Why does the curve open downwards when a is negative?', after: 900 },
  { by: 104, text: 'Try x = 10 and x = -10 and look at the sign of the first term. Which way does it pull?' },
  { by: 310, text: 'Down, both times' },
  { by: 104, text: 'And the bigger x gets, the harder it pulls. That is the whole secret.' },
  { by: 310, text: 'ohhh' },
  { by: 305, text: 'Can we have the class at 5 tomorrow? Half of us have the school play', after: 700 },
  { by: 104, text: 'Who is in the play?' },
  { by: 305, text: 'Me' },
  { by: 308, text: 'Me too' },
  { by: 312, text: 'I am a tree 🌳' },
  { by: 104, text: 'A tree must not be late. 5 o’clock it is.', answers: 1 },
  { by: 304, text: 'Thank you sir!' },
  { by: 104, text: 'The live class begins in ten minutes.', after: 1300 },
  { by: 307, text: 'Coming' },
  { by: 110, text: 'My microphone is broken, I will type' },
  { by: 104, text: 'That was a good class. The photo of the board, as promised:', after: 75 },
  { by: 104, file: 'board.jpg' },
  { by: 309, text: 'What does the little triangle at the bottom mean?' },
  {
    by: 104,
    text: 'It is the discriminant: b² − 4ac. It tells how many real roots there are before you look for them.',
    answers: 1,
  },
  { by: 309, text: 'So if it is negative I can stop?' },
  { by: 104, text: 'You can stop, and write *no real roots*. That is a full answer.' },
  { by: 313, text: 'Best news of the week', after: 1 },
  {
    by: 301,
    text: 'I found a page where you can move the curve around https://maths.example.org/parabola',
    link: {
      url: 'https://maths.example.org/parabola',
      hostName: 'maths.example.org',
      title: 'Play with a parabola',
      description: 'Drag a, b and c and watch what the curve does.',
      image: 'link-parabola.jpg',
    },
    after: 1500,
  },
  { by: 104, text: 'Lovely find. Everybody: what happens when you change only b?' },
  { by: 108, text: 'It slides along another parabola?!' },
  { by: 104, text: 'Exactly. Very few people notice that.', answers: 1 },
  { by: 314, text: 'Sir can you say again what comes in the test', after: 1700 },
  { by: 104, file: 'voice-test.mp3', seconds: 7 },
  { by: 314, text: 'Thank you' },
  { by: 303, text: 'Calculators allowed?' },
  { by: 104, text: '~Calculators~ No. But the numbers are friendly.' },
  { by: 311, text: 'Friendly to whom 😅' },
  { by: 316, text: 'Does anybody want to practise together this evening?', after: 600 },
  { by: 317, text: 'Yes! 7?' },
  { by: 320, text: '7 is good' },
  { by: 108, text: 'I will join after dinner' },
  { by: 104, text: 'Nothing makes me happier than reading this.', after: 90 },
  {
    by: 104,
    file: 'worksheet.pdf',
    name: 'Practice test.pdf',
    text: 'A practice test, with answers on the last page. No peeking.',
    after: 1200,
  },
  { by: 304, text: 'I peeked' },
  { by: 104, text: 'I know.', answers: 1 },
  { by: 306, text: 'Got 17 of 20!', after: 300 },
  { by: 104, text: 'Well done. Which three were they?' },
  { by: 306, text: 'All the ones with fractions' },
  { by: 104, text: 'Then tomorrow we do fractions. Bring the graph paper, please.', after: 14 },
  { by: 108, text: 'Will do. See you tomorrow sir!' },
]

/**
 * Colleagues among themselves, over almost three days. The gaps add up from the first line: the
 * timetable follows at minute 1, the next two lines take the usual 3 minutes and land on 4 and 7,
 * and the wish to swap a morning comes 800 later, at 807. Carried on to the end, the last line
 * stands at minute 4126, which is 2 days, 20 hours and 46 minutes after the first. Lengthening any
 * one gap moves everything below it by as much.
 */
export const staffRoom: Said[] = [
  { by: 102, text: 'Welcome back, everybody. The timetable for the new term is out.' },
  { by: 102, file: 'worksheet.pdf', name: 'Timetable.pdf', after: 1 },
  { by: 105, text: 'Thank you Daniel. Room 12 is still without a projector, I think.' },
  { by: 102, text: 'It comes on Thursday.', answers: 1 },
  { by: 121, text: 'Could I swap my Tuesday morning with somebody? Dentist.', after: 800 },
  { by: 106, text: 'I can take Tuesday if you take my Friday.' },
  { by: 121, text: 'You are a hero' },
  { by: 123, file: 'painting.jpg', text: 'The 7th grade painted the lake. I had to show you.', after: 1400 },
  { by: 101, text: 'This goes on the wall of the entrance hall!', answers: 1 },
  { by: 104, text: 'The boats are even to scale. More or less.' },
  { by: 105, text: 'I am on leave from tomorrow. Kabir has my notes for 10-A.', after: 900 },
  { by: 106, text: 'All here. Enjoy the mountains!' },
  {
    by: 122,
    text: 'The concert of the second batch is on Saturday at six. Tea and samosas afterwards.',
    after: 1000,
  },
  { by: 101, text: 'I will be there.' },
  { by: 104, text: 'For the music. Naturally.', after: 1 },
]

/** Between a tutor and a parent. */
export const family: Said[] = [
  { by: 107, text: 'Hello Mr Menon, this is Rohan, Aarav’s father.' },
  { by: 104, text: 'Hello! How can I help?' },
  { by: 107, text: 'He says that he likes mathematics now. I wanted to know what you did to him.' },
  { by: 104, text: 'Nothing. He helps the others, and that is how one learns it twice.' },
  { by: 107, text: 'That is good to hear. Is there something we should practise at home?', after: 20 },
  { by: 104, text: 'Let him explain one problem a day to you. Ask a lot.' },
  { by: 107, text: 'I will not have to pretend 😄' },
  { by: 107, text: 'One more thing: we travel on Friday. Can he take the test a day earlier?', after: 2900 },
  { by: 104, text: 'Of course. Thursday at four, in my room.' },
  { by: 107, text: 'Thank you very much!' },
  { by: 107, text: 'He asks whether he may bring his sister. She wants to see the room.' },
]

/** Short dialogues that fill the other rooms; `who` is a student of the room, or the tutor when left out. */
export const dialogues: { who?: number; says: string }[][] = [
  [
    { says: 'Problem # for today: what changes when you double the speed?' },
    { who: 0, says: 'The energy gets four times as big' },
    { says: 'Right. And why not twice?' },
    { who: 1, says: 'Because the speed is squared' },
  ],
  [
    { who: 0, says: 'I am stuck at step 3 of number #' },
    { who: 1, says: 'Did you change the units first?' },
    { who: 0, says: 'No 🤦 thank you' },
  ],
  [{ says: 'Please read chapter # before the next class.' }, { who: 0, says: 'Done already!' }],
  [
    { who: 0, says: 'Will the class be recorded today?' },
    { says: 'Yes. You will find it under Resources in the evening.' },
    { who: 2, says: 'Great, I have football' },
  ],
  [
    { who: 1, says: 'Number # has a mistake in the book, I think' },
    { says: 'Show me where.' },
    { who: 1, says: 'The answer says 12 but it has to be 21' },
    { says: 'You are right. I will write to the publisher, with your name in the letter.' },
  ],
  [
    { who: 0, says: 'Happy birthday Kavya! 🎂' },
    { who: 1, says: 'Happy birthday!!' },
    { says: 'Many happy returns!' },
  ],
  [
    { says: 'Who can explain yesterday’s experiment in one sentence?' },
    { who: 2, says: 'Hot water takes more room than cold water' },
    { says: 'I could not have said it better.' },
  ],
  [
    { who: 0, says: 'What do we need to bring tomorrow?' },
    { says: 'A ruler, two pencils and good questions.' },
  ],
  [
    { who: 0, says: 'Number # done, only took me an hour 😅' },
    { who: 1, says: 'An hour? I am still at it' },
    { says: 'An hour well spent. Tomorrow it takes ten minutes.' },
  ],
]
