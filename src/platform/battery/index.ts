import * as Application from 'expo-application'
import { startActivityAsync } from 'expo-intent-launcher'
import { NativeModules } from 'react-native'
import { os } from '@/platform/os'

const { BatteryOptimizationModule } = NativeModules as {
  BatteryOptimizationModule?: { isBatteryOptimizationEnabled(): Promise<boolean> }
}

/** Whether Android stops the app in the background to save power. A build that can't tell says no. */
export const isBatteryOptimized = async (): Promise<boolean> =>
  os === 'android' && !!(await BatteryOptimizationModule?.isBatteryOptimizationEnabled())

/** Opens the system's question whether the app may run in the background. */
export async function askForBackground(): Promise<void> {
  await startActivityAsync('android.settings.REQUEST_IGNORE_BATTERY_OPTIMIZATIONS', {
    data: `package:${Application.applicationId}`,
  })
}
