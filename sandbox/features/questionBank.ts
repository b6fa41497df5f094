/*
 * Serves the question bank's universities, courses, years and subjects from fixed seed lists,
 * without storing anything.
 */
import { page } from '../kernel/paging'
import { refuse } from '../kernel/refusal'
import { service } from '../kernel/router'
import { categories, courses, subjectsOf, universities, years } from '../seed/questionBank'

/**
 * page wants a function that shapes each row; this one leaves it as it is.
 */
const same = <T>(row: T) => row

service('settings-service', {
  'GET /v1/enterprise/{enterprise}/question-bank/university/:index/:size': (_, at) =>
    page(universities, at, same),
  'GET /v1/enterprise/{enterprise}/question-bank/course-category': () => categories,
  'GET /v1/question-bank/university/:id/courses/:index/:size': ({ query }, { id, ...at }) => {
    if (!universities.some((row) => row.id === id)) refuse(404, 'University not found')
    const wanted = query.get('categoryID')
    // Without a categoryID every course stays. Number is needed because a query holds text: "3"
    // would never equal 3.
    const found = courses.filter(({ category }) => !wanted || category === Number(wanted))
    return page(found, at, ({ id: course, name }) => ({ id: course, name }))
  },
  // A new course has no papers yet.
  'GET /v1/question-bank/course/:id/year': (_, { id }) => (id === 142 ? [] : years),
  'GET /v1/question-bank/course/:id/subjects': ({ query }) => subjectsOf(Number(query.get('year'))),
})
