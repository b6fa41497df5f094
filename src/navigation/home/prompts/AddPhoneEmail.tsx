import { Image } from 'expo-image'
import { useState } from 'react'
import { ScrollView, StyleSheet, Text, View } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'
import { manifest } from '@/core/user/manifest'
import { addPhoneEmail } from '@/images'
import { Button } from '@/ui/Button'
import { colors, radius, space, text } from '@/ui/design'
import { SkeletonComponent } from '@/ui/SkeletonComponent'

interface Props {
  missing: 'phone' | 'email'
  onContinueButtonPressed(): void
  onCancelButtonPressed(): void
}

const words = {
  phone: { title: 'Add Phone Number', what: 'phone number', button: 'Add Phone' },
  email: { title: 'Add Email Address', what: 'email address', button: 'Add Email' },
}

/** Offers a second way of signing in. */
export function AddPhoneEmail({ missing, onContinueButtonPressed, onCancelButtonPressed }: Props) {
  const { bottom } = useSafeAreaInsets()
  const [loaded, setLoaded] = useState(false)
  const { title, what, button } = words[missing]
  return (
    <View style={[styles.panel, { paddingBottom: bottom + space.l }]}>
      <View style={styles.picture}>
        <Image source={addPhoneEmail} style={StyleSheet.absoluteFill} onLoad={() => setLoaded(true)} />
        {!loaded && <SkeletonComponent size={2} />}
      </View>
      <Text style={text.heading} accessibilityRole="header">
        {title}
      </Text>
      <ScrollView style={styles.scroll}>
        <Text style={[text.body, styles.words]}>
          {`${manifest.appName} requires your ${what}. It will be added to your account as another username.`}
        </Text>
      </ScrollView>
      <View style={styles.buttons}>
        <Button small kind="plain" title="Not Now" onPress={onCancelButtonPressed} />
        <Button small title={button} onPress={onContinueButtonPressed} />
      </View>
    </View>
  )
}

const styles = StyleSheet.create({
  panel: {
    flexShrink: 1,
    minHeight: 150,
    alignItems: 'center',
    gap: space.m,
    padding: space.l,
    borderTopLeftRadius: radius.l,
    borderTopRightRadius: radius.l,
    backgroundColor: colors.surface,
  },
  picture: { width: 100, height: 100, borderRadius: 50, overflow: 'hidden' },
  scroll: { flexGrow: 0, flexShrink: 1 },
  words: { textAlign: 'center', color: colors.soft },
  buttons: { flexDirection: 'row', alignSelf: 'flex-end', gap: space.s, paddingTop: space.s },
})
