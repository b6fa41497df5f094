import { useState } from 'react'
import { isClosedFor } from '@/classroom'
import { CourseRole } from '@/core/common/enums'
import type { CourseRecord } from '@/records/course'
import { Avatar } from '@/ui/Avatar'
import { getFileIDFromUrl } from '@/ui/files/fileIds'
import { Header } from '@/ui/Header'
import { HeaderButton } from '@/ui/HeaderButton'
import { Menu } from '@/ui/Menu'
import { useMoves } from '@/ui/navigation/useMoves'
import { invite } from './invite'
import { useCourseMenu } from './useCourseMenu'

/** The bar of a course: its name, the invitation, and the pages that belong to it. */
export function PageHeader({ course }: { course: CourseRecord }) {
  const { id, name, time, role } = course
  const moves = useMoves()
  const entries = useCourseMenu(course)
  // The same file comes under a new address with every reply; the picture on the screen can stay.
  const [icon, setIcon] = useState(course.icon)
  if (getFileIDFromUrl(icon?.originalFile) !== getFileIDFromUrl(course.icon?.originalFile))
    setIcon(course.icon)
  const isClosed = isClosedFor(course)
  const openInfo = () => moves.push('CourseInfo', { course: id })
  return (
    <Header
      onBackPress={() => moves.close()}
      image={<Avatar uri={icon?.thumbnail} name={name} time={time} size={36} />}
      middleComponent={{ text: name ?? '' }}
      onPressHeader={isClosed ? undefined : openInfo}
      rightComponent={
        !isClosed && (
          <>
            {role !== CourseRole.SUBSCRIBER && (
              <HeaderButton icon="share-social" label="Share" onPress={() => void invite(course)} />
            )}
            <Menu entries={entries} />
          </>
        )
      }
    />
  )
}
