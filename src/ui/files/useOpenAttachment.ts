import { useNavigation } from '@react-navigation/native'
import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { failureText } from '@/core/services/failure'
import { showToast } from '@/core/common/toast'
import { os } from '@/platform/os'
import { useBack } from '@/ui/navigation/back'
import type { AttachedFile } from './attachedFile'
import { openDeviceFile } from './openDeviceFile'
import { endingOf, fetchToOpen, openInApp } from './openFile'

/** iOS loses what opens while a dialog is still going. */
const dialogGone = () => new Promise((done) => setTimeout(done, os === 'ios' ? 500 : 0))

/**
 * Opens an attached file: pictures and videos in the app, others in an app of the device, those of the services
 * after a download, during which `percent` is set. `onOpenPressed` hears true for that and false for the return.
 */
export function useOpenAttachment(file: AttachedFile, onOpenPressed?: (open: boolean) => void) {
  const [percent, setPercent] = useState<number>()
  const shown = useRef(false)
  const navigation = useNavigation()
  const onReturn = useEffectEvent(() => onOpenPressed?.(false))
  useEffect(() => {
    shown.current = true
    const stop = navigation.addListener('focus', () => onReturn())
    return () => {
      shown.current = false
      stop()
    }
  }, [navigation])
  useBack(() => {
    onOpenPressed?.(false)
    return false
  })

  async function open() {
    onOpenPressed?.(true)
    const { uri, name, type, picked, kind } = file
    if (kind !== 'document') return void (await openInApp({ uri, type: kind, title: name }))
    if (picked) return openDeviceFile(picked.fileCopyUri ?? uri, endingOf(picked.name, type))
    setPercent(0)
    const fetched = await fetchToOpen(uri, name, {
      onProgress: (now) => setPercent((before) => (before !== undefined ? now : undefined)),
    }).catch((error: unknown) => {
      if (shown.current) showToast(failureText(error))
    })
    setPercent(undefined)
    if (!fetched) return
    await dialogGone()
    await openDeviceFile(fetched, endingOf(name, type))
  }
  return { percent, open: () => void open(), hide: () => setPercent(undefined) }
}
