import { useState } from 'react'
import { useObservable } from '@/core/hubs/hub'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'

/** How long the user has been in the class; told every second. */
export function useDuration(): string {
  const [time, setTime] = useState('00:00')
  useObservable(ClassroomPageObservables.getLiveClassDurationObservable, setTime)
  return time
}
