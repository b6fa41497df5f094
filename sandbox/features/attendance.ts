import { needRole } from '../kernel/members'
import { page } from '../kernel/paging'
import { refuse } from '../kernel/refusal'
import { service } from '../kernel/router'
import { sessions } from '../seed/sessions'
import { enterClassroom } from '../shared/classroom'
import { viewPerson } from '../shared/people'

service('classroom-service', {
  // A student's own sessions, the newest first.
  'POST /v1/classroom/:id/attendance/:index/:size': (call, { id, ...at }) => {
    enterClassroom(call, id, 'FOLLOWER')
    const [start, end] = [call.when(call.text('startDate')), call.when(call.text('endDate'))]
    const attended = sessions(call.world)
      .where(({ classroomID, present }) => classroomID === id && present.includes(call.user.id))
      .filter(({ startTime }) => {
        const time = new Date(`${startTime}Z`)
        return time >= start && time <= end
      })
    return page(attended, at, ({ id: session, tutor, startTime, endTime, duration }) => {
      const { firstName, lastName } = viewPerson(call.world, tutor)
      return {
        id: session,
        channelID: id,
        startTime,
        endTime,
        duration,
        broadcasterID: tutor,
        broadcasterFName: firstName,
        broadcasterLName: lastName,
      }
    })
  },
  'POST /v1/broadcast/:session/rate': (call, { session }) => {
    const { classroomID, ratings } = sessions(call.world).need(session, 'Session not found')
    needRole(call, 'classroom', classroomID, 'FOLLOWER')
    const stars = Number(call.field('stars'))
    if (![1, 2, 3, 4, 5].includes(stars)) refuse(400, 'stars has to be from 1 to 5')
    if (ratings.some(({ user }) => user === call.user.id)) refuse(400, 'rating already added')
    ratings.push({ user: call.user.id, stars })
    return { message: 'Ok' }
  },
})
