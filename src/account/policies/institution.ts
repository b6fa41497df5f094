/*
 * Supplies the terms of an institution as blocks for Policy to draw. The privacy and agreement
 * texts are built by functions, because the institution's name is woven into their sentences; an
 * empty name leaves gaps in them but fails nowhere. The numbered clauses carry no numbers of their
 * own: Policy counts them by position, so a clause put in the middle renumbers those after it. The
 * clause about notices is the twentieth and is drawn as "20. ", with its three ways as "1." to
 * "3." and its closing sentence in the same row, before the disputes at "21. ".
 */
import type { Block } from './Policy'

// These texts await a lawyer's review before the first release.

const clauses = (name: string): Extract<Block, { numbered: unknown }>['numbered'] => [
  'Services that are not public can only be used after registration.',
  'Whatever is done with your account counts as done by you. Keep your password to yourself, and tell us when you think that somebody else knows it.',
  'The details that you register with must be true, complete and kept up to date.',
  `You must be of legal age to register with ${name} on your own. Minors take part with the consent of a parent or guardian, who answers for them.`,
  'Fees are paid on time. Whoever does not pay may be removed from the course or class concerned.',
  'Taxes and the charges of the payment gateway are added to the fees.',
  'Fees and charges that were paid are not refunded, except when what they were paid for is cancelled.',
  `${name} may change its fees. A change does not concern a period that has already been paid.`,
  `You agree to receive messages about the offers of ${name}. Each of them says how to stop them, and you can write to us at any time.`,
  'Indecent uploads and foul language are not allowed, and lead to removal.',
  `How its services are performed is at the discretion of ${name}, which chooses tutors, times and means with care.`,
  `${name} may offer plans at different prices, with different limits on storage, participants or duration.`,
  `The material of a class is for its members. It may only be passed on with the approval of ${name}.`,
  `No content or service of ${name} may be used commercially.`,
  'Live classes may not be recorded by their participants.',
  `Information about other users of ${name} may not be collected, and may not be used for anything but the class you share.`,
  `Nothing may be done that harms the reputation of ${name}.`,
  `As far as the law permits, ${name} is not liable for indirect damage, for lost data or profits, or for interruptions beyond its control.`,
  `${name} may change, suspend or end services, and your access to them, when there is reason to.`,
  {
    lead: `${name} gives notice in one of these ways:`,
    items: [`through the services of ${name}`, 'by e-mail', 'by other means, such as your phone or address'],
    end: `A notice of ${name} counts as received twenty-four hours after it was sent.`,
  },
  `Disputes with ${name} are decided by the courts at its registered seat.`,
]

/** The terms of one institution, with its own name in its places. */
export const privacyAndTerms = (name: string): Block[] => [
  { heading: 'Privacy Policy' },
  'These terms apply to all courses, classes and services. By joining any of them you agree to what follows.',
  { numbered: clauses(name) },
  { heading: `Deleting your ${name} account` },
  `You can delete your account at any time with the delete-account feature of the app or the website. You are then removed from all courses, classrooms and teams, and your profile is removed from ${name}. Some information, such as messages that you sent, may stay visible to others.`,
  { heading: 'Changes to the Privacy Policy' },
  `${name} may use the data that it collects to show advertisements, also those of others. Advertisers answer for what they advertise, not ${name}; please judge for yourself before you accept an offer. When ${name} changes this policy, the new version stands here.`,
  { heading: 'Terms and Conditions' },
  { sub: 'User Agreement' },
  `This agreement binds everyone who uses the services of ${name}. You answer for what you share and for your dealings with other users; ${name} is not a party to them.`,
  { sub: 'Tool Usage' },
  `You use the tools of ${name} of your own will. Data about their use is stored so that they work and get better. Anything unlawful, hateful, misleading or harmful to others is forbidden, as activity and as content, and each user answers for it. What you share stays yours; by sharing it you let ${name} store it and show it to those it is meant for. Your location serves to show prices in your currency, and your registered e-mail address to tell you about your account.`,
  { sub: 'Changes to the Agreement' },
  `${name} announces changes of this agreement ahead of time. If you do not agree with them, you may delete your account before they take effect.`,
]

/**
 * A constant and not a function, since no sentence here carries the institution's name. The same
 * array serves each rendering, so it has to be spread into a new one, as PrivacyPolicy does, and
 * not changed in place. PrivacyPolicy sets it after the pricing policy, as the last blocks before
 * the contact section. Refunds are also the subject of the seventh numbered clause in this module,
 * so a change of the refund rule concerns both places. The shipping sentence stands in
 * platformRefunds too, as a separate string that does not follow an edit made here.
 */
export const refundsAndShipping: Block[] = [
  { heading: 'Refund Policy' },
  'Fees are not refunded, except when the whole series of classes is cancelled before the first class.',
  { heading: 'Shipping And Delivery Policy' },
  'Everything is delivered online, so shipping does not apply.',
]
