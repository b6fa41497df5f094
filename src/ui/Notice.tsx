import { Image } from 'expo-image'
import { StyleSheet, Text, View } from 'react-native'
import { isOffline } from '@/core/services/failure'
import { noInternetImage } from '@/images'
import type { ApiErrorRecord } from '@/records/common'
import { Button } from './Button'
import { colors, space, text } from './design'
import { Icon, type IconName } from './Icon'

interface Props {
  icon?: IconName
  title?: string
  text?: string
  /** The one thing that helps. */
  action?: { title: string; onPress(): void }
}

/** Stands in the middle of a page or list that has nothing to show, and says why. */
export function Notice({ icon, title, text: words, action }: Props) {
  return (
    <View style={styles.notice}>
      {icon && <Icon name={icon} size={44} color={colors.faint} />}
      {title ? <Text style={[text.strong, styles.centred]}>{title}</Text> : null}
      {words ? <Text style={[text.small, styles.centred]}>{words}</Text> : null}
      {action && <Button small kind="outline" style={styles.action} {...action} />}
    </View>
  )
}

/** Why something did not load, and the way to try again. */
export function FailedNotice({ error, retry }: { error?: ApiErrorRecord; retry?(): void }) {
  const action = retry && { title: 'Try again', onPress: retry }
  if (!isOffline(error)) {
    const [icon, title]: [IconName, string] =
      error?.status === 403
        ? ['lock-closed-outline', "You don't have access to this"]
        : ['alert-circle-outline', 'This could not be loaded']
    return <Notice icon={icon} title={title} action={action} />
  }
  return (
    <View style={styles.notice}>
      <Image source={noInternetImage} style={styles.picture} contentFit="contain" />
      <Text style={[text.strong, styles.red]}>No Internet!</Text>
      <Text style={[text.note, styles.red]}>Check your connection.</Text>
      {action && <Button small kind="outline" style={styles.action} {...action} />}
    </View>
  )
}

const styles = StyleSheet.create({
  notice: { alignItems: 'center', gap: space.s, paddingHorizontal: space.xl, paddingVertical: space.xxl },
  centred: { maxWidth: 320, textAlign: 'center' },
  picture: { width: 200, height: 200 },
  red: { color: colors.danger },
  action: { alignSelf: 'center', marginTop: space.s },
})
