import { useState, type ReactElement } from 'react'
import { saysOk, somethingWrong } from '@/core/services/failure'
import type { ApiErrorRecord } from '@/records/common'
import { observables } from '@/core/hubs/observables'
import { useAsk } from './ask'
import { BottomSheet } from './BottomSheet'
import { useAction } from './data/useAction'
import { PasswordBox } from './PasswordBox'

interface Options {
  title: string
  text: string
  /** The request, with the password for its `SecretKey` header. */
  send(password: string): Promise<unknown>
  /** The reply's message that means success, where the service answers 200 to a refusal too. */
  success?: string
  /** What is said after a failure that isn't the password's. */
  failed?(error: ApiErrorRecord): string
  /** Publish the removal here, so that every page of the record leaves. It runs also when this page has gone. */
  done(): void
}

/** Deletes what can't be brought back: asks, then asks for the password. Draw `view` somewhere on the page. */
export function useSecretDeletion(options: Options): { ask(): void; view: ReactElement } {
  const { title, text, send, success, failed = () => somethingWrong, done } = options
  const ask = useAsk()
  const [open, setOpen] = useState(false)
  const remove = async (password: string) => {
    const reply = await send(password)
    if (success && !saysOk(reply, success)) throw { message: somethingWrong }
  }
  const deletion = useAction(remove, {
    saved: () => {
      setOpen(false)
      done()
    },
    failed: (error) => {
      if (error.message !== 'Incorrect Password') return failed(error)
      observables.triggerPasseowdErrorMsgObservable('Incorrect password')
      return null
    },
  })
  const start = async () => {
    if (await ask({ title, text, icon: 'trash-outline', tone: 'danger', yes: 'Delete', no: 'Cancel' }))
      setOpen(true)
  }
  return {
    ask: () => void start(),
    view: (
      <BottomSheet isVisible={open} onForceCloseModal={() => setOpen(false)} sticky={deletion.busy}>
        <PasswordBox
          loading={deletion.busy}
          onCloseBtnPressed={() => setOpen(false)}
          onContinuePressed={deletion.start}
        />
      </BottomSheet>
    ),
  }
}
