import { useIsFocused } from '@react-navigation/native'
import { useState } from 'react'
import { useLiveClassroomData } from '@/core/live/liveClassroomData'
import type { ClassroomRecord } from '@/records/classroom'
import { LiveClassFeedback, useUnratedClass } from './LiveClassFeedback'
import { TutorRating, useTutorsUnrated } from './TutorRating'

/** What a student is asked now and then: one thing at a time, and never over another page or a live class. */
export function StudentPrompts({ classroom }: { classroom: ClassroomRecord }) {
  const session = useUnratedClass(classroom)
  const [answered, setAnswered] = useState(false)
  const [isRatingClosed, setRatingClosed] = useState(false)
  const wantsRating = useTutorsUnrated(classroom)
  const isInFront = useIsFocused()
  const isInClass = !!useLiveClassroomData()
  if (!isInFront || isInClass) return null
  if (session && !answered) {
    return <LiveClassFeedback classroom={classroom} session={session} close={() => setAnswered(true)} />
  }
  return wantsRating && !isRatingClosed ? (
    <TutorRating classroom={classroom} close={() => setRatingClosed(true)} />
  ) : null
}
