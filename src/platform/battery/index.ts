import * as Application from 'expo-application'
import { isBatteryOptimizationEnabledAsync } from 'expo-battery'
import { startActivityAsync } from 'expo-intent-launcher'
import { os } from '@/platform/os'

/** Whether Android stops the app in the background to save power. */
export const isBatteryOptimized = async (): Promise<boolean> =>
  os === 'android' && (await isBatteryOptimizationEnabledAsync())

/** Opens the system's question whether the app may run in the background. */
export async function askForBackground(): Promise<void> {
  await startActivityAsync('android.settings.REQUEST_IGNORE_BATTERY_OPTIMIZATIONS', {
    data: `package:${Application.applicationId}`,
  })
}
