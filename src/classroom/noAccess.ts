import { getLanguage } from '@/core/common/words'

/** What somebody who isn't a member reads. */
export function noAccessText(): string {
  const { classroom_small: word } = getLanguage()
  return `Sorry, you don't have access to this ${word}. Please ask your tutor or ${word} admin to add you to this ${word} to get the access.`
}

/** What the services say of a classroom that has been deleted. */
export const isGone = ({ message }: { message?: string }) => message === 'Classroom not found'
