import type { Words } from '@/core/words'

export type Reference = { uName: string } | { id: string } | { message: string }

/** What a typed link or code names: a course by its short name or by its id. */
export function readReference(typed: string, domainName: string | undefined, words: Words): Reference {
  const { course_small: course, courses_small: courses, classroom_small: classroom } = words
  const wrong = { message: `Enter a valid url or ${course} id` }
  if (!typed) return { message: `Enter a valid ${classroom} link` }
  if (!/^https?:\/\//.test(typed)) return /^[a-zA-Z]_\d*$/.test(typed) ? { id: typed } : wrong

  const domains = domainName ? [domainName, domainName.replace('www.', '')] : []
  const isOurs = domains.some((domain) => typed.replace(/^https?:\/\//, '').startsWith(domain))
  if (!isOurs || !typed.includes(course)) return wrong
  const after = (mark: string) => typed.slice(typed.lastIndexOf(mark) + mark.length)
  for (const mark of [`/${courses}/`, `/r-${courses}/`])
    if (typed.includes(mark)) return { uName: after(mark) }
  const mark = `/${course}/`
  return { id: typed.includes(mark) ? after(mark) : typed }
}
