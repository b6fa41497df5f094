import { loadAsync } from 'expo-font'

/** The letters of the app's name. Until they have come, the system's stand in. */
export const titleFont = 'Audiowide-Regular'

export const loadTitleFont = () =>
  void loadAsync({
    [titleFont]: require('@expo-google-fonts/audiowide/400Regular/Audiowide_400Regular.ttf') as number,
  }).catch(() => undefined)
