import { useEffect } from 'react'
import {
  canShowCopyMsgButton,
  canShowDeleteMsgButton,
  copyMessageToClipboard,
  deleteSelectedMessages,
  replyToSelectedMessage,
  unselectAllMessages,
  useSelection,
  type ChatKey,
} from '@/core/chat/messageSelection'
import { announce } from '@/platform/announce'
import type { ClassroomRoleName } from '@/records/classroom'
import { useAsk, toDelete } from '@/ui/ask'
import { Header } from '@/ui/Header'
import { HeaderButton } from '@/ui/HeaderButton'

interface Props {
  chat: ChatKey
  /** The user's role in the classroom. */
  role?: ClassroomRoleName
  /** Whoever can't write can't answer either. */
  canWrite?: boolean
}

/** Takes the place of a chat's header while messages are selected, and offers what can be done with them. */
export function ChatPageHeader({ chat, role, canWrite = true }: Props) {
  const count = useSelection(chat).messages.length
  const ask = useAsk()
  const close = () => unselectAllMessages(chat)
  const label = `${count} ${count === 1 ? 'message' : 'messages'} selected`
  useEffect(() => announce(label), [label])

  async function remove() {
    const one = count === 1
    const yes = await ask(
      toDelete(
        `Delete ${one ? 'Message' : 'Messages'}`,
        `Are you sure you want to delete ${one ? 'this message?' : 'all selected messages?'}`,
      ),
    )
    if (yes) deleteSelectedMessages(chat.kind === 'classroom' ? 'classroom-chat' : 'user-chat', chat.id, chat)
  }
  return (
    <Header
      onBackPress={close}
      middleComponent={{ text: String(count), label }}
      rightComponent={
        <>
          {count === 1 && canWrite && (
            <HeaderButton
              icon="arrow-undo"
              label="Reply"
              onPress={() => {
                replyToSelectedMessage(chat)
                close()
              }}
            />
          )}
          {canShowCopyMsgButton(chat) && (
            <HeaderButton
              icon="copy"
              label="Copy"
              onPress={() => {
                copyMessageToClipboard(chat)
                close()
              }}
            />
          )}
          {canShowDeleteMsgButton(role, chat) && (
            <HeaderButton icon="trash" label="Delete" onPress={() => void remove()} />
          )}
        </>
      }
    />
  )
}
