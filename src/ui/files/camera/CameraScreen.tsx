import { useEffect, useRef, useState } from 'react'
import { StyleSheet, Text, useWindowDimensions, View } from 'react-native'
import { somethingWrong } from '@/core/services/failure'
import { useObservable } from '@/core/hubs/hub'
import { MessageAttachObservables } from '@/core/hubs/messageAttachObservables'
import { showFailure } from '@/core/common/toast'
import { Camera } from '@/platform/camera'
import type { CameraHandle, CameraProps, Photo } from '@/platform/camera/types'
import { settingsWarning } from '@/platform/openAddress'
import { os } from '@/platform/os'
import { listenToTilt } from '@/platform/tilt'
import { AppStatusBar } from '@/ui/AppStatusBar'
import { CircularLoader } from '@/ui/CircularLoader'
import { PageBackIcon } from '@/ui/media/PageBackIcon'
import { useMoves } from '@/ui/navigation/useMoves'
import { useBack } from '@/ui/navigation/back'
import type { ScreenProps } from '@/ui/navigation/routes'
import { useIsInFront } from '@/ui/navigation/useIsInFront'
import { useOrientation } from '@/ui/navigation/useOrientation'
import { CaptureButton } from './CaptureButton'
import { dropReply } from './dropReply'
import { CAPTURE_BUTTON_SIZE, useSafeAreaPadding } from './layout'
import { photoFile } from './photoFile'
import { photoOrientation, uprightTurn, type PhotoOrientation } from './photoOrientation'
import { RoundButton } from './RoundButton'

/** Takes one photo and hands it to the page that shows and sends it. */
export function CameraScreen({ navigation, route }: ScreenProps<'CameraScreen'>) {
  const moves = useMoves()
  const { from, classroomId, messageOfaChat } = route.params
  const [messageToReply, setMessageToReply] = useState(route.params.messageToReply)
  const isActive = useIsInFront()
  const camera = useRef<CameraHandle>(null)
  const [device, setDevice] = useState<{ hasFlash: boolean } | 'none'>()
  const [ready, setReady] = useState(false)
  const [position, setPosition] = useState<CameraProps['position']>('back')
  const [flash, setFlash] = useState<CameraProps['flash']>('off')
  const [held, setHeld] = useState<PhotoOrientation>('portrait')
  const [processing, setProcessing] = useState(false)
  if (!isActive && ready) setReady(false)
  // The user may come back from the settings that allow it.
  if (!isActive && device === 'none') setDevice(undefined)
  const { width, height } = useWindowDimensions()
  // Where the screen can't be locked, it turns by itself.
  const turn = width < height ? uprightTurn(os, held) : 0
  useOrientation('portrait')
  useEffect(() => listenToTilt(800, (tilt) => setHeld(photoOrientation(os, tilt))), [])
  // The page after this one drops the reply, too.
  useObservable(MessageAttachObservables.getClearSelectedMessageToReplyObservable, () =>
    setMessageToReply(undefined),
  )

  function leave() {
    dropReply(from === 'message' ? route.params : undefined)
    moves.close()
    return true
  }
  useBack(leave)

  async function onMediaCaptured(photo: Photo) {
    setProcessing(true)
    try {
      const file = await photoFile(photo, turn)
      if (!navigation.isFocused()) return
      if (from === 'assignmnet') moves.push('AssignmentMediaPage', { ...file, classroomId })
      else if (from === 'assessment') moves.push('AssessmentMediaPage', { ...file, classroomId })
      else
        moves.push('MediaPage', {
          ...file,
          messageToReply,
          classroomId,
          messageOfaChat,
          type: 'photo',
        })
    } catch {
      showFailure(somethingWrong)
    } finally {
      setProcessing(false)
    }
  }
  function flip() {
    setReady(false)
    setPosition(position === 'back' ? 'front' : 'back')
  }

  const padding = useSafeAreaPadding()
  const hasFlash = device !== 'none' && !!device?.hasFlash
  return (
    <View style={styles.page}>
      <AppStatusBar backgroundColor="#000" />
      <View style={styles.picture}>
        {isActive && device !== 'none' && (
          <Camera
            key={position}
            ref={camera}
            style={styles.camera}
            position={position}
            flash={hasFlash ? flash : 'off'}
            onReady={(found) => {
              setDevice(found)
              setReady(true)
            }}
            onRefused={() => setDevice('none')}
          />
        )}
        {!device && <CircularLoader style={StyleSheet.absoluteFill} size="large" color="#fff" />}
        {device === 'none' && (
          <Text style={styles.text}>
            The camera can’t be used. Check that this device has one, and that its settings allow the app to
            use it. {settingsWarning}
          </Text>
        )}
      </View>
      <PageBackIcon onPress={leave} />
      {device && device !== 'none' && (
        <View style={[styles.controls, { paddingBottom: padding.paddingBottom }]}>
          <RoundButton
            icon="camera-reverse"
            label="Turn the camera"
            turn={turn}
            disabled={processing}
            onPress={flip}
          />
          {processing ? (
            <CircularLoader style={styles.middle} size="large" color="#fff" />
          ) : (
            <CaptureButton camera={camera} enabled={ready && isActive} onMediaCaptured={onMediaCaptured} />
          )}
          {hasFlash ? (
            <RoundButton
              icon={flash === 'on' ? 'flash' : 'flash-off'}
              label={flash === 'on' ? 'Switch the flash off' : 'Switch the flash on'}
              turn={turn}
              disabled={processing}
              onPress={() => setFlash(flash === 'on' ? 'off' : 'on')}
            />
          ) : (
            <View style={styles.noFlash} />
          )}
        </View>
      )}
    </View>
  )
}

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#000' },
  picture: { flex: 1, alignItems: 'center', justifyContent: 'center' },
  camera: { ...StyleSheet.absoluteFill, width: '100%', height: '100%' },
  text: { maxWidth: 320, padding: 24, fontSize: 16, lineHeight: 23, textAlign: 'center', color: '#fff' },
  controls: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 15,
    paddingTop: 15,
  },
  middle: { width: CAPTURE_BUTTON_SIZE, height: CAPTURE_BUTTON_SIZE },
  noFlash: { width: 44 },
})
