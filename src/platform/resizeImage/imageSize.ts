import { manipulateAsync } from 'expo-image-manipulator'

/** The size of a picture as it is seen: cameras store some lying on their side. */
export async function imageSize(uri: string): Promise<{ width: number; height: number }> {
  const { width, height } = await manipulateAsync(uri)
  return { width, height }
}
