import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'
import { getClassroomByIDApi } from '@/api/classrooms'
import { saveClassroom } from '@/core/kept/cache'
import { ClassroomRole } from '@/core/common/enums'
import { somethingWrong } from '@/core/services/failure'
import type { Id } from '@/records/common'
import { useAction } from '@/ui/data/useAction'
import { push } from '@/ui/navigation/moves'
import type { AppNavigation } from '@/ui/navigation/routes'

/** Opens a classroom of which only the id is known: its page, or what it is about for those outside. */
export function useOpenClassroom(): { open(id: Id): void; opening: Id | undefined } {
  const navigation = useNavigation<AppNavigation>()
  const [id, setId] = useState<Id>()
  const { busy, start } = useAction(getClassroomByIDApi, {
    failed: somethingWrong,
    opens(classroom) {
      saveClassroom(classroom)
      const page = classroom.role === ClassroomRole.GUEST ? 'ClassroomInfo' : 'Classroom'
      push(navigation, page, { classroom: classroom.id })
    },
  })
  return {
    open(next) {
      if (!busy) setId(next)
      start(next)
    },
    opening: busy ? id : undefined,
  }
}
