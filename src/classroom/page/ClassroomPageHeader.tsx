/*
 * Draws the bar on top of a classroom page and switches it by state. While messages are selected,
 * the chat's own header takes its place; otherwise it shows picture and name, with the info page,
 * sharing and the menu behind them. In a classroom closed for its reader only the way back
 * remains.
 */
import { useState } from 'react'
import { isClosedFor } from '@/classroom/archived'
import { useClassroomMenu } from '@/classroom/menu/useClassroomMenu'
import { ClassroomRole } from '@/core/common/enums'
import { useSelection } from '@/core/chat/messageSelection'
import { ChatPageHeader } from '@/messaging'
import { shareText } from '@/platform/share'
import type { ClassroomRecord } from '@/records/classroom'
import { Avatar } from '@/ui/Avatar'
import { getFileIDFromUrl } from '@/ui/files/fileIds'
import { Header } from '@/ui/Header'
import { HeaderButton } from '@/ui/HeaderButton'
import { Menu } from '@/ui/Menu'
import { useMoves } from '@/ui/navigation/useMoves'
import { invitation } from './invitation'

interface Props {
  classroom: ClassroomRecord
  fromPage?: string
  leave(): void
}

/**
 * The type admits undefined so that a record without a role can be looked up; it simply isn't
 * found, and no share button appears.
 */
const invites = new Set<string | undefined>([ClassroomRole.ADMIN, ClassroomRole.TUTOR, ClassroomRole.ANALYST])

/** The bar of a classroom: its name, and everything that belongs to it; while messages are selected, what to do with them. */
export function ClassroomPageHeader({ classroom, fromPage, leave }: Props) {
  const { id, name, role, archive } = classroom
  const moves = useMoves()
  const chat = { kind: 'classroom', id } as const
  const isSelecting = useSelection(chat).messages.length > 0
  // Built even when the selection header is drawn below, because hooks can't stand after an early
  // return.
  const entries = useClassroomMenu(classroom, fromPage)
  // The same file comes under a new address with every reply; the picture on the screen can stay.
  const [icon, setIcon] = useState(classroom.icon)
  // Sets state while drawing, which React answers by drawing again at once. It can't loop, as the
  // kept icon is then the record's own and both file ids agree. A new address for the same file
  // changes nothing; a new file replaces the picture.
  if (getFileIDFromUrl(icon?.originalFile ?? '') !== getFileIDFromUrl(classroom.icon?.originalFile ?? ''))
    setIcon(classroom.icon)
  if (isSelecting) {
    // Analysts can't write at any time, and nobody can in an archived classroom.
    return <ChatPageHeader chat={chat} role={role} canWrite={!archive && role !== ClassroomRole.ANALYST} />
  }

  const isClosed = isClosedFor(classroom)
  const openInfo = () => moves.push('ClassroomInfo', { classroom: id })
  const share = () => {
    const { title, message } = invitation(classroom)
    void shareText(message, title)
  }
  return (
    <Header
      onBackPress={leave}
      image={<Avatar uri={icon?.thumbnail} name={name} time={classroom.time} size={36} />}
      middleComponent={{ text: name ?? '' }}
      onPressHeader={isClosed ? undefined : openInfo}
      rightComponent={
        isClosed ? undefined : (
          <>
            {invites.has(role) && <HeaderButton icon="share-social" label="Share" onPress={share} />}
            <Menu entries={entries} />
          </>
        )
      }
    />
  )
}
