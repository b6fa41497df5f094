import Ionicons from '@expo/vector-icons/Ionicons'
import { useEffect } from 'react'
import { Image, StyleSheet, Text, View } from 'react-native'
import { isGatewayUp } from '@/core/services/errorActions'
import { observables } from '@/core/hubs/observables'
import { setGatewayHealthApiCalled } from '@/core/user/session'
import { serverError } from '@/images'
import { useCovering } from '@/ui/covering'
import { addBackHandler } from '@/ui/navigation/back'
import { useAnnounced } from '@/ui/useAnnounced'

const again = 5000
const problem = 'There is a server communication error!'

/** Covers the app while the services can't answer, and goes away by itself. */
export function GatewayDownAlert() {
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout>
    let shown = true
    const probe = async () => {
      const up = await isGatewayUp()
      if (!shown) return
      if (!up) return void (timer = setTimeout(() => void probe(), again))
      setGatewayHealthApiCalled(false)
      observables.triggerShowGatewayDownDialogObservable(false)
    }
    timer = setTimeout(() => void probe(), again)
    return () => {
      shown = false
      clearTimeout(timer)
    }
  }, [])
  useEffect(() => addBackHandler('overlay', () => true), [])
  useCovering(true)
  useAnnounced(problem)
  return (
    <View
      style={styles.page}
      accessibilityRole="alert"
      accessibilityLiveRegion="polite"
      accessibilityViewIsModal
    >
      <Ionicons name="warning-outline" color="#dc3545" size={80} />
      <Image source={serverError} style={styles.picture} resizeMode="contain" />
      <Text allowFontScaling={false} style={styles.title}>
        OOPS!
      </Text>
      <Text allowFontScaling={false} style={styles.line}>
        {problem}
      </Text>
      <Text allowFontScaling={false} style={styles.line}>
        Please try again later.
      </Text>
    </View>
  )
}

const styles = StyleSheet.create({
  page: {
    ...StyleSheet.absoluteFill,
    zIndex: 20,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 8,
    backgroundColor: '#fff',
  },
  picture: { width: 200, height: 150 },
  title: { fontSize: 25, fontWeight: 'bold', letterSpacing: 1, color: '#000' },
  line: { fontSize: 14, fontWeight: '600', color: '#000' },
})
