import type { Words } from '@/core/common/words'

export type CourseReference = { uName: string } | { id: string }

/** What a typed link or code names: a course by its short name or by its id. */
export function readReference(
  typed: string,
  domainName: string | undefined,
  words: Words,
): CourseReference | { message: string } {
  const { course_small: course, courses_small: courses, classroom_small: classroom } = words
  const wrong = { message: `Enter a valid url or ${course} id` }
  if (!typed) return { message: `Enter a valid ${classroom} link` }
  if (!/^https?:\/\//.test(typed)) return /^([a-zA-Z]_\d*|\d+)$/.test(typed) ? { id: typed } : wrong

  const domains = domainName ? [domainName, domainName.replace('www.', '')] : []
  const isOurs = domains.some((domain) => typed.replace(/^https?:\/\//, '').startsWith(domain))
  if (!isOurs || !typed.includes(course)) return wrong
  const after = (mark: string) =>
    typed.includes(mark) ? typed.slice(typed.lastIndexOf(mark) + mark.length) : undefined
  const uName = after(`/${courses}/`) ?? after(`/r-${courses}/`)
  const id = after(`/${course}/`) ?? typed
  // Nothing, "." and ".." can't stand in an address.
  if (/^\.{0,2}$/.test(uName ?? id)) return wrong
  return uName === undefined ? { id } : { uName }
}
