import { Image } from 'expo-image'
import { useState } from 'react'
import { useFileAddress } from '@/ui/files/useFileAddress'
import { Zoomable } from '@/ui/gestures'

/** A photo just taken; a swipe can't throw it away. */
export function ZoomedPhoto({ path }: { path: string }) {
  const address = useFileAddress(path)
  const [natural, setNatural] = useState<{ width: number; height: number }>()
  const [swipes, setSwipes] = useState(0)
  return (
    <Zoomable key={swipes} natural={natural} onClose={() => setSwipes(swipes + 1)}>
      <Image
        source={address}
        style={{ width: '100%', height: '100%' }}
        contentFit="contain"
        draggable={false}
        accessibilityLabel="Photo"
        onLoad={({ source: { width, height } }) => setNatural({ width, height })}
      />
    </Zoomable>
  )
}
