/*
 * Builds the two texts that appear on the platform's page as well as on an institution's: the code
 * of conduct and the pricing policy. Both are functions of the name, which PrivacyPolicy takes
 * from the institution record, and both return a fresh array of blocks for Policy to draw. An edit
 * here therefore changes the page for the platform and for the institutions alike. What holds for
 * one of them alone belongs in its own module.
 */
import type { Block } from './Policy'

// These texts await a lawyer's review before the first release.

/** What binds everybody who works for or with the institution. */
export const codeOfConduct = (name: string): Block[] => [
  { heading: 'Code of Conduct' },
  'The principles below bind our staff, and everyone who deals with us or uses our products. They are the standard against which we want to be measured.',
  {
    lead: 'Be Positive: ',
    text: 'We meet learners, parents and colleagues with good will. We encourage before we correct, and we look for what can be done before we speak of what can not.',
  },
  {
    lead: 'Be Transparent: ',
    text: `We say what we do and why, what it costs and what is done with your data. Nobody should have to guess where they stand with ${name}.`,
  },
  {
    lead: 'Be Truthful: ',
    text: 'We promise only what we can keep, we admit mistakes early, and we never present the work of others as our own.',
  },
  {
    lead: 'Equal Opportunity: ',
    text: 'We treat people alike, whatever their origin, gender, belief, age, means or disability, and we accept no harassment of any kind.',
  },
]

/**
 * Section numbers are typed into the sub-headings, unlike numbered clauses, so a section put in
 * between means renumbering the later ones by hand. A list cannot contain another list; the second
 * section therefore uses three list blocks in a row. The first ends with "Discounts", the inner
 * one gives the examples with a deeper indent, and the third returns to the outer level for the
 * coupon codes. They must stay adjacent and in this order, or the examples lose the row that
 * announces them. Some leads are the start of a sentence, so "Taxes" has no colon and its text
 * begins with the space.
 */
export const pricingPolicy = (name: string): Block[] => [
  { heading: 'Pricing Policy' },
  `At ${name}, we want you to know the price of a course before you join it. This policy says how prices are made, how they are paid and when they may change.`,
  { sub: '1. Course Pricing Structure' },
  'Each course shows its price on its page. There are two kinds of course:',
  {
    list: [
      { lead: 'Interactive Courses: ', text: 'live classes with a tutor, paid once or month by month.' },
      {
        lead: 'Recorded Courses: ',
        text: 'lessons to watch at any time, paid as a whole or module by module.',
      },
    ],
  },
  'Prices for each course may vary based on:',
  {
    list: [
      'the length of the course and the number of its classes',
      'the tutor’s experience and field',
      'the size of the group',
      'the materials and assessments that come with it',
      'the country and currency in which you pay',
    ],
  },
  { sub: '2. Free and Discounted Courses' },
  {
    list: [
      { lead: 'Free Courses: ', text: 'some courses cost nothing and can be joined at once.' },
      { lead: 'Discounts: ', text: 'a course may be offered for less, for example:' },
    ],
  },
  {
    list: [
      'for those who join early',
      'for several members of one family',
      'during a campaign with a stated end',
    ],
    inner: true,
  },
  {
    list: [
      {
        lead: 'Coupon Codes: ',
        text: 'a code lowers the price when it is entered before paying; it counts once and until its last day.',
      },
    ],
  },
  { sub: '3. Payment Terms' },
  {
    list: [
      { lead: 'Cards, bank transfers and the other means', text: ' shown at checkout are accepted.' },
      'The full amount due is paid before access begins.',
      'Subscriptions are charged again each month or year, until they are cancelled.',
      { lead: 'Taxes', text: ' are added where the law asks for them, and shown before you pay.' },
    ],
  },
  { sub: '4. Price Changes' },
  'Prices may change over time:',
  {
    list: [
      'you are told by e-mail before a change that concerns you',
      'a change applies to new purchases and to renewals, never to what you have already paid',
    ],
  },
  { sub: '5. Access Duration and Renewals' },
  {
    list: [
      { lead: 'Recorded Courses: ', text: 'can be watched for as long as the course page states.' },
      {
        lead: 'Interactive Courses: ',
        text: 'are open until their last class, and their materials for as long as the course stays open.',
      },
      { lead: 'Subscriptions: ', text: 'give access until the end of the period that was paid.' },
    ],
  },
  `${name} wants fair prices that let good teaching go on. This policy may change; the newest version always stands here.`,
]
