import { Image, type ImageContentFit } from 'expo-image'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useFileAddress } from './files/useFileAddress'
import { SkeletonComponent } from './SkeletonComponent'
import { useFetchAgain } from './useFetchAgain'

interface Props {
  uri?: string
  fit?: ImageContentFit
  /** Told how wide it is for its height. */
  onShape?(ratio: number): void
}

/** A picture of the web or the device that fills its parent, with a placeholder until it has loaded. */
export function Picture({ uri, fit = 'cover', onShape }: Props) {
  const address = useFileAddress(uri)
  const [loaded, setLoaded] = useState<string>()
  const { key, onError } = useFetchAgain(address)
  return (
    <View style={StyleSheet.absoluteFill}>
      {address && (
        <Image
          key={key}
          onError={onError}
          source={address}
          contentFit={fit}
          style={StyleSheet.absoluteFill}
          onLoad={({ source }) => {
            setLoaded(address)
            if (source.width && source.height) onShape?.(source.width / source.height)
          }}
        />
      )}
      {(!address || loaded !== address) && <SkeletonComponent size={2} />}
    </View>
  )
}
