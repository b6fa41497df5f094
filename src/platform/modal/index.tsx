import { createContext, useContext, useEffect, useState } from 'react'
import { Modal, type ModalProps } from 'react-native'
import { os } from '@/platform/os'
import { leaving } from './leaving'

/** Longer than any dialog takes to go, for those whose end is never reported. */
const longest = 700

/** The dialogs over one page: one is open, or still on its way out, and the others wait. */
class Line {
  #open: object | undefined
  #waiting = new Map<object, () => void>()
  #late: ReturnType<typeof setTimeout> | undefined

  enter(dialog: object, mayOpen: () => void) {
    if (this.#open) return void this.#waiting.set(dialog, mayOpen)
    this.#open = dialog
    mayOpen()
  }

  leave(dialog: object) {
    this.#waiting.delete(dialog)
    if (this.#open !== dialog) return
    leaving.add(dialog)
    this.#late = setTimeout(() => this.hasGone(dialog), longest)
  }

  hasGone(dialog: object) {
    if (this.#open !== dialog) return
    clearTimeout(this.#late)
    leaving.delete(dialog)
    this.#open = undefined
    const [next] = this.#waiting
    if (!next) return
    this.#waiting.delete(next[0])
    this.enter(...next)
  }
}

const LineOfPage = createContext(new Line())

/** iOS shows one dialog at a time over a page and loses any other, so the next one waits until the last has gone. */
function OneByOne({ visible = true, onDismiss, children, ...rest }: ModalProps) {
  const line = useContext(LineOfPage)
  const [inside] = useState(() => new Line())
  const [mayOpen, setMayOpen] = useState(false)
  useEffect(() => {
    if (!visible) return
    line.enter(inside, () => setMayOpen(true))
    return () => {
      setMayOpen(false)
      line.leave(inside)
    }
  }, [visible, line, inside])
  return (
    <Modal
      {...rest}
      visible={visible && mayOpen}
      onDismiss={() => {
        line.hasGone(inside)
        onDismiss?.()
      }}
    >
      <LineOfPage value={inside}>{children}</LineOfPage>
    </Modal>
  )
}

export const PlatformModal = os === 'ios' ? OneByOne : Modal
