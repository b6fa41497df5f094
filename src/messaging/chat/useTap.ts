import { isMesssagesSelected } from '@/core/chat/messageSelection'
import { useChat } from './context'

/** While messages are selected, a tap on whatever they hold selects, too. */
export function useTap(select?: () => void) {
  const { chat } = useChat()
  return (act: () => void) => () => (isMesssagesSelected(chat) ? select?.() : act())
}
