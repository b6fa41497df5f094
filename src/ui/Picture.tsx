import { Image, type ImageContentFit } from 'expo-image'
import { useState } from 'react'
import { StyleSheet, View } from 'react-native'
import { useFileAddress } from './files/useFileAddress'
import { SkeletonComponent } from './SkeletonComponent'

/** A picture of the web or the device that fills its parent, with a placeholder until it has loaded. */
export function Picture({ uri, fit = 'cover' }: { uri?: string; fit?: ImageContentFit }) {
  const address = useFileAddress(uri)
  const [loaded, setLoaded] = useState<string>()
  return (
    <View style={StyleSheet.absoluteFill}>
      {address && (
        <Image
          source={address}
          contentFit={fit}
          style={StyleSheet.absoluteFill}
          onLoad={() => setLoaded(address)}
        />
      )}
      {(!address || loaded !== address) && <SkeletonComponent size={2} />}
    </View>
  )
}
