/*
 * Builds the list of further actions from the user's present role, and holds a second sheet for
 * choosing where the sound goes. The entries are made anew at each render, so they follow
 * presenter, host, sharing and whiteboard. Sharing runs through the object handed in, the
 * whiteboard through whiteboardMode, and the muting of others straight through the broadcast. The
 * sound sheet lists the devices last reported and passes the chosen one to MediaDeviceModule.
 */
import { useState } from 'react'
import { useObservable } from '@/core/hubs/hub'
import { getMediaDevices } from '@/core/user/session'
import { variables } from '@/core/common/theme'
import type { LiveClassView } from '@/liveclass/screen/views'
import { broadcastObservables } from '@/liveclass/state/broadcastObservables'
import { useLiveClassHosts, usePresenter } from '@/liveclass/state/hooks'
import { MediaDeviceModule } from '@/platform/conference/device'
import { os } from '@/platform/os'
import type { SoundDevice } from '@/platform/conference/types'
import { ActionSheet, type ActionButtonRecord } from '@/ui/ActionSheet'
import type { GlyphName, IconType } from '@/ui/FontIcon'
import { bluetoothFirst, soundKinds } from './soundDevices'
import type { useScreenSharing } from './useScreenSharing'
import { closeWhiteboard, openWhiteboard } from './whiteboardMode'

interface Props extends LiveClassView {
  visible: boolean
  sharing: ReturnType<typeof useScreenSharing>
  onClose(): void
}

/** What there is to do in a class besides its buttons: for everybody, for the presenter, and for hosts. */
export function MoreSheet({ broadcast, whiteboardScreen, visible, sharing, onClose }: Props) {
  const [isChoosingSound, chooseSound] = useState(false)
  const isPresenter = usePresenter() === broadcast.uID
  // The result is not needed: _amIHost below is a plain property read, which by itself would make
  // nothing render again.
  useLiveClassHosts()
  const entry = (title: string, name: GlyphName, run: () => void, type: IconType = 'Ionicons') => ({
    title,
    icon: { type, name },
    // The action runs at once and the sheet closes 200 ms later. The sound entry also waits 200
    // ms, but its timer is set second, so this sheet is told to close before the next one opens.
    onPress: () => {
      setTimeout(onClose, 200)
      run()
    },
  })
  // A plain participant sees just this entry. A host who also presents, can share the screen and
  // has no whiteboard open sees five: this one, one for sharing and three for hosts.
  const entries: ActionButtonRecord[] = [
    entry('Select Sound Device', 'volume-medium', () => setTimeout(() => chooseSound(true), 200)),
  ]
  if (isPresenter && broadcast.canShareScreen && !whiteboardScreen) {
    entries.push(
      broadcast.screenSharing
        ? entry('Stop Screen Sharing', 'stop-screen-share', sharing.stop, 'MaterialIcons')
        : entry('Start Screen Sharing', 'screen-share', sharing.start, 'MaterialIcons'),
    )
  }
  if (broadcast._amIHost) {
    entries.push(
      whiteboardScreen
        ? entry('Close White Board', 'easel-outline', () => closeWhiteboard(broadcast))
        : entry('White Board', 'easel-outline', () => openWhiteboard(broadcast)),
      entry('Mute All', 'mic-off', () => broadcast.muteAllParticipants()),
      entry('Unmute All', 'mic', () => broadcast.unMuteAllParticipants()),
    )
  }
  return (
    <>
      <ActionSheet visible={visible} header="More" actionButtons={entries} onRequestClose={onClose} />
      <SoundDeviceSheet visible={isChoosingSound} onClose={() => chooseSound(false)} />
    </>
  )
}

function SoundDeviceSheet({ visible, onClose }: { visible: boolean; onClose(): void }) {
  // Starts from the devices the session already knows, so the sheet is not empty before the first
  // report.
  const [devices, setDevices] = useState(() => getMediaDevices() as SoundDevice[])
  useObservable(broadcastObservables.getMediaDevicesObservable, setDevices)
  const choose = (device: SoundDevice) => {
    onClose()
    // An iPhone marks what was chosen last, also when the sound has gone to earphones meanwhile.
    if (device.selected && os !== 'ios') return
    // The mark in the list comes from the reported devices, not from this press, so a failed
    // change moves no mark here.
    MediaDeviceModule.setAudioDevice(device).catch((error) =>
      console.warn('The sound stays where it is', error),
    )
  }
  // Speaker, Bluetooth, earpiece are listed as Bluetooth, speaker, earpiece: the others keep their
  // order.
  const entries = bluetoothFirst(devices).map((device) => {
    // A type that soundKinds lacks gives neither title nor icon instead of throwing; the row then
    // has only the device's own name.
    const { title, icon } = soundKinds[device.type] ?? {}
    return {
      title: device.name ?? title,
      icon: icon && {
        type: 'Ionicons' as const,
        name: icon,
        color: device.selected ? variables.primaryColor : '#000',
      },
      highliteText: device.selected,
      onPress: () => choose(device),
    }
  })
  return (
    <ActionSheet
      visible={visible}
      header="Select Sound Device"
      actionButtons={entries as ActionButtonRecord[]}
      onRequestClose={onClose}
    />
  )
}
