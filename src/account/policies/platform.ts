/*
 * Holds the platform's own texts as three constant lists of blocks. They are separate because
 * PrivacyPolicy sets shared texts between them: the code of conduct after the introduction, and
 * the pricing policy before the refunds. Two sub-headings carry anchors, through which a link to
 * the page can open it at the terms for creating or for joining a classroom.
 */
import type { Block } from './Policy'

// These texts await a lawyer's review before the first release.

export const PrivacyPolicyScrollItem = {
  CREATE_CLS_T_AND_C: 'create_cls_t_and_c',
  JOIN_CLS_T_AND_C: 'join_cls_t_and_c',
} as const

/**
 * The name Tavrin is written out here and in the lists below, so they need no parameter. The name
 * given to the shared texts comes from the institution record instead, and a change of that record
 * does not reach these sentences.
 */
export const aboutThePlatform: Block[] = [
  { heading: 'About us' },
  'Tavrin is made by a small company of teachers and engineers. We work together from several places, in the open, and close to the people who use what we make.',
  'On Tavrin anyone can announce a course or a class on any subject and run it: live and recorded lessons, assignments, homework, attendance, fees and notes.',
  'Tavrin collects the fees for teachers, keeps a small share and pays the rest to the teacher’s bank account. We believe that good teaching should reach everyone who has a phone, and that those who teach should be able to live from it.',
  { heading: 'Vision' },
  'A world in which nobody is too far from a good teacher.',
  { heading: 'Mission' },
  'For our employees: a place to do honest work, to learn and to be trusted. For the world: tools that make teaching and learning online as natural as meeting in a room.',
]

/**
 * The two anchors must equal the scrollTo values in AccountRoutes. Opening the page with
 * 'join_cls_t_and_c' makes that the wanted anchor; when Policy reports the layout of the
 * sub-heading with the same string, the page scrolls there. A different string on either side
 * raises no error at run time, the page just stays at the top. Anchors belong on sub-headings, the
 * one kind of block that reports its layout. In the paragraphs with a lead, the space after the
 * colon sits at the end of the lead or at the start of the text, and one of them must have it.
 */
export const platformTerms: Block[] = [
  { heading: 'Privacy Policy' },
  'This policy applies to the app, the website and every other service of Tavrin, and to everyone who uses them.',
  {
    lead: 'Data Privacy: ',
    text: 'Data about the use of our services is collected to run them, to find faults and to improve them. It is shared only with those who help us to do so and who are bound to the same care, or where the law asks for it.',
  },
  {
    lead: 'Personal Data: ',
    text: 'Your name, your address, your phone number and your picture are kept with care and shown only to the people you learn or teach with. You can change them at any time.',
  },
  {
    lead: 'Advertisement: ',
    text: 'Advertisements may be shown, also those of others. The advertisers answer for what they offer.',
  },
  {
    lead: 'Changes to the Privacy Policy:',
    text: ' Changes are announced in the app before they take effect. Until then you can delete your account if you do not agree with them.',
  },
  { heading: 'Terms of Service' },
  { sub: 'User Agreement' },
  'This agreement binds everyone who uses Tavrin. Tavrin offers the tools; it is not responsible for what users share, or for their dealings with each other.',
  { sub: 'Tool Usage' },
  'You use the tools of your own will. What you enter and upload is stored so that the tools can work.',
  'They may not be used for anything unlawful, for fraud, for breaking into systems or for harming others.',
  'Content that is indecent, hateful, violent or that infringes the rights of others may not be shared.',
  'Each user answers for what happens under the own account.',
  'What you share stays yours. By sharing it you allow Tavrin to store it and to show it to those it is meant for.',
  'Notices about your account and news about the services go to your registered e-mail address.',
  {
    sub: 'Specific Terms and Conditions for Creating Classroom',
    anchor: PrivacyPolicyScrollItem.CREATE_CLS_T_AND_C,
  },
  'Whoever creates a classroom runs it as announced. The fee is announced with its taxes, as a monthly or a one-time fee. The creator gives true identity and bank or payment details. Tavrin collects the fee on the creator’s behalf and pays it out within 14 days, after its service charge and taxes. When classes are cancelled, the participants get back their share of the fee.',
  {
    sub: 'Specific Terms and Conditions for Joining Classroom',
    anchor: PrivacyPolicyScrollItem.JOIN_CLS_T_AND_C,
  },
  'Tavrin does not check classes or their creators. Please find out about the creator before you pay. Fees are not refunded, except when all classes are cancelled before the first one; when a class is cancelled midway, the creator has to refund the rest.',
  { sub: 'Changes to the Agreement' },
  'Changes are announced before they take effect. Whoever goes on using Tavrin afterwards agrees to them.',
  { sub: 'Disputes and Arguments' },
  'Disputes are decided only by the courts at the company’s registered seat.',
]

/**
 * Comes last, after the pricing policy, and directly before the contact section. The refund rule
 * is also told in the terms for joining a classroom, and refundsAndShipping has its own version
 * for institutions, so a new rule has to be carried to each of them by hand.
 */
export const platformRefunds: Block[] = [
  { heading: 'Refund Policy' },
  'Fees are not returned, unless all the announced classes are called off before the first of them. Please look into a tutor’s record before you join.',
  { heading: 'Shipping And Delivery Policy' },
  'Everything is delivered online, so shipping does not apply.',
]
