/*
 * Guards the ways into and out of a classroom's live class. A start or join passes the checks for
 * device, connection and another running class, then permissions, and ends in a request on the hub
 * that carries the newest record. If a broadcast component still exists, the user is asked to
 * leave it first and the request follows after a pause. The hook also rejoins after a
 * disconnection by the other side, and ends a class through an action that corrects the kept
 * record.
 */
import { useEffect } from 'react'
import { notifyLiveClassroomStop } from '@/api/liveClass'
import { changeRecord, getClassroom } from '@/core/kept/cache'
import { useConnection } from '@/core/services/connection'
import { somethingWrong } from '@/core/services/failure'
import { useObservable } from '@/core/hubs/hub'
import { ClassroomPageObservables } from '@/core/hubs/classroomPageObservables'
import { observables } from '@/core/hubs/observables'
import { sameId } from '@/core/common/ids'
import {
  getBroadcastComponent,
  getDisconnectedByOther,
  getLiveClassroomData,
  setDisconnectedByOther,
  useLiveClassroomData,
} from '@/core/live/liveClassroomData'
import { sessionNumber } from '@/core/user/session'
import { showToast } from '@/core/common/toast'
import { canHoldClasses, requestClassPermissions } from '@/platform/classPermissions'
import { openAppSettings, settingsWarning } from '@/platform/openAddress'
import type { ClassroomRecord } from '@/records/classroom'
import { useAsk } from '@/ui/ask'
import { useAction } from '@/ui/data/useAction'
import { useIsInFront } from '@/ui/navigation/useIsInFront'
import { PipModule } from '@/ui/media/PipModule'

type Way = 'start' | 'join'

/**
 * Milliseconds between disconnecting from the old class and requesting the next one.
 */
const changeOver = 3000
/** One entry at a time: a second tap while the first one waits for a permission is none. */
let isEntering = false
/**
 * Compared with the service's message letter for letter, so it has to keep exactly this wording.
 */
const notStarted = 'This channel is not started a broadcasting yet'

/** Starts, joins and ends the live class of a classroom. The class itself runs above all pages, on request. */
export function useLiveClass(classroom: ClassroomRecord) {
  const { id } = classroom
  const ask = useAsk()
  const running = useLiveClassroomData()
  const isOffline = useConnection() === 'none'

  const isInFront = useIsInFront()

  /** The class may have got its number only after this page was drawn. */
  function request(type: Way) {
    // Asked again at the last moment, because dialogs, permissions or the pause lie between the
    // tap and this point and a class may have begun meanwhile.
    if (getLiveClassroomData()) return
    const newest = getClassroom(id) ?? classroom
    ClassroomPageObservables.triggerLiveClassroomDataObservable({ classroom: newest, type })
  }

  async function leaveFor(type: Way) {
    const yes = await ask({
      title: 'Alert',
      text: 'Are you sure to exit from your current live class?',
      tone: 'danger',
      yes: 'Yes',
      no: 'No',
    })
    if (!yes) return
    getBroadcastComponent()?.disconnect()
    observables.triggerLoaderObservable(true)
    // The import is a live binding, so this copy can be compared with its later value. If the
    // session has changed after the three seconds, the loader still goes away but no class is
    // requested.
    const session = sessionNumber
    setTimeout(() => {
      observables.triggerLoaderObservable(false)
      if (session === sessionNumber) request(type)
    }, changeOver)
  }

  async function enter(type: Way) {
    if (isEntering) return
    // Shared by all users of the hook, since it lives outside it. The finally below frees it even
    // if a permission request throws; otherwise no class could be entered until the app restarts.
    isEntering = true
    try {
      await enterOnce(type)
    } finally {
      isEntering = false
    }
  }
  async function enterOnce(type: Way) {
    // A component left from a class has to be disconnected first, so this comes before any
    // question about permissions.
    if (getBroadcastComponent()) return leaveFor(type)
    if (await requestClassPermissions()) return request(type)
    const toSettings = await ask({
      title: 'Permission Required',
      text: `Camera, Microphone and Bluetooth permissions are required to ${type} the live class. Allow permissions to continue.`,
      more: settingsWarning,
      icon: 'warning-outline',
      tone: 'warning',
      yes: 'Open Settings',
      no: 'Cancel',
    })
    if (toSettings) openAppSettings().catch(() => undefined)
  }

  /** Whether nothing speaks against a class now; otherwise the user has been told. */
  function canEnter(type: Way): boolean {
    // Happens before the checks, so the small video window closes even when the class is then
    // refused.
    void PipModule.closePipVideoPlayerActivity()
    if (!canHoldClasses()) {
      void ask({
        text: 'Android devices running below 10 are not supported',
        more: 'Please upgrade your phone to android 10 or above',
        title: 'Device Not Supported',
        icon: 'warning-outline',
        tone: 'warning',
        yes: 'OK',
      })
      return false
    }
    if (isOffline) {
      void ask({
        title: 'No Internet Connection',
        text: `You cannot ${type} ${type === 'start' ? 'live class' : 'this live class'} now because you're not connected to the internet.`,
        more: 'Please check your internet connection and try again later.',
        icon: 'cloud-offline-outline',
        yes: 'OK',
      })
      return false
    }
    return isFree()
  }

  // Free means that no class runs or that the running one is this classroom's. With class 7
  // running, the page of 7 passes, while the page of 9 tells the user to leave first.
  function isFree(): boolean {
    if (!running || sameId(running.classroom.id, id)) return true
    void ask({
      title: 'Alert',
      text: 'Please leave from the active live class to start/join another live class',
      icon: 'warning-outline',
      tone: 'warning',
      yes: 'OK',
    })
    return false
  }

  useObservable(observables.getLiveClassroomObservable, ({ channelID, delete: ended }) => {
    // Rejoins only if the news is about this classroom, it isn't a deletion, the mark of a
    // disconnection by the other side names the same id, and this page is in front. With the mark
    // on 7, news of 9 does nothing, nor does news of 7 while another page covers this one.
    if (ended || !sameId(channelID, id) || !sameId(getDisconnectedByOther(), id) || !isInFront) return
    showToast('Reconnecting...')
    // Goes straight to entering, without the device and connection checks or a question to the
    // user.
    if (isFree()) void enter('join')
  })
  useEffect(
    () => () => {
      // Leaving the page, or a change to another id, ends the wait for a reconnection. The
      // comparison spares a mark that has since been set for another classroom.
      if (sameId(getDisconnectedByOther(), id)) setDisconnectedByOther(undefined)
    },
    [id],
  )
  const stop = useAction(() => notifyLiveClassroomStop(id), {
    failed: ({ message }) => (message === notStarted ? null : somethingWrong),
    undo({ message }) {
      // The service says that nothing is being broadcast, so the kept record is behind. Here the
      // undo sets broadcasting to false instead of restoring it; other failures leave the record
      // as it is.
      if (message === notStarted) changeRecord('classroom', id, (old) => ({ ...old, broadcasting: false }))
    },
  })

  return {
    /** The user is in this classroom's class. */
    isInside: !!running && sameId(running.classroom.id, id),
    stop,
    join: () => void (canEnter('join') && enter('join')),
    // Unlike joining, starting asks for a confirmation, and only after the checks, so nobody
    // confirms a class that can't be held.
    async start() {
      if (!canEnter('start')) return
      const yes = await ask({
        title: 'Live Class',
        text: 'Are you sure you want to start live class?',
        icon: 'radio-outline',
        yes: 'Start',
        no: 'Cancel',
      })
      if (yes) await enter('start')
    },
  }
}
