import * as IntentLauncher from 'expo-intent-launcher'
import { BackHandler } from 'react-native'

export const AppExitControlModule = {
  /** Moves the app to the background, as the home button would. */
  minimizeApp: () =>
    IntentLauncher.startActivityAsync('android.intent.action.MAIN', {
      category: 'android.intent.category.HOME',
      flags: 0x10000000,
    }).then(
      () => undefined,
      () => undefined,
    ),
  exitApp: async () => BackHandler.exitApp(),
}
