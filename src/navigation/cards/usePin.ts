import { setClassroomPinApi, setClassroomUnpinApi } from '@/api/classrooms'
import { setCoursePinApi, setCourseUnpinApi } from '@/api/courses'
import { observables } from '@/core/hubs/observables'
import type { ClassroomRecord } from '@/records/classroom'
import type { CourseRecord } from '@/records/course'
import { useAction } from '@/ui/data/useAction'

/** Pins or unpins; every list and strip takes the reply from the hub. */
export const useClassroomPin = ({ id, pin }: ClassroomRecord) =>
  useAction(() => (pin ? setClassroomUnpinApi(id) : setClassroomPinApi(id)), {
    saved: (channel) => observables.triggerClassroomObservables({ channel, delete: false }),
  })

export const useCoursePin = ({ id, pin }: CourseRecord) =>
  useAction(() => (pin ? setCourseUnpinApi(id) : setCoursePinApi(id)), {
    saved: (course) => observables.triggerCourseObservable({ course, delete: false }),
  })
