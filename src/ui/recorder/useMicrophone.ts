/*
 * Gives a function that resolves to whether recording may start, asking the system first and the
 * user second.
 */
import { showToast } from '@/core/common/toast'
import { openAppSettings, settingsWarning } from '@/platform/openAddress'
import { isMicrophoneAllowed, requestMicrophone } from '@/platform/recorder'
import { useAsk } from '@/ui/ask'

/** Asks for the microphone before a form records; a refusal leads to the settings. */
export function useMicrophone() {
  const ask = useAsk()
  return async (): Promise<boolean> => {
    // The system is asked only when permission isn't there yet.
    if ((await isMicrophoneAllowed()) || (await requestMicrophone())) return true
    const toSettings = await ask({
      title: 'Permission Required',
      text: 'Please grant microphone permission to send audio messages. To grant permissions, please go to app settings of your device.',
      more: settingsWarning,
      icon: 'mic-off-outline',
      yes: 'Go to settings',
      no: 'Cancel',
    })
    // Opening the settings isn't waited for, and the answer is still false: the caller has to
    // start over after a grant.
    if (toSettings) openAppSettings().catch(() => showToast('Cannot open settings'))
    return false
  }
}
