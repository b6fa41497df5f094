import { setClassroomPinApi, setClassroomUnpinApi } from '@/api/classrooms'
import { setCoursePinApi, setCourseUnpinApi } from '@/api/courses'
import { observables } from '@/core/hubs/observables'
import { getClassroom, getCourse } from '@/core/kept/cache'
import type { ClassroomRecord } from '@/records/classroom'
import type { CourseRecord } from '@/records/course'
import { useAction } from '@/ui/data/useAction'

/** Only the pin is news: what else a late reply tells may have changed since, such as a class that has begun. */
const withPin = <T extends { pin?: boolean }>(reply: T, held: T | undefined): T => ({
  ...reply,
  ...held,
  pin: reply.pin,
})

/** Pins or unpins; every list and strip takes the reply from the hub. */
export const useClassroomPin = ({ id, pin }: ClassroomRecord) =>
  useAction(() => (pin ? setClassroomUnpinApi(id) : setClassroomPinApi(id)), {
    saved: (reply) =>
      observables.triggerClassroomObservables({ channel: withPin(reply, getClassroom(id)), delete: false }),
  })

export const useCoursePin = ({ id, pin }: CourseRecord) =>
  useAction(() => (pin ? setCourseUnpinApi(id) : setCoursePinApi(id)), {
    saved: (reply) =>
      observables.triggerCourseObservable({ course: withPin(reply, getCourse(id)), delete: false }),
  })
